import { isDirectEntrust } from '@/domain/purchaseMode'
import { minute, recordScreen, rows, unit, yuan, type DetailPageParams, type Row } from '@/records'
import { loadIndustries, type ProjectBasics } from '@/records/business/projectBasic'
import { purchaseUnits, type AgencyFacts, type PurchaseUnit } from '@/records/business/purchasers'
import { sectionNames } from '@/records/business/sectionNames'
import { acceptedAnyway } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { isEmpty, isOne } from '@/values'
import { industriesBy, published, tenderNumber } from './published'
import { competeRows, estimate, termsCard, years, type Terms } from './terms'

interface Letter extends ProjectBasics, AgencyFacts, Terms {
  bidSectionName?: string
  bidSectionCode?: string
  showType?: number
  content?: string
  inviteLetterName?: string
  address?: string
  inviteIssueTime?: number
  replyEndTime?: number
  compete?: boolean
  /** 1 online. */
  tenderDocGetMethod?: number
  tenderAgencyLandline?: string
  tenderers?: PurchaseUnit[] | null
  registrationInstructions?: string
  tenderPayment?: string
  fileDownload?: string
  CAManagement?: string
  helpInformation?: string
  otherInformation?: string
}

const competition = (letter: Letter): Row<Terms>[] => [
  ...competeRows(letter, { hasRounds: !!letter.competeInterval, hasInterval: !!letter.competeInterval }),
  isOne(letter.competeType) &&
    isOne(letter.setRange) && ['价格梯度(元)', 'priceRange', (cents) => (cents ? yuan(cents) : '0')],
]

const tender = ({ zbwjIsSell, tenderDocGetMethod, protocolTerm, allowUnionEnterprise }: Letter): Row<Terms>[] => [
  isOne(zbwjIsSell) && ['文件发售开始时间', 'docGetStartTime', minute],
  isOne(zbwjIsSell) && ['文件发售截止时间', 'docGetEndTime', minute],
  ['文件发售金额(元)', 'docPrice', (cents) => (isEmpty(zbwjIsSell) || isOne(zbwjIsSell) ? yuan(cents) : '免费获取')],
  ['文件获取地点', 'tenderGetAddress'],
  ['提出澄清截止时间', 'clarifyEndTime', minute],
  ['开标时间', 'bidEndTime', minute],
  isOne(tenderDocGetMethod) && ['开标地点', 'bidOpenAddress'],
  !!protocolTerm && ['协议期限', 'protocolTerm', unit('年', years)],
  ['联合体投标', 'allowUnionEnterprise', (isAllowed) => (isOne(isAllowed) ? '允许' : '不允许')],
  isOne(allowUnionEnterprise) && ['联合体要求', 'unionEcterpriseReson'],
]

/** The letter that invited a supplier to a section. */
export default recordScreen({
  title: '查看邀请函',
  approval: 'none',
  record: ({ bidSectionId }: DetailPageParams) =>
    acceptedAnyway(purchaseExecuteApi.getInviteLetterInfo<Letter>({ bidSectionId })),
  more: { industries: loadIndustries },
  view: (letter, { industries }, params) =>
    published(letter, letter.inviteLetterName, tenderNumber(letter.purchaseProjectCode), () => [
      rows('项目概况', letter, [
        ['招标项目名称', 'purchaseProjectName'],
        ['招标项目编号', 'purchaseProjectCode'],
        ['项目类型', 'purchaseProjectTypeName'],
        ['采购模式', 'purchasePatternName'],
        ['采购方式', 'purchaseModeName'],
        ['所属行业分类', 'industrySort', industriesBy(industries)],
        ['项目地址', 'address'],
        ['邀请函发布时间', 'inviteIssueTime', minute],
        ['答复截止时间', 'replyEndTime', minute],
      ]),
      termsCard(
        '标段/包',
        letter,
        [
          ...sectionNames,
          ...(isDirectEntrust(params)
            ? []
            : [
                ...(letter.compete ? competition(letter) : tender(letter)),
                [letter.compete ? '竞价范围' : '采购范围', 'biddingScope'] satisfies Row<Terms>,
                ['资格要求', 'qualificationRequirement'] satisfies Row<Terms>,
                estimate(letter),
              ]),
        ],
        { bidSectionId: params.bidSectionId, hasMaterials: letter.compete },
      ),
      !isOne(letter.tenderOrganizeForm) &&
        rows('招标信息', letter, [
          ['招标代理机构', 'tenderAgencyName'],
          ['代理联系人', 'agencyContactPerson'],
          ['代理座机', 'tenderAgencyLandline'],
          ['代理手机号', 'agencyContactNumber'],
          ['电子邮箱', 'agencyContactEmail'],
          ['代理联系地址', 'tenderAgencyAddress'],
        ]),
      purchaseUnits(letter.tenderers ?? []),
      rows('相关说明', letter, [
        ['注册说明', 'registrationInstructions'],
        ['标书款支付', 'tenderPayment'],
        ['文件下载', 'fileDownload'],
        ['CA办理', 'CAManagement'],
        ['帮助信息', 'helpInformation'],
        ['其他信息', 'otherInformation'],
      ]),
    ]),
})
