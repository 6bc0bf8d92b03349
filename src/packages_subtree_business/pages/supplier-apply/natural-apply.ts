import { applicationRecord } from '../../shared/applicationRecord'

export default applicationRecord(({ supplierFormId }) => ({
  formCode: 'UC-0003',
  businessId: supplierFormId || null,
}))
