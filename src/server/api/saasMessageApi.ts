import { endpoints } from '../endpoints'

const { post } = endpoints({ service: 'SAAS_MESSAGE' })

/** Questions that come up while bids are evaluated. */
export const saasMessageApi = {
  getProblemDetail: post('/getProblemDetail'),
  getProblemRecordsAllTbr: post('/getProblemRecordsAllTbr'),
}
