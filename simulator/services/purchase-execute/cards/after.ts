import { ofEachSection, ofSection, service } from '../../../service'
import type { World } from '../../../world'
import { winnersOf } from '../../../world/bidders'
import { bondPayments } from '../../../world/bids'
import { recordId } from '../../../world/ids'
import { awardDates, briefly, type Section } from '../../../world/projects'
import { reached } from '../../../world/steps'

/** A record that exists once the award is done. */
const afterwards =
  <Row extends object>(key: string, tell: (section: Section, world: World) => Row | null) =>
  (section: Section, world: World) => {
    const told = reached(section, 'after') ? tell(section, world) : null
    return told && { ...briefly(section), id: recordId(section.bidSectionId, key), ...told }
  }

/** They have been asked for and are not given back yet. */
const bonds = afterwards('bidBondReturn', (section, world) => ({
  title: `${section.bidSectionName}保证金退还`,
  status: 1,
  returnStatus: 3,
  returnSubmitTime: awardDates(section).notified,
  returnAllCount: bondPayments(section, world).length,
  returnedCount: 0,
}))

const contract = afterwards('winContract', (section, world) => {
  const { length } = winnersOf(section, world)
  return { status: 3, recordsTime: awardDates(section).contracted, winNumber: length, recordsNumber: length }
})

const archive = afterwards('dataArchive', (section) => ({ status: 3, issueTime: awardDates(section).archived }))

const agreement = afterwards('frameAgreement', (section, world) => {
  if (section.purchasePatternCode !== 3) return null
  const { length } = winnersOf(section, world)
  return {
    number: length,
    totalNum: length,
    signedNum: length - 1,
    terminateNum: 0,
    agreementState: 7,
    sendTime: awardDates(section).notified,
    startTime: awardDates(section).contracted,
  }
})

/** The card of everything after the award. */
export default service('/api/purchase-execute', {
  'GET /cg/bidbondreturn/getReturnListForProjectWorkBench': ofEachSection(bonds),
  'GET /cg/bidbondreturn/getBidBondReturnForBidBench': ofSection(bonds),
  'GET /jd/bidbondreturn/getBidBondReturnForBidBench': ofSection(bonds),
  'GET /tb/bidbondreturn/getBidBondReturnForWorkBench': ofSection(
    (section, world) => bonds(section, world) && { returnStatus: 0 },
  ),
  'GET /{p}/contract/project/view': ofEachSection(contract),
  'GET /{p}/contract/bid/view': ofSection(contract),
  'GET /{p}/archive/queryListByPurchaseProjectId': ofEachSection(archive),
  'GET /{p}/archive/queryListByBidSectionId': ofSection(archive),
  'GET /{p}/frameAgreement/getByPurchaseProjectId': ofEachSection(agreement),
  'GET /{p}/frameAgreement/getListByBidSectionId': ofSection(agreement),
  'GET /tb/frameAgreement/getTimeAndStatus': ofSection(agreement),
})
