import { ownOf } from '../../records/bidders'
import { agreementOf } from '../../records/contracts'
import { ofSection, service } from '../../service'

/** Framework agreements, as purchasers and as suppliers see them. */
export default service('/api/purchase-execute', {
  /** A supplier sees its own one only. */
  'GET /{p}/frameAgreement/getByBidSectionId': ofSection((section, world, _, { account }) => {
    const { bidderList, ...agreement } = agreementOf(section, world)
    const own = ownOf(bidderList, account)
    return { ...agreement, bidderList: own ? [own] : bidderList }
  }),
  'GET /tb/frameAgreement/view': ofSection((section, world, _, { account }) => {
    const { bidderList, ...agreement } = agreementOf(section, world)
    return { ...agreement, ...ownOf(bidderList, account) }
  }),
})
