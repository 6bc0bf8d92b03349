import { ofSection, paged, service } from '../service'
import type { World } from '../world'
import { offersOf } from '../world/awards'
import { biddersOf, winnersOf } from '../world/bidders'
import { dictionary } from '../world/dictionaries'
import { recordId } from '../world/ids'
import { awardDates, type Section } from '../world/projects'
import { reached } from '../world/steps'
import { subjectOf } from '../world/companies'

const TITLES: Record<number, string> = {
  1: '采购公告',
  2: '变更公告',
  3: '中标候选人公示',
  4: '中标结果公告',
  5: '采购异常公告',
  6: '询价公告',
  7: '开标结果公告',
  8: '中标候选人变更公示',
  9: '中标结果变更公告',
  10: '合同公示',
  15: '邀请函公告',
  16: '邀请函变更公告',
}
const DAY = 86_400_000
/** Earlier years had the same purchases, so that the feed is long. */
const YEARS = [0, 1, 2, 3]

const tradeId = (section: Section, type: number, years = 0) =>
  recordId(section.bidSectionId, 'trade', years * 100 + type)
const yearsIn = (id: unknown) => Math.floor(Number(String(id).split('-')[2] ?? 0) / 100)

/** A section as it was purchased some years ago. */
function yearsAgo(section: Section, years: number): Section {
  if (!years) return section
  const earlier = (time: number) => time - years * 365 * DAY
  return {
    ...section,
    bidSectionName: `${section.bidSectionName}（${new Date(earlier(section.noticeStartTime)).getFullYear()}年度）`,
    noticeStartTime: earlier(section.noticeStartTime),
    bidEndTime: earlier(section.bidEndTime),
    bidOpenTime: earlier(section.bidOpenTime),
  }
}

/** What came out about a section so far; about the earlier ones every kind did. */
function progressOf(section: Section, years: number, world: World) {
  const { noticeStartTime: start, bidOpenTime } = section
  const { candidates, announced, contracted } = awardDates(section)
  const came: [type: number, time: number, isRare?: boolean][] = [
    [1, start],
    [15, start, true],
    [6, start, true],
    [2, start + 3 * DAY],
    [16, start + 3 * DAY, true],
    [7, bidOpenTime],
    [5, bidOpenTime + DAY, true],
    [3, candidates],
    [8, candidates + DAY, true],
    [4, announced],
    [9, announced + DAY, true],
    [10, contracted],
  ]
  return came
    .filter(([type, , isRare]) => years || (!isRare && (type < 3 || reached(section, 'award'))))
    .filter(([, time]) => time <= world.time.now())
    .map(([noticeType, releaseTime]) => ({ tradeId: tradeId(section, noticeType, years), noticeType, releaseTime }))
}

/** A notice of any type under the name that belongs to it. */
function noticeOf(asked: Section, type: number, years: number, world: World) {
  const section = yearsAgo(asked, years)
  const dates = awardDates(section)
  const category = (dictionary('specialty_category') ?? []).find(({ children }) =>
    children?.some(({ name }) => name === section.purchaseProjectTypeName),
  )
  const file = { fileId: 'document', fileName: '招标文件.pdf', downLoadUrl: '/api/file/content/document/招标文件.pdf' }
  const sections = world.sections
    .filter(({ purchaseProjectId }) => purchaseProjectId === section.purchaseProjectId)
    .map((each) => yearsAgo(each, years))
    .map((each) => ({
      ...each,
      tenderDocGetStartTime: each.noticeStartTime,
      tenderDocGetEndTime: each.noticeStartTime + 7 * DAY,
      docPrice: 500,
      tenderGetAddress: '岚川城投电子采购平台',
      bidOpenType: 1,
      bidOpenAddress: '岚川市公共资源交易中心开标二室',
      biddingScope: '图纸及工程量清单所示全部内容。',
      qualificationRequirement: '具备相应施工或供货能力，近三年无重大违法记录。',
      allowUnionEnterprise: false,
      changeContent: {
        preTenderDocGetStartTime: each.noticeStartTime - DAY,
        tenderDocGetStartTime: each.noticeStartTime,
        preClarifyEndTime: each.bidEndTime - 12 * DAY,
        clarifyEndTime: each.bidEndTime - 10 * DAY,
        preBidEndTime: each.bidEndTime - 2 * DAY,
        bidEndTime: each.bidEndTime,
        preSupervisorName: '陶望舒',
        supervisorName: '罗景行',
      },
    }))
  return {
    ...section,
    businessName: `${section.bidSectionName}${TITLES[type]}`,
    purchaseProjectType: category?.id,
    purchaseProjectTypeName: '',
    purchaseMode: section.purchaseModeId,
    industrySort: 'E48',
    address: '岚川市滨江新城',
    projectOverview: `${section.purchaseProjectName}已具备采购条件，资金已落实。`,
    supplierBasicRequirement: '具有独立承担民事责任的能力，信誉良好。',
    winBidPrinciple: '综合评分最高者优先。',
    tendererAddress: '岚川市滨江大道88号',
    contactPerson: '罗景行',
    contactNumber: '13800050166',
    contactEmail: 'bid@501.example',
    signatureFileDto: file,
    remarksFileDtoList: [file],
    showType: section.bidSectionId === '9011' && type === 1 ? 2 : 1,
    htmlFileId: 'notice',
    platformExplainVo: { explainJsonVo: { caDeal: '在平台首页申请，两个工作日内办结。', publishingMedia: '本平台' } },
    bidSectionList: sections,
    startTime: type === 4 || type === 9 ? dates.announced : dates.candidates,
    endTime: type === 4 || type === 9 ? dates.announcedEnd : dates.candidatesEnd,
    winBidCandidateList: offersOf(section, world).map((offer) => ({
      ...offer,
      announceEvaluationScore: 1,
      currencyName: '人民币',
    })),
    announcePrice: true,
    bidderForPlatFormDTOList: offersOf(section, world).filter(({ winBid }) => winBid),
    exceptionType: 1,
    failReason: '递交响应文件的供应商不足三家。',
    isExchange: true,
    content: '调整资格条件后重新采购。',
    fileId: 'attachments',
    inquiryStartTime: section.noticeStartTime,
    inquiryEndTime: section.bidEndTime,
    inquiryDeviceDTOList: [
      { deviceName: '柴油发电机组', deviceModel: '800kW', deviceNum: 2, deviceUnit: '台', deviceDescribe: '含并机柜' },
    ],
    tenderOrganizeForm: section.agencyId ? 2 : 1,
    agencyContactPerson: '周以宁',
    agencyContactNumber: '13800050266',
    openingBidCaseName: '开标一览表.pdf',
    openingBidCaseUrl: file.downLoadUrl,
    releaseTime: dates.contracted,
    purchaseProjectManagerNumber: section.purchaseProjectManagerPhone,
    winContractBidders: winnersOf(section, world).map(({ name, contact, price }) => ({
      bidderName: name,
      representName: contact.name,
      representMobile: contact.phone,
      contractAmount: price,
      contractCode: `${section.bidSectionCode}-HT01`,
      signDate: dates.contracted,
      content: '按招标文件及投标文件执行。',
      remarksFileDtoList: [{ fileId: 'attachments' }],
    })),
    inviteLetterUnits: biddersOf(section, world).map(({ id, name, code }) => ({
      id,
      inviteUnitName: name,
      inviteUnitCode: code,
    })),
  }
}

const KEYS: Record<number, string> = {
  1: 'biddingNotice',
  2: 'biddingChangeNotice',
  3: 'bidCandidateAnnounce',
  4: 'bidResultAnnounce',
  5: 'tenderExceptionNotice',
  6: 'inquiryNoticeDetailVo',
  7: 'openingBidResultNoticeVo',
  8: 'bidCandidateAnnounce',
  9: 'bidResultAnnounce',
  10: 'winContractForPlatFormVo',
  15: 'inviteLetterVO',
  16: 'inviteLetterChangeVO',
}

/** What everybody may read of the trade. */
export default service('/api/saas-portal', {
  'POST /noauth/trans/trade/pageEs': (query, { world }) => {
    const { noticeType, companyCodes = [], purchaseProjectType, tradePattern, releaseStartTime, releaseEndTime } = query
    const categories = dictionary('specialty_category') ?? []
    const rows = YEARS.flatMap((years) =>
      world.sections.flatMap((now) => {
        const section = yearsAgo(now, years)
        const category = categories.find(({ children }) =>
          children?.some(({ name }) => name === section.purchaseProjectTypeName),
        )
        return progressOf(section, years, world).map(({ tradeId: id, noticeType: type, releaseTime }) => ({
          id,
          noticeType: type,
          businessName: `${section.bidSectionName}${TITLES[type]}`,
          tendererId: section.tendererId,
          bidEndTime: section.bidEndTime,
          announceStartTime: awardDates(section).candidates,
          announceEndTime: awardDates(section).candidatesEnd,
          releaseTime,
          regionAddress: '岚川市',
          purchaseProjectType: category?.id,
          tradeModeId: section.tradeModeId,
        }))
      }),
    )
    return paged(
      rows
        .filter((row) => !noticeType || row.noticeType === Number(noticeType))
        .filter(({ businessName }) => businessName.includes(query.noticeName ?? ''))
        .filter((row) => !purchaseProjectType || row.purchaseProjectType === purchaseProjectType)
        .filter((row) => !tradePattern || row.tradeModeId === tradePattern)
        .filter((row) => !releaseStartTime || row.releaseTime >= releaseStartTime)
        .filter((row) => !releaseEndTime || row.releaseTime <= releaseEndTime)
        .filter(
          ({ tendererId }) =>
            !companyCodes.length || companyCodes.includes(subjectOf(world.subjects, tendererId).creditCode),
        )
        .sort((a, b) => b.releaseTime - a.releaseTime),
    )
  },
  'GET /noauth/trans/trade/getMorvanePurchaseTypeName': () => [],
  'GET /noauth/trans/trade/getMorvanePurchaseModeName': () => [],
  'GET /noauth/platform/trade/getSubjectIcon': (_, { world }) =>
    world.sections.map(({ tendererId }) => ({ subjectId: tendererId, logoFileId: '', icon: Number(tendererId) % 25 })),

  'GET /noauth/trans/trade/getByTradeId': ofSection((section, world, { id, noticeType }) => ({
    [KEYS[noticeType] ?? 'none']: noticeOf(section, Number(noticeType), yearsIn(id), world),
  })),
  'GET /noauth/trans/trade/getProgressByTradeId': ofSection((section, world, { tradeId: id }) =>
    progressOf(yearsAgo(section, yearsIn(id)), yearsIn(id), world),
  ),
  /** The first project changed its announcement three times. */
  'GET /noauth/trans/trade/getProgressChangeNotices': ofSection((section, _, { id, noticeType }) =>
    section.purchaseProjectId === '901' && Number(noticeType) === 2
      ? [
          tradeId(section, 2, yearsIn(id)),
          recordId(section.bidSectionId, 'change', yearsIn(id) * 100 + 2),
          recordId(section.bidSectionId, 'change', yearsIn(id) * 100 + 1),
        ].map((changeId) => ({ id: changeId }))
      : [{ id }],
  ),
})
