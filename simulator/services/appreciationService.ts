import { service } from '../service'

/** Data about suppliers that a company has subscribed to. */
export default service('/api', {
  'POST /{p}/appreciationService/getList': () => [
    { code: 'enterpriseRickInfomationZhongZi', openState: 'open' },
    { code: 'priceRiskQueryZhongZi', openState: 'close' },
  ],
})
