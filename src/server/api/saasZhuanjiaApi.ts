import { endpoints } from '../endpoints'

const { get, post } = endpoints({ service: 'SAAS_ZHUANJIA' })

/** The committee that evaluates the bids of a section. */
interface CommitteeProject {
  xiangMuGuid?: string
  xiangMuName?: string
  xiangMuNo?: string
  xiangMuBatchNo?: string
  zuJianZhuanTai?: number
  pingWeiZongShu?: number
  chouQuFangShi?: number
  zhuanJiaZongShu?: number
  tongZhiFangShi?: number
  buChouCiShu?: number
  feiQiCiShu?: number
}

/** Experts and their committees. */
export const saasZhuanjiaApi = {
  getChouQuKu: get('/saas-zhuanjia/trade/system/getChouQuKu', { at: 'center' }),
  preViewPingBiaoHui: post<CommitteeProject[]>('/saas-zhuanjia/trade/system/preViewPingBiaoHui', { at: 'center' }),
  tradeQueryXiangMu: post('/saas-zhuanjia/trade/system/queryXiangMu', { at: 'center', contentType: 'formType' }),
  tradeQueryXiangMuByBusiniessId: post('/saas-zhuanjia/trade/system/queryXiangMuByBusiniessId', { at: 'center', contentType: 'formType' }),
}
