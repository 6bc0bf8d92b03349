export { accepted, reasonOf } from '@/server/accepted'
