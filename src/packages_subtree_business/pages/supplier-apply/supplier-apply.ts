import { ROLE } from '@/domain/subjects'
import { applicationRecord } from '../../shared/applicationRecord'

export default applicationRecord(({ businessType, businessApplyConfigId }) => ({
  formCode: Number(businessType) === ROLE.agency ? 'UC-0002' : 'UC-0001',
  businessId: businessApplyConfigId || null,
}))
