import { endpoints } from '../endpoints'

const { post } = endpoints({ service: 'SAAS_MESSAGE' })

/** saasMessage */
export const saasMessageApi = {
  getProblemDetail: post('/getProblemDetail'),
  getProblemRecordsAllTbr: post('/getProblemRecordsAllTbr'),
}
