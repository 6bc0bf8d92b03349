import { noticeScreen } from '../../shared/noticeScreen'

export default noticeScreen({ isJoint: true })
