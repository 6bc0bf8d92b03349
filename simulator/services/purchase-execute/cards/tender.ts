import { paper, recordId } from '../../../facts/ids'
import { progress } from '../../../facts/steps'
import { fetchersOf, ownOf } from '../../../records/bidders'
import { bondOf, bondPayments, rejections, submissions } from '../../../records/bids'
import { ofEachAnnounced, ofEachSection, ofSection, paged, service } from '../../../service'
import type { World } from '../../../world'
import { briefly, type Section } from '../../../world/projects'
import { settingsOf } from '../../../world/settings'
import { stepOf } from '../../../world/timeline'
import { registrationCard } from './notice'

export function bonds(section: Section, world: World) {
  const { type, amount: most, percent } = bondOf(section)
  const amount = type === 2 ? percent : most
  return {
    ...briefly(section),
    id: section.bidSectionId,
    bidBondType: type,
    bidBondPayType: type,
    bidBondAmount: amount,
    bidBond: amount,
    bidBondEndTime: section.bidEndTime,
    paymentCount: bondPayments(section, world).length,
  }
}

export function files(section: Section, world: World) {
  const all = submissions(section, world)
  return {
    ...briefly(section),
    id: section.bidSectionId,
    bidEndTime: section.bidEndTime,
    potentialBidderNum: all.length,
    bidDocUploadCount: all.filter(({ confirmSignatureTime }) => confirmSignatureTime).length,
    backOutBidDocCount: all.filter(({ recallSignatureTime }) => recallSignatureTime).length,
  }
}

const stepsOfSections = ofEachSection((section, world) => {
  const { stepList, currentStepCode } = progress(section, stepOf(section, world))
  return {
    ...briefly(section),
    id: section.bidSectionId,
    viewSupplierInfo: true,
    currentStepName: stepList.find(({ code }) => code === currentStepCode)!.name,
    openBidTime: section.bidOpenTime,
  }
})

/** The card on which suppliers hand in what they have to. */
export default service('/api/purchase-execute', {
  'GET /{p}/bidBond/bidBondListForProjectWorkBench': ofEachAnnounced(bonds),
  'GET /{p}/bidBond/bidBondInfoForBidWorkBench': ofSection(bonds),
  'GET /{p}/biddoc/getBidDocBaseInfoForProjectWorkBench': ofEachAnnounced(files),
  'GET /{p}/biddoc/getBidDocBaseInfoForBidWorkBench': ofSection(files),
  'GET /{p}/bidDocQualification/getBidDocBaseInfoForProjectWorkBench': ofEachAnnounced(files),
  'GET /{p}/bidDocQualification/getBidDocBaseInfoForBidWorkBench': ofSection(files),

  'GET /cg/bidSection/getPageByProject': (params, call) => paged(stepsOfSections(params, call) as object[]),
  'GET /cg/bidProgress/bidderBidSimpleStatisticInfo': ofSection((section, world) => {
    return {
      ...briefly(section),
      signUpSuccessNum: registrationCard(section, world).qualifiedQuantity,
      downloadTenderDocNum: fetchersOf(section, world).length,
      bidBondPayNum: settingsOf(section).needBidbond ? bondPayments(section, world).length : 0,
      giveUpNumber: rejections(section, world).length,
    }
  }),

  'GET /tb/biddoc/getBaseInfoForWorkBench': ofSection((section, world, _, { account }) => {
    const submitted = ownOf(submissions(section, world), account)?.confirmSignatureTime
    return {
      id: recordId(section.bidSectionId, 'bidFile'),
      online: 1,
      noticeName: section.bidSectionName,
      purchaseProjectTypeName: section.purchaseProjectTypeName,
      technicalBidId: submitted ? paper(section, '投标文件') : '',
      status: submitted ? 1 : world.workflow.statusOf(recordId(section.bidSectionId, 'bidFileSubmit')) === 2 ? 4 : 0,
      confirmSignatureTime: submitted,
    }
  }),
  'GET /tb/bidbond/getBidBondPaymentWay': () => [
    { code: 103, name: '现金转账' },
    { code: 104, name: '电子保函' },
    { code: 105, name: '纸质保函' },
    { code: 106, name: '现金（银行自动对账）' },
  ],
  'GET /tb/bidbond/getBidBondInfoForWorkBench': ofSection((section, world, _, { account }) => {
    const own = ownOf(bondPayments(section, world, account), account)
    const { bidBondType, bidBondAmount, bidBondEndTime } = bonds(section, world)
    return {
      id: own?.id ?? section.bidSectionId,
      needBidbond: settingsOf(section).needBidbond,
      bidBondType,
      /** A share is told in hundredths of a percent. */
      bidBondAmount: bidBondType === 2 ? bidBondAmount * 100 : bidBondAmount,
      payType: own?.payType ?? null,
      status: own?.status ?? 0,
      bidBondEndTime,
      mustBasicAcc: true,
    }
  }),
})
