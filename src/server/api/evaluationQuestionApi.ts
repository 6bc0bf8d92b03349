import { endpoints } from '../endpoints'

const { get, post } = endpoints({ service: 'SAAS_MESSAGE' })

/** Questions raised in the evaluation, and the bond return as supervision sees it. */
export const evaluationQuestionApi = {
  getProblemRecordsAllTbr: post('/getProblemRecordsAllTbr'),
  getProblemDetail: post('/getProblemDetail'),
  returnGetBidBondReturnForBidBench: get('/jd/bidbondreturn/getBidBondReturnForBidBench', 'PURCHASE_PATH'),
}
