import { ofEachSection, ofSection, service } from '../../../service'
import type { World } from '../../../world'
import { winnersOf } from '../../../world/bidders'
import { bondPayments } from '../../../world/bids'
import { RETURNED } from '../../../world/bondReturns'
import { recordId } from '../../../world/ids'
import { briefly, type Section } from '../../../world/projects'
import { datesOf, hasCome, type Moment } from '../../../world/timeline'

/** A record that exists from some moment after the award on. */
const from =
  <Row extends object>(moment: Moment, key: string, tell: (section: Section, time: number, world: World) => Row) =>
  (section: Section, world: World) =>
    hasCome(section, moment, world)
      ? {
          ...briefly(section),
          id: recordId(section.bidSectionId, key),
          ...tell(section, datesOf(section)[moment], world),
        }
      : null

const bonds = from('bondsReturned', 'bidBondReturn', (section, returnSubmitTime, world) => {
  const { length } = bondPayments(section, world)
  return {
    title: `${section.bidSectionName}保证金退还`,
    ...RETURNED,
    returnStatus: 1,
    returnSubmitTime,
    returnAllCount: length,
    returnedCount: length,
  }
})

const contract = from('contracted', 'winContract', (section, recordsTime, world) => {
  const { length } = winnersOf(section, world)
  return { status: 3, recordsTime, winNumber: length, recordsNumber: length }
})

const archive = from('archived', 'dataArchive', (_, issueTime) => ({ status: 3, issueTime }))

const drafted = from('notified', 'frameAgreement', (section, sendTime, world) => {
  const { length } = winnersOf(section, world)
  const isSigned = hasCome(section, 'contracted', world)
  return {
    number: length,
    totalNum: length,
    signedNum: isSigned ? length : 0,
    terminateNum: 0,
    agreementState: isSigned ? 7 : 5,
    sendTime,
    startTime: datesOf(section).contracted,
  }
})
const agreement = (section: Section, world: World) =>
  section.purchasePatternCode === 3 ? drafted(section, world) : null

/** The card of everything after the award. */
export default service('/api/purchase-execute', {
  'GET /cg/bidbondreturn/getReturnListForProjectWorkBench': ofEachSection(bonds),
  'GET /cg/bidbondreturn/getBidBondReturnForBidBench': ofSection(bonds),
  'GET /jd/bidbondreturn/getBidBondReturnForBidBench': ofSection(bonds),
  'GET /tb/bidbondreturn/getBidBondReturnForWorkBench': ofSection((section, world) => ({
    returnStatus: hasCome(section, 'bondsReturned', world) ? 2 : 0,
    returnTime: hasCome(section, 'bondsReturned', world) ? datesOf(section).bondsReturned : null,
  })),
  'GET /{p}/contract/project/view': ofEachSection(contract),
  'GET /{p}/contract/bid/view': ofSection(contract),
  'GET /{p}/archive/queryListByPurchaseProjectId': ofEachSection(archive),
  'GET /{p}/archive/queryListByBidSectionId': ofSection(archive),
  'GET /{p}/frameAgreement/getByPurchaseProjectId': ofEachSection(agreement),
  'GET /{p}/frameAgreement/getListByBidSectionId': ofSection(agreement),
  'GET /tb/frameAgreement/getTimeAndStatus': ofSection(agreement),
})
