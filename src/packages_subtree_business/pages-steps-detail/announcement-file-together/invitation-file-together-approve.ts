import { letterScreen } from '../../shared/letterScreen'

export default letterScreen({ isJoint: true })
