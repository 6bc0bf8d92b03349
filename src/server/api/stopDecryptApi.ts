import { endpoints } from '../endpoints'

const { get } = endpoints()

/** Stop-decrypt information of bid opening. */
export const stopDecryptApi = {
  getStopDecryptInfo: get('/bidopen/TBfile/getStopDecryptInfo', 'KAIBIAO_PATH'),
}
