import { endpoints } from '../endpoints'

const { get, post } = endpoints({ service: 'SAAS_ZHUANJIA' })

/** Experts and their committees. */
export const saasZhuanjiaApi = {
  getChouQuKu: get('/saas-zhuanjia/trade/system/getChouQuKu', { at: 'center' }),
  preViewPingBiaoHui: post('/saas-zhuanjia/trade/system/preViewPingBiaoHui', { at: 'center' }),
  tradeQueryXiangMu: post('/saas-zhuanjia/trade/system/queryXiangMu', { at: 'center', contentType: 'formType' }),
  tradeQueryXiangMuByBusiniessId: post('/saas-zhuanjia/trade/system/queryXiangMuByBusiniessId', { at: 'center', contentType: 'formType' }),
}
