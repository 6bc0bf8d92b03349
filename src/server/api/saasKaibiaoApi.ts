import { endpoints } from '../endpoints'

const { get } = endpoints({ service: 'KAIBIAO_PATH' })

/** Bid openings. */
export const saasKaibiaoApi = {
  getStopDecryptInfo: get('/bidopen/TBfile/getStopDecryptInfo'),
}
