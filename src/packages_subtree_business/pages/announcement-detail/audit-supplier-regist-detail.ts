import { REGISTRATION_REVIEW_STATUS } from '@/domain/notices'
import { code, minute } from '@/records'
import { registrationsScreen } from '../../shared/registrations'

/** The registrations, for supervisors. */
export default registrationsScreen({
  approval: 'none',
  deadline: minute,
  file: ['报名文件', 'registrationFileName'],
  state: code(REGISTRATION_REVIEW_STATUS),
})
