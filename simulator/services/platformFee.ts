import { service } from '../service'

/** The fee for a section of some price is asked for without naming a service. */
export default service('/api', {
  'POST /{p}/bidSection/getPlatformFee': ({ fee }) => (Number(fee) > 10_000_000_000 ? 120_000 : 80_000),
})
