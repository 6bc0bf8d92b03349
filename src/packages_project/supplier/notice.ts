import { isFramework, isSupplierSolicitation, isYuShenStage, type PurchaseFacts } from '@/domain/purchaseMode'
import { figure, files, minute, recordScreen, rows, yesNo, yuan, type DetailPageParams, type Row } from '@/records'
import { loadIndustries, type ProjectBasics } from '@/records/business/projectBasic'
import { purchaseUnits, type AgencyFacts, type PurchaseUnit } from '@/records/business/purchasers'
import { sectionNames } from '@/records/business/sectionNames'
import { acceptedAnyway } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { isEmpty, isOne, isPresent } from '@/values'
import { industriesBy, published } from './published'
import { competeRows, estimate, termsCard, years, type Terms } from './terms'

interface Notice extends ProjectBasics, AgencyFacts {
  showType?: number
  content?: string
  noticeName?: string
  releaseTime?: number
  purchasePatternCode?: number
  address?: string
  tendererName?: string
  winBidPrinciple?: string
  supervisorName?: string
  supervisorContactNumber?: string
  compete?: boolean
  tenderers?: PurchaseUnit[] | null
  remarksFileId?: string
  signatureFileId?: string | string[]
  bidSectionList?: Section[] | null
}

interface Section extends Terms {
  isNeedRegistration?: number
  registrationStartTime?: number
  registrationEndTime?: number
  haveDoc?: number | string
  /** True if the documents cost money. If it is missing, no price shows. */
  sellDoc?: boolean | number | string
  bidOpenType?: number
}

const ROUNDS = [3, 4]

const needsRegistration = ({ isNeedRegistration }: Section) => Number(isNeedRegistration) > 0

function competition(section: Section, notice: Notice): Row<Section>[] {
  const hasRounds = ROUNDS.includes(Number(section.competeMode))
  return competeRows(section, {
    hasRounds,
    hasInterval: hasRounds && Number(section.roundNumber) !== 1,
    agreement: isFramework(notice) && ['协议期限', ({ protocolTerm }) => figure(years(protocolTerm))],
  })
}

function tender({ haveDoc, zbwjIsSell, clarifyEndTime, sellDoc }: Section, params: PurchaseFacts): Row<Section>[] {
  const gets = isOne(zbwjIsSell) ? '文件发售' : '文件获取'
  const isOffered = !isSupplierSolicitation(params)
  return [
    isOne(haveDoc) && [`${gets}开始时间`, 'docGetStartTime', minute],
    isOne(haveDoc) && [`${gets}截止时间`, 'docGetEndTime', minute],
    !!clarifyEndTime && ['澄清截止时间', 'clarifyEndTime', minute],
    isOffered &&
      !isEmpty(sellDoc) && ['文件发售金额(元)', ({ docPrice }) => (isOne(sellDoc) ? yuan(docPrice) : '免费获取')],
    isOffered && ['标段/文件获取地点', 'tenderGetAddress'],
    ['截标/开标时间', 'bidEndTime', minute],
    ['开启方式', 'bidOpenType', (type) => isPresent(type) && (isOne(type) ? '线上开启' : '线下开启')],
    ['开标地点', 'bidOpenAddress'],
  ]
}

/** An announcement, with the terms of each section. */
export default recordScreen({
  title: '查看公告',
  approval: 'none',
  record: ({ id }: DetailPageParams) => acceptedAnyway(purchaseExecuteApi.noticeDetail<Notice>({ id })),
  more: { industries: loadIndustries },
  view: (notice, { industries }, params) =>
    published(notice, notice.noticeName, `（发布时间：${minute(notice.releaseTime)}）`, () => {
      const hasAgency = !isOne(notice.tenderOrganizeForm)
      const { compete, winBidPrinciple, supervisorName, supervisorContactNumber } = notice
      return [
        rows('项目基本信息', notice, [
          ['项目名称', 'purchaseProjectName'],
          ['项目编号', 'purchaseProjectCode'],
          ['项目类型', 'purchaseProjectTypeName'],
          ['采购模式', 'purchasePatternName'],
          ['采购方式', 'purchaseModeName'],
          ['所属行业分类', 'industrySort', industriesBy(industries)],
          ['项目实施地点', 'address'],
          ['招标人', 'tendererName'],
          hasAgency && ['代理机构', 'tenderAgencyName'],
          ['项目概况', 'projectOverview'],
          ['供应商基本要求', 'supplierBasicRequirement'],
          !!winBidPrinciple && ['定标原则', 'winBidPrinciple'],
          !!supervisorName && ['监督人', 'supervisorName'],
          !!supervisorContactNumber && ['监督人电话', 'supervisorContactNumber'],
        ]),
        notice.bidSectionList?.map((section, index) =>
          termsCard(
            `第${index + 1} 个标段/包`,
            section,
            [
              ...sectionNames,
              needsRegistration(section) && ['报名开始时间', () => minute(section.registrationStartTime)],
              needsRegistration(section) && ['报名截止时间', () => minute(section.registrationEndTime)],
              ...((compete ? competition(section, notice) : tender(section, params)) as Row<Terms>[]),
              [compete ? '采购范围' : '标段/包内容', 'biddingScope'],
              ['资格条件', 'qualificationRequirement'],
              estimate(section),
              isYuShenStage(params) && ['是否接收联合体投标', 'allowUnionEnterprise', yesNo],
            ],
            { hasMaterials: compete },
          ),
        ),
        purchaseUnits(notice.tenderers ?? []),
        hasAgency &&
          rows('代理机构联系方式', notice, [
            ['代理机构名称', 'tenderAgencyName'],
            ['代理机构地址', 'tenderAgencyAddress'],
            ['联系人', 'agencyContactPerson'],
            ['联系电话', 'agencyContactNumber'],
          ]),
        rows('相关附件', notice, [
          ['其他附件', 'remarksFileId', files],
          ['公告PDF', 'signatureFileId', files],
        ]),
      ]
    }),
})
