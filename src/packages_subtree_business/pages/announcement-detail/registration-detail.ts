import { SUPPLIER_REGISTRATION_STATUS } from '@/domain/notices'
import { code, files, time } from '@/records'
import { registrationsScreen } from '../../shared/registrations'

export default registrationsScreen({
  approval: 'recorded',
  deadline: time,
  file: ['报名文件', 'registrationFileId', files],
  state: code(SUPPLIER_REGISTRATION_STATUS),
})
