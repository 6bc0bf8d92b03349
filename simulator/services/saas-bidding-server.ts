import { ofSection, service } from '../service'
import { biddersOf } from '../world/bidders'
import { materialsOf } from '../world/materials'

/** Online price competitions. */
export default service('/api/saas-bidding-server', {
  'POST /bidding/detailQuoteResult': ofSection((section, world, { bidderId }) => {
    const bidders = biddersOf(section, world)
    const bidder = bidders.find(({ id }) => id === bidderId) ?? bidders[0]
    return {
      priceListList: materialsOf(section).map(({ materialName, unitPrice }) => ({
        detailName: materialName,
        price: bidder ? unitPrice(bidder.price) : null,
      })),
    }
  }),
})
