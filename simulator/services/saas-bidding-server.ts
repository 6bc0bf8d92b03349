import { biddersOf } from '../records/bidders'
import { ofSection, service } from '../service'
import { materialsOf } from '../world/materials'

/** Online price competitions. */
export default service('/api/saas-bidding-server', {
  'POST /bidding/detailQuoteResult': ofSection((section, world, { bidderId }) => {
    const bidder = biddersOf(section, world).find(({ id }) => id === bidderId)
    return {
      priceListList: materialsOf(section).map(({ materialName, unitPrice }) => ({
        detailName: materialName,
        price: bidder ? unitPrice(bidder.price) : null,
      })),
    }
  }),
})
