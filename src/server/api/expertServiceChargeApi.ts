import { endpoints } from '../endpoints'

const { get, post } = endpoints({ service: 'BASE_PATH' })

/** Expert service charges. */
export const expertServiceChargeApi = {
  getApproveList: get('/cg/chargeManage/getApproveList'),
  expertServiceChargeGetDetailById: get('/cg/chargeManage/expertServiceCharge/getDetailById'),
  queryAccountGgExpert: get('/cg/subjectBankFeeRel/queryAccountGgExpert', 'SUBJECT_PATH'),
  confirmExpertAgency: post('/cg/chargeManage/expertServiceCharge/confirmExpertAgency'),
}
