import { endpoints } from '../endpoints'

const { get } = endpoints({ service: 'KAIBIAO_PATH' })

/** saasKaibiao */
export const saasKaibiaoApi = {
  getStopDecryptInfo: get('/bidopen/TBfile/getStopDecryptInfo'),
}
