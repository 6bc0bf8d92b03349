export { accepted, acceptedList, reasonOf } from '@/server/accepted'
export type { Reply } from '@/server/request'
