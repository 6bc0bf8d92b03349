// @vitest-environment node
import { describe, expect, test } from 'vitest'
import { findAddresses } from './addresses'
import { timeText, workday } from './facts/calendar'
import { platforms } from './facts/companies'
import { ownerOfRecord, recordId } from './facts/ids'
import { BRINGING, MATTERS, OF_SUPPLIERS, WAITING } from './facts/matters'
import { biddersOf, ownOf } from './records/bidders'
import { bondPayments } from './records/bids'
import { committeeQuestionsOf, reconsiderationOf } from './records/committees'
import { dissentsOf, questionsOf } from './records/questions'
import { Refusal } from './refusal'
import { Paged, type Call } from './service'
import { createWorld } from './world'
import { accountsOf } from './world/accounts'
import { letColleaguesAgree } from './world/decisions'
import { contractEndOf } from './world/materials'
import type { Section } from './world/projects'
import { datesOf, hasCome, inPart, isCompetition, isInvited } from './world/timeline'
import { keyOfTask, MENDED_AFTER, neededAt } from './world/workflow'

/** In the middle of a working morning. */
const MORNING = workday(Date.now(), 0, '10:30')
let clock = MORNING
let world = createWorld(() => clock)
const announced = world.sections.filter((section) => hasCome(section, 'announced', world))

/** What tells of one section: the cards of its workbenches, and the records behind them. */
const OF_SECTIONS =
  /^\/api\/(purchase-(execute|cost)|order-manager|saas-(meeting|message|pingbiao|zhuanjia|contract-management-system))\//
const OTHERS = /save|update|init|rePurchase|systemTime|messageRemind|approve\/|contractTemplate|Page$|ForManager/i
/** What nobody asks about the examination before the bids. */
const OF_BIDS = /contract|order-manager|archive|winBidResult|solicitation|agreement|inventory|workFlow/i
const all = await findAddresses()
const addresses = all.filter(({ route }) => OF_SECTIONS.test(route) && !OTHERS.test(route))

const callOf = (personId: string, companyId?: string): Call => {
  const person = world.people.find(({ id }) => id === personId)!
  const accounts = accountsOf(world, person)
  const account = accounts.find(({ subject }) => companyId && subject?.subjectId === companyId) ?? accounts[0]!
  return { world, account, token: '', platform: platforms[0], path: {}, origin: '', remark: () => {} }
}
let [purchaser, agency, supplier, supervisor] = [callOf('201'), callOf('202'), callOf('203'), callOf('204')]

const replyTo = async (end: string, asked: object): Promise<any> =>
  all.find(({ route }) => route.endsWith(end))!.answer(asked, purchaser)

/** A section, and before it the examination of its suppliers if there was one, with the ids that workbenches go on with. */
async function partsOf(section: Section): Promise<Section[]> {
  const early = inPart(section, 1)
  if (early === section) return [section]
  const asked = { ...section, projectStage: 1 }
  const { bidSectionId } = await replyTo('cg/tenderProgress/bidConsole/getTenderProgress', asked)
  const { purchaseProjectId } = await replyTo('cg/tenderProgress/projectConsole/getTenderProgress', asked)
  return [{ ...early, bidSectionId, purchaseProjectId }, section]
}

type Reply = [route: string, data: unknown]

/** All replies about a section, each to the person whose workbench asks for it. */
async function repliesAbout(section: Section): Promise<Reply[]> {
  const { bidSectionId, purchaseProjectId } = section
  const aboutOpening = isInvited(section) ? 3 : 2
  const replies: Reply[] = []
  const ask = async ({ route, answer }: (typeof addresses)[number], id: string) => {
    const call = route.includes('/tb/') ? supplier : route.includes('/jd/') ? supervisor : purchaser
    const asked = {
      purchaseProjectId,
      bidSectionIds: [bidSectionId],
      bidSectionId,
      type: 1,
      returnType: 1,
      /** Questions about the notice, or the letter. */
      matterType: aboutOpening,
      enquireType: aboutOpening,
      id,
      dissentId: id,
    }
    try {
      const data = await answer({ ...asked, tenderDocId: id, tenderNoticeId: id, bidInviteId: id, mainId: id }, call)
      const told = data instanceof Paged ? data.page({ pageSize: 100 }).list : data
      if (told && typeof told === 'object') replies.push([route, told])
      return Boolean(told)
    } catch (error) {
      if (error instanceof Refusal) return false
      throw new Error(`${route} with ${id}`, { cause: error })
    }
  }
  const silent = []
  for (const address of addresses.filter(({ route }) => section.projectStage === 3 || !OF_BIDS.test(route)))
    if (!(await ask(address, bidSectionId))) silent.push(address)
  /** Some know a record only by its own id, which a card has told. */
  const ids = new Set(JSON.stringify(replies).match(new RegExp(`(?<=")${bidSectionId}-[\\w-]+(?=")`, 'g')))
  for (const address of silent) for (const id of ids) if (await ask(address, id)) break
  return replies
}

/** Every value in a reply, with its key and the section that it is about. */
function* valuesIn(data: unknown, about?: string): Generator<[key: string, value: unknown, about?: string]> {
  if (!data || typeof data !== 'object') return
  const own = (data as { bidSectionId?: string }).bidSectionId ?? about
  for (const [key, value] of Object.entries(data)) {
    /** How a section keeps its decisions is of no use to anybody. */
    if (key === 'decided') continue
    yield [key, value, own]
    yield* valuesIn(value, own)
  }
}

const SUPERVISED = 'jd/tenderProgress/bidConsole/getTenderProgress'

/** What a card counts or names, and where a record or another person's card tells the same. */
const SAME: [card: string, key: string, other: string, key: string][] = [
  ['tendernotice/bid/view', 'noticeName', 'tendernotice/project/view', 'noticeName'],
  ['projectPlan/getByBidSectionId', 'projectDealTime', 'projectPlan/getById', 'projectDealTime'],
  ['projectPlan/getByBidSectionId', 'id', 'projectPlan/getByProjectId', 'id'],
  ['dissentInfoForBidWorkBench', 'makeDissentCount', '{p}/dissent/findDissentForBid', ''],
  [SUPERVISED, 'dissentNum', 'jd/dissent/findDissentForBid', ''],
  ['queryTenderDocInfoByBidSectionId', 'tenderDocDissentTotal', SUPERVISED, 'dissentNum'],
  ['getRegistrationReviewByBidSectionId', 'registeredNumber', 'ReviewDetailByBidSectionId', 'registrationBidders'],
  ['getRegistrationReviewByBidSectionId', 'registeredNumber', SUPERVISED, 'signUpNum'],
  ['enquireInfoForBidWorkBench', 'enquireAllCount', 'enquire/getEnquireList', ''],
  ['enquireInfoForBidWorkBench', 'enquireAllCount', 'getEnquireBaseInfoForWorkBench', 'allEnquireCount'],
  ['enquireInfoForBidWorkBench', 'enquireAllCount', SUPERVISED, 'enquireNum'],
  ['queryTenderDocInfoByBidSectionId', 'changeTotal', 'queryTenderDocInfoAndChangeList', 'changeAddendumFileVOList'],
  ['bidBondInfoForBidWorkBench', 'paymentCount', 'bidBond/getBidBondList', ''],
  ['bidBondInfoForBidWorkBench', 'paymentCount', SUPERVISED, 'bidBondPayNum'],
  ['{p}/biddoc/getBidDocBaseInfoForBidWorkBench', 'bidDocUploadCount', '{p}/biddoc/bidDocBaseInfo', 'countBidDoc'],
  ['{p}/biddoc/getBidDocBaseInfoForBidWorkBench', 'bidDocUploadCount', SUPERVISED, 'submitNum'],
  ['bidConsole/getEvaluationInfo', 'clarifyNum', 'getProblemRecordsAllTbr', ''],
  ['{p}/candidateannounce/bid/view', 'candidateNumber', 'candidateannounce/project/view', 'candidates'],
  ['{p}/candidateannounce/bid/view', 'candidateNumber', 'tb/candidateannounce/view', 'candidates'],
  ['{p}/candidateannounce/bid/view', 'candidateNumber', SUPERVISED, 'winBidCandidateNum'],
  ['confirmwinbidder/bid/list', 'dealNumber', 'tb/winBidResultAnnounce/getAnnounceInfo', 'bidInfoListVOList'],
  ['confirmwinbidder/bid/list', 'dealNumber', SUPERVISED, 'winBidderNum'],
  ['contract/bid/view', 'recordsNumber', '{p}/contract/view', 'winContractBidders'],
  ['ContractSigning/viewContractSign', 'deliveryTime', 'order/getSupplier', 'receiveTime'],
]

/** What a reply tells under a key; of a list, its length. */
function told(replies: Reply[], route: string, key: string): unknown {
  const reply = replies.find(([each]) => each.replace(/:p\{[^}]*\}/, '{p}').endsWith(route))
  const value = key
    ? [...valuesIn(reply?.[1])].find(([name, found]) => name === key && found !== null)?.[1]
    : reply?.[1]
  return Array.isArray(value) ? value.length : value
}

/** What goes on once the purchase is over. */
const BEYOND = /^(delivery|deliveryTime|endTime|contractEndTime|receiveTime)$/
/** What the office does, and not at lunch. */
const OF_OFFICE = /^(confirm|audit|modify)Time$/
const AT_LUNCH = /12:..$|13:[0-2].$/
const A_MOMENT = 1_000_000_000_000
const DAY = 86_400_000

const everything: [Section, Reply[]][] = []
for (const section of announced)
  for (const part of await partsOf(section)) everything.push([part, await repliesAbout(part)])

const compared = new Set<string>()

/** Dates outside the timeline of a section, and where a record tells anything else than its card. */
function faultsOf(replied: [Section, Reply[]][]): string[] {
  const faults: string[] = []
  for (const [section, replies] of replied) {
    for (const [route, data] of replies) {
      for (const [key, value, about] of valuesIn(data)) {
        if (Number.isNaN(value)) faults.push(`${section.bidSectionId} ${route} ${key} is no number`)
        if (typeof value !== 'number' || !(value > A_MOMENT)) continue
        const related = about ? [world.section(about)!] : world.project(section.bidSectionId)!.sections
        const end =
          section.projectStage < 3
            ? datesOf(section).candidates
            : Math.max(...related.flatMap((one) => Object.values(datesOf(one))))
        const isLate = value > end && !BEYOND.test(key)
        const isAtWork = value === workday(value, 0, timeText(value).slice(11))
        const isAtLunch = OF_OFFICE.test(key) && AT_LUNCH.test(timeText(value))
        if (value < workday(section.createTime, -5, '08:00') || isLate || !isAtWork || isAtLunch)
          faults.push(`${section.bidSectionId} ${route} ${key} ${timeText(value)}`)
      }
    }
    for (const [card, key, other, name] of SAME) {
      const [shown, opened] = [told(replies, card, key), told(replies, other, name)]
      if (shown === undefined || opened === undefined) continue
      compared.add(card + other)
      if (opened !== shown) faults.push(`${section.bidSectionId} ${card} ${key} ${shown}, ${other} ${opened}`)
    }
  }
  return faults
}

test('no record tells a date outside the timeline of its section, nor anything else than its card', () => {
  expect(faultsOf(everything).slice(0, 40)).toEqual([])
  expect(compared.size).toBe(SAME.length)
})

/** What has one value in whatever is told of a section. */
const ONCE = ['purchaseProjectTypeName', 'purchaseModeName', 'tendererName', 'chouQuFangShi', 'winBidForm']
const OF_EVALUATION = /评标(委员会|报告)|"(judges|submit)Num":[1-9]/
/** Texts that belong to a record, and lie under these keys with whoever reads it. */
const TEXTS = ['enquireTitle', 'content']
const RETURNED = 2
const GUARANTEES = [104, 105]
const [NAMES, CARDS] = [
  ['username', 'zhuanJiaName', 'expertName', 'name'],
  ['idCard', 'shenFenZheng', 'expertCode', 'id'],
]

function* recordsIn(data: unknown): Generator<Record<string, unknown>> {
  if (!data || typeof data !== 'object') return
  if (!Array.isArray(data)) yield data as Record<string, unknown>
  for (const value of Object.values(data)) yield* recordsIn(value)
}

test('tells a fact in one way, whoever reads it, and nothing of others to a supplier', () => {
  const facts = new Map<string, unknown>()
  const faults = new Set<string>()
  const note = (about: string, value: unknown) => {
    if (value && value !== (facts.get(about) ?? value)) faults.add(`${about}: ${facts.get(about)}, ${value}`)
    if (value) facts.set(about, facts.get(about) ?? value)
  }
  for (const [section, replies] of everything) {
    const others = biddersOf(section, world).filter(({ id }) => id !== supplier.account.subject!.subjectId)
    for (const [route, data] of replies) {
      const text = JSON.stringify(data)
      if (route.includes('/tb/') && others.some(({ contact }) => text.includes(contact.phone)))
        faults.add(`${section.bidSectionId} ${route} tells whom to call at another bidder`)
      if (
        route.includes('/tb/') &&
        !hasCome(section, 'opened', world) &&
        others.some(({ name }) => text.includes(name))
      )
        faults.add(`${section.bidSectionId} ${route} names another bidder before the opening`)
      if (isCompetition(section) && OF_EVALUATION.test(text))
        faults.add(`${section.bidSectionId} ${route} tells of a committee, or of files, where prices are bid`)
      for (const record of recordsIn(data)) {
        for (const key of ONCE) note(`${section.bidSectionId} ${key}`, record[key])
        const owner = ownerOfRecord(section.bidSectionId)
        note(`price of the file ${section.projectStage < 3 ? 'before ' : ''}${owner}`, record.docPrice)
        note(`price of the file before ${owner}`, record.preDocPrice)
        if (record.estimatedUnitPrice) note(`estimate of ${record.materialName} in ${owner}`, record.estimatedUnitPrice)
        note(`name of type ${record.purchaseProjectType}`, record.purchaseProjectType && record.purchaseProjectTypeName)
        if (record.returnStatus === RETURNED && GUARANTEES.includes(Number(record.payType)))
          faults.add(`${record.id} returns a guarantee, which ends by itself`)
        for (const key of record.enquireTitle ? TEXTS : []) note(`${record.id} ${key}`, record[key])
        const [name, card] = [NAMES, CARDS].map((keys) => keys.map((key) => record[key]).find(Boolean))
        if (!name || !/^\d{18}$/.test(String(card))) continue
        note(`identity card of ${name}`, card)
        note(`holder of ${card}`, name)
      }
    }
  }
  expect([...faults].slice(0, 40)).toEqual([])
})

test.each([
  ['9691', '/candidateannounce/bid/listHistory', '/candidateannounce/project/view', 'id'],
  ['9651', '/winBidResultAnnounce/bid/listHistory', '/winBidResultAnnounce/getWinBidCandidateList', 'announceId'],
])('tells another price in the first version of the changed award of %s', async (section, history, record, name) => {
  const versions: { id: string }[] = await replyTo(history, { id: section })
  const replies = await Promise.all(versions.map(({ id }) => replyTo(record, { [name]: id })))
  const prices = replies.map((reply) => [...recordsIn(reply)].find(({ winBid }) => winBid)!.winBidPrice)
  expect([prices.length, new Set(prices).size]).toEqual([2, 2])
})

test('tells the former opening in the first version of a changed notice, and both in what changes it', async () => {
  const changed = everything.filter(([{ twist, purchaseType }]) => twist === 'changed' && purchaseType === 1)
  const reply = (end: string, id: string) => replyTo(end, { id })
  for (const [{ bidSectionId, bidOpenTime }] of changed) {
    const versions = await reply('/tendernotice/listHistory', `${bidSectionId}-tenderNotice`)
    const notices = await Promise.all(versions.map(({ id }: { id: string }) => reply('/tendernotice/project/view', id)))
    const [now, before] = notices.map(({ noticeDetails }) => noticeDetails[0].bidOpenTime)
    expect([now, before < now, before - notices[1].noticeStartTime > 20 * DAY]).toEqual([bidOpenTime, true, true])
    const { replyExplain } = await reply('/tenderDocAddendumInfo', `${bidSectionId}-tenderNoticeDocChangeAddendum`)
    expect([before, now].map((time) => replyExplain.includes(timeText(time)))).toEqual([true, true])
  }
  expect(changed.length).toBeGreaterThan(0)
})

test('tells a changed document under the same title to whoever decides on it and in its list', async () => {
  const ids = world.workflow.tasks.map(({ businessId }) => businessId).filter((id) => /-tenderDocChange/.test(id))
  for (const id of ids.filter((each) => world.workflow.statusOf(each) === 3)) {
    const { title } = await replyTo('/tenderDocAddendumInfo', { id })
    const tenderDocId = `${ownerOfRecord(id)}-tenderDoc`
    expect(await replyTo('/queryProjectTenderDocChangeList', { tenderDocId })).toMatchObject([{ title }])
  }
  expect(ids.length).toBeGreaterThan(1)
})

test('publishes each notice with the dates that its first version tells', async () => {
  const notices = (await replyTo('/trade/pageEs', { noticeType: 1 })).page({ pageSize: 1000 }).list
  for (const { id, releaseTime, bidEndTime } of notices) {
    const notice = await replyTo('/tendernotice/project/view', { id: `${ownerOfRecord(id)}-tenderNotice-1` })
    const { biddingNotice } = await replyTo('/getByTradeId', { id, noticeType: 1 })
    const ends = [notice.noticeDetails[0], biddingNotice.bidSectionList[0]].map((section) => section.bidEndTime)
    expect([id, releaseTime, bidEndTime, bidEndTime]).toEqual([id, notice.noticeStartTime, ...ends])
  }
  expect(notices.length).toBeGreaterThan(0)
})

test('tells the public who was invited only once the bids are opened', async () => {
  const letters = (await replyTo('/trade/pageEs', { noticeType: 15 })).page({ pageSize: 100 }).list
  for (const { id, bidEndTime } of letters) {
    const { inviteLetterVO } = await replyTo('/getByTradeId', { id, noticeType: 15 })
    expect([id, inviteLetterVO.inviteLetterUnits.length > 0]).toEqual([id, bidEndTime <= clock])
  }
  expect(letters.length).toBeGreaterThan(1)
})

test('waits for a decision right before the moment that needs it, and for no other', () => {
  for (const task of world.workflow.tasks) {
    const [key] = MATTERS.find(([each]) => task.busType === `${each}-approve`)!
    const section = world.section(task.businessId)!
    const isOpen = task.turn < task.steps.length
    const [needed, now] = [neededAt(section, key), world.time.now()]
    expect([task.title, needed <= now]).toEqual([task.title, !isOpen])
    if (!isOpen) {
      expect([task.title, task.decisions.at(-1)!.endAt < needed]).toEqual([task.title, true])
      continue
    }
    const dates = datesOf(section)
    /** Suppliers take their time until the bids are opened, once they have registered. */
    const taken = ownOf(biddersOf(section, world), supplier.account) ? dates.announced : now
    const past = OF_SUPPLIERS.includes(key) ? [taken] : Object.values(dates).filter((time) => time <= now)
    expect([task.title, task.createTime > Math.max(0, ...past)]).toEqual([task.title, true])
  }
})

test('decides on what people have handed in, before it takes effect', async () => {
  const [tender, other, sealed] = [world.section('9011')!, world.section('9611')!, world.section('9621')!]
  const [first, second] = dissentsOf(tender, world)
  const { changed, contracted, bondsReturned } = datesOf(tender)
  const { operationRecords } = await replyTo('/getDissentReplyBaseInfo', second!)
  const accepted = JSON.parse(operationRecords).at(-1).modifyTime
  const technicalAnswer = committeeQuestionsOf(sealed, world).at(-1)!.replyTime!
  const times: [id: string, handedIn: number, effective: number | null][] = [
    ['9011-tenderDocChangeAddendum', questionsOf(tender, world)[1]!.enquireTime, changed],
    ['9011-dissentReply', first!.submitTime, first!.replyTime],
    ['9011-reconsiderApply', accepted, reconsiderationOf(tender, world)!.startTime],
    ['9621-secondStageBidOpening', technicalAnswer, datesOf(sealed).evaluated],
    ['9611-bondPayment', 0, ownOf(bondPayments(other, world), supplier.account)!.payTime],
    ['9011-bidBondReturn', contracted, bondsReturned],
  ]
  for (const [id, handedIn, effective] of times) {
    const { createTime, decisions } = world.workflow.tasks.find(({ businessId }) => businessId === id)!
    expect([id, handedIn < createTime, decisions.at(-1)!.endAt <= effective!]).toEqual([id, true, true])
  }
})

test('tells how a company decided to nobody but its own people, its agency and its supervisor', () => {
  const { answer } = all.find(({ route }) => route.endsWith('/management/approvalRecord'))!
  for (const [key, , sectionId] of MATTERS) {
    const asked = { busType: `${key}-approve`, businessId: recordId(sectionId, key) }
    const counts = [purchaser, agency, supplier, supervisor].map((call) => (answer(asked, call) as object[]).length)
    const hasAgency = Number(Boolean(world.section(sectionId)!.agencyId))
    expect([key, ...counts]).toEqual([key, ...(OF_SUPPLIERS.includes(key) ? [0, 0, 1, 1] : [1, hasAgency, 0, 1])])
  }
})

test('tells a supervised company of itself only', async () => {
  for (const end of ['/jd/risk/getAllRiskInfo', '/bigdata/common/page/1531103506520342557']) {
    const { list } = ((await all.find(({ route }) => route.endsWith(end))!.answer({}, callOf('210'))) as Paged).page({})
    expect(new Set(list.map((row: any) => row.tendererName ?? row.c3))).toEqual(new Set(['岚川水务集团有限公司']))
  }
})

test('lets suppliers fetch the files again once they have changed', async () => {
  for (const section of announced.filter((one) => hasCome(one, 'registered', world))) {
    const asked = { bidSectionId: section.bidSectionId }
    const downloads = (await replyTo('/getTenderDocDownloadDetailRecord', asked)).page({}).list
    const { issueTime } = await replyTo('/getTenderPriceControlById', asked)
    const changed = Math.max(issueTime, datesOf(section).changed)
    expect(downloads.filter(({ downloadTime }: { downloadTime: number }) => downloadTime < changed)).toEqual([])
  }
})

const WAN = 1_000_000
/** From these estimates on works and goods have to be tendered. */
const LIMITS: Record<string, number> = { 11: 400 * WAN, 12: 200 * WAN }
const [GOODS, MATERIALS] = ['12', '建筑材料']

test('purchases as the law demands', () => {
  const faults = world.sections.flatMap((section) => {
    const { purchaseMode, trade, tradeModeId, estimatePrice, bidSectionId, biddingScope } = section
    const early = inPart(section, 1)
    const { registered, opened } = datesOf(early)
    const isTender = purchaseMode <= 2
    const mustBeTender = (tradeModeId === '11' || trade === MATERIALS) && estimatePrice >= LIMITS[tradeModeId]!
    return [
      mustBeTender && !isTender && 'is no tender',
      tradeModeId === GOODS && !/\d/.test(biddingScope) && 'tells nobody how much it buys',
      isTender &&
        section.projectStage === 3 &&
        datesOf(section).opened - section.noticeStartTime < 20 * DAY &&
        'leaves no twenty days to bid',
      early.projectStage < 3 && opened - registered < 5 * DAY && 'leaves no five days to apply',
    ].flatMap((fault) => (fault ? [`${bidSectionId} ${fault}`] : []))
  })
  expect(faults).toEqual([])
})

/** What everybody can read as soon as it has passed. */
const PUBLIC = ['tenderNotice', 'winBidCandidate', 'winBidResultAnnounce']

/** Every kind of matter that waits, with the address that tells of it, and how: in review, refused, passed, or always. */
const KINDS: [key: string, end: string, field: string, inReview: unknown, refused?: unknown, passed?: unknown][] = [
  ['projectApproval', '/purchaseProject/myProjectPage', 'status', 3, 4, 1],
  ['tenderNotice', '{p}/tendernotice/bid/view', 'status', 1, 2, 3],
  ['tenderNotice', '{p}/tenderDoc/queryTenderDocInfoByBidSectionId', 'status', 1, 4, 7],
  ['tenderDoc', '{p}/tenderDoc/queryTenderDocInfoByBidSectionId', 'status', 1, 4, 3],
  ['inventoryTenderPriceControl', '{p}/inventoryAndPriceControl/getInventoryDocByBidSectionId', 'status', 1, 4, 3],
  ['surveyNoticeApply', '/surveyNotice/getByBidSectionId', 'status', 1, 2, 3],
  ['premeetNoticeApply', '{p}/bidPremeetNotice/findByBidSectionId', 'noticeStatus', 1, 2, 3],
  ['tenderDocChangeAddendum', '/queryProjectTenderDocChangeList', 'status', 1, 4, 7],
  ['tenderDocChangeAddendum', '/tenderDocAddendumInfo', 'answer', '视为完全响应，请在偏离表中逐项说明。'],
  ['bidOpenEvalDetail', '/getProjectAppointments', 'verifyStatusName', '待审核', '审核不通过', '审核通过'],
  ['setBidEvaluationCommittee', '/preViewPingBiaoHui', 'zuJianZhuanTai', 10, 7, 90],
  ['bondPayment', '/tb/bidbond/getBidBondInfoForWorkBench', 'status', 0, 0, 1],
  ['bidFileSubmit', '/tb/biddoc/getBaseInfoForWorkBench', 'status', 0, 4, 1],
  ['bidFileSubmit', '/tb/biddoc/getBidDocDetail', 'technicalBidId', '9021-投标文件技术部分'],
  ['winBidCandidate', '{p}/candidateannounce/bid/view', 'status', 1, 2, 3],
  ['winBidCandidate', 'tb/candidateannounce/bid/view', 'status', undefined, undefined, 3],
  ['dealingSupplier', '/confirmwinbidder/bid/list', 'status', 1, 2, 3],
  ['winBidResultAnnounce', '/getWinBidResultAnnounceBaseInfo', 'status', 1, 2, 3],
  ['serviceCharge', '/getServiceChargeListByBidSectionId', 'status', 1, 4, 3],
  ['winBidResultNotice', '/getWinBidResultNoticeBaseInfo', 'status', 1, 2, 3],
  ['contractCreation', '/{p}/contract/bid/view', 'status', 1, 2, 7],
  ['dataArchive', '/archive/queryListByBidSectionId', 'status', 1, 4, 3],
]

test('knows what follows from each kind of matter that waits', () => {
  expect(new Set(KINDS.map(([key]) => key))).toEqual(new Set(WAITING.map(([, , , key]) => key)))
})

describe.each(KINDS)('a decision on %s', (key, end, field, inReview, refused = inReview, passed = inReview) => {
  /** Somebody decides in a fresh world. */
  async function decide(pass: boolean) {
    clock = MORNING
    world = createWorld(() => clock)
    const task = world.workflow.tasks.find((one) => keyOfTask(one) === key && one.turn < one.steps.length)!
    const [decider] = task.steps.at(-1)!.persons
    const call = callOf(decider!.id, decider!.enterpriseId)
    const section = world.section(task.businessId)!
    const [{ bidSectionId, purchaseProjectId }, agreedEnd] = [section, contractEndOf(section)]
    const { answer } = all.find(({ route }) => route.replace(/:p\{[^}]*\}/, '{p}').endsWith(end))!
    const state = async () => {
      const id = `${bidSectionId}-tenderDoc`
      const asked = { id, bidSectionId, bidSectionIds: [bidSectionId], tenderDocId: id }
      const data = await answer(key === 'projectApproval' ? { purchaseProjectId } : asked, call)
      return told([[end, data instanceof Paged ? data.page({}).list : data]], end, field)
    }
    expect(await state()).toBe(inReview)
    clock += MENDED_AFTER
    const finish = all.find(({ route }) => route.endsWith('/adminFinishTask'))!
    await finish.answer({ taskId: task.taskId, pass, option: '附件缺少盖章页', ccPersonReqList: [] }, call)
    const [news] = world.messages.notices.filter(({ personId }) => personId === task.applicant.id)
    expect([news!.createTime, news!.messageTitle.endsWith('未通过')]).toEqual([clock, !pass])
    ;[purchaser, agency, supplier, supervisor] = [callOf('201'), callOf('202'), callOf('203'), callOf('204')]
    if (hasCome(section, 'announced', world)) expect(faultsOf([[section, await repliesAbout(section)]])).toEqual([])
    const [, , , moment] = MATTERS.find(([each]) => each === key)!
    return { task, section, moment, state, agreedEnd }
  }

  test('that passes brings about what it was needed for', async () => {
    const { section, moment, state, agreedEnd } = await decide(true)
    expect([await state(), contractEndOf(section)]).toEqual([passed, agreedEnd])
    const isOut = hasCome(section, moment, world)
    expect(isOut && datesOf(section)[moment]).toBe(BRINGING.test(key) && key !== 'tenderDoc' && clock)
    expect(await replyTo('/getData', { endTime: clock })).toEqual(await replyTo('/getData', {}))
    const [newest] = (await replyTo('/trade/pageEs', {})).page({}).list
    expect(newest.releaseTime === clock && ownerOfRecord(newest.id) === section.bidSectionId).toBe(PUBLIC.includes(key))
  })

  test('that refuses waits for a new submission, which comes after a while', async () => {
    const { task, section, moment, state } = await decide(false)
    expect(await state()).toBe(refused)
    const open = () => world.workflow.tasks.filter((one) => one.title === task.title && one.turn < one.steps.length)
    expect(open()).toEqual([])
    clock += MENDED_AFTER
    expect(open()).toMatchObject([{ steps: task.steps, createTime: clock }])
    expect(await state()).toBe(inReview)
    clock += 9 * DAY
    expect(BRINGING.test(key) && hasCome(section, moment, world)).toBe(false)
  })
})

test('hands a decision to colleagues only, who agree after a while', async () => {
  clock = MORNING
  world = createWorld(() => clock)
  const call = callOf('201')
  const act = (end: string, asked: object) => all.find(({ route }) => route.endsWith(end))!.answer(asked, call)
  const { taskId } = world.workflow.tasks.find(({ businessId }) => businessId === '9181-winBidResultNotice')!
  const handTo = (id: string) => act('/management/transfer', { taskId, candidateList: [{ id, name: '' }] })
  for (const id of ['203', '201']) expect(() => handTo(id)).toThrow(Refusal)
  handTo(world.staff[1]!.employeeId)
  clock += MENDED_AFTER
  letColleaguesAgree(world)
  expect(datesOf(world.section('9181')!).notified).toBe(clock)
  const todos = (await act('/internalMessage/list', { personId: '201', messageType: 2 })) as Paged
  expect(todos.page({ pageSize: 500 }).list).toContainEqual(expect.objectContaining({ taskId, messageStatus: 2 }))
})
