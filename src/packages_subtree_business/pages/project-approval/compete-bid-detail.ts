import { bidSectionScreen } from '../../shared/bidSectionScreen'

export default bidSectionScreen('compete')
