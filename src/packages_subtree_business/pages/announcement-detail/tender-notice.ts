export { tenderNotice as default } from '../../shared/noticeScreen'
