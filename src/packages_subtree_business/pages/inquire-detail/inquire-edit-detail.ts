import { INQUIRE_DISCLOSURE_SCOPE } from '@/domain/notices'
import { isByAgency, isInvite } from '@/domain/purchaseMode'
import { getDistrictNameByCode } from '@/domain/services/dictionaries'
import { getSupplierCategories, supplierCategoryNames } from '@/domain/services/supplierCategories'
import {
  blocks,
  card,
  code,
  figure,
  files,
  recordScreen,
  rows,
  time,
  whether,
  yuan,
  type DetailPageParams,
} from '@/records'
import { memberRows, type Member } from '@/records/business/sectionRows'
import { accepted, ifAccepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { prefix as pathOf, session } from '@/session'

interface InquiryProject {
  purchaseProjectName?: string
  purchaseProjectCode?: string
  purchaseModeName?: string
  regionCode?: string
  publicScope?: number
  accordingLawTender?: boolean
  purchaseProjectTypeName?: string
  purchaseProjectType?: string
  supplierBasicRequirement?: string
  fileId?: string
  inquiryStartTime?: number
  inquiryEndTime?: number
  materialList?: Material[] | null
  tendererName?: string
  contactPerson?: string
  contactNumber?: string
  tenderOrganizeForm?: number | string
  tenderAgencyName?: string
  agencyContactPerson?: string
  agencyContactNumber?: string
  otherTendererList?: { tendererName?: string; contactPerson?: string; contactNumber?: string }[] | null
  memberList?: Member[] | null
  purchaseType?: number | string
  unitList?: Supplier[] | null
  bidSectionFormalId?: string
}

interface Material {
  materialName?: string
  materialCode?: string
  purchaseQuantity?: number
  measurementUnit?: string
  projectScope?: string
  quoteBidderCount?: number
  minQuotePrice?: number
  maxQuotePrice?: number
  averageQuotePrice?: number
}

interface Supplier {
  subjectName?: string
  enterpriseName?: string
  creditCode?: string
  enterpriseCode?: string
  contactPerson?: string
  contactNumber?: string
  supplierSubjectCategory?: string
  supplierCategory?: string
}

type Params = DetailPageParams<'projectId' | 'prefix'>

function getInquiry({ bidSectionId, projectId, purchaseProjectId, prefix: identity }: Params) {
  const reply = bidSectionId
    ? purchaseExecuteApi.getInquiryProjectByBidSectionId<InquiryProject>({ bidSectionId }, { identity })
    : purchaseExecuteApi.getInquiryProjectById<InquiryProject>({ id: projectId || purchaseProjectId }, { identity })
  return accepted(reply)
}

/** The quotes. Only supervisors see them here, also while the enquiry is still open. */
async function getQuotes({ prefix: identity }: Params, recordPromise: Promise<InquiryProject>) {
  const { bidSectionFormalId: bidSectionId } = await recordPromise
  if (pathOf(identity) !== 'jd') return null
  const reply = purchaseExecuteApi.getQuotePriceStatistics<Material[]>({ bidSectionId }, { identity })
  return (await ifAccepted(reply)) ?? null
}

export default recordScreen({
  record: getInquiry,
  more: {
    quotes: getQuotes,
    region: async (_: Params, recordPromise: Promise<InquiryProject>) => {
      const { regionCode } = await recordPromise
      return regionCode ? getDistrictNameByCode(regionCode) : null
    },
    ofPlatform: () => getSupplierCategories(session.tenantId.get()),
    // If no company was chosen, the person's own one counts.
    ofCompany: () =>
      getSupplierCategories(session.identityData.get()?.subjectId ?? session.user.get()?.subjectInfo?.id),
  },
  view: (inquiry, { quotes, region, ofPlatform, ofCompany }) => [
    rows('项目信息', inquiry, [
      ['询价项目名称', 'purchaseProjectName'],
      ['询价项目编号', 'purchaseProjectCode'],
      ['采购方式', 'purchaseModeName'],
      ['行业行政区域', 'regionCode', (code) => region ?? (code && '…')],
      ['公开范围', 'publicScope', code(INQUIRE_DISCLOSURE_SCOPE)],
      ['招标范围', 'accordingLawTender', whether('依法必须招标', '非依法必须招标')],
      [
        '项目类型',
        ({ purchaseProjectTypeName, purchaseProjectType }) => purchaseProjectTypeName || purchaseProjectType,
      ],
      ['相关要求', 'supplierBasicRequirement'],
      ['附件', 'fileId', files],
    ]),
    rows('询价时间', inquiry, [
      ['询价开始时间', 'inquiryStartTime', time],
      ['询价截止时间', 'inquiryEndTime', time],
    ]),
    blocks('材料设备信息', quotes?.length ? quotes : (inquiry.materialList ?? []), [
      ['材料设备名称', 'materialName'],
      ['型号规格', 'materialCode'],
      ['数量', 'purchaseQuantity'],
      ['单位', 'measurementUnit'],
      ['报价商家数', 'quoteBidderCount', figure],
      ['含税最低单价（元）', 'minQuotePrice', yuan],
      ['含税最高单价（元）', 'maxQuotePrice', yuan],
      ['含税平均单价（元）', 'averageQuotePrice', yuan],
      ['材料设备描述', 'projectScope'],
    ]),
    card('采购单位信息', [
      rows('', inquiry, [
        ['采购单位', 'tendererName'],
        ['采购联系人', 'contactPerson'],
        ['采购人联系电话', 'contactNumber'],
      ]),
      isByAgency(inquiry) &&
        rows('', inquiry, [
          ['代理机构', 'tenderAgencyName'],
          ['代理联系人', 'agencyContactPerson'],
          ['代理联系电话', 'agencyContactNumber'],
        ]),
    ]),
    blocks('招标人信息', inquiry.otherTendererList ?? [], [
      ['招标人', 'tendererName'],
      ['联系人', 'contactPerson'],
      ['联系电话', 'contactNumber'],
    ]),
    blocks('项目组成员', inquiry.memberList ?? [], memberRows),
    isInvite(inquiry) &&
      blocks('邀请供应商', inquiry.unitList ?? [], [
        ['供应商名称', ({ subjectName, enterpriseName }) => subjectName || enterpriseName],
        ['企业代码', ({ creditCode, enterpriseCode }) => creditCode || enterpriseCode],
        ['联系人', 'contactPerson'],
        ['联系电话', 'contactNumber'],
        ['品类名称（本企业）', 'supplierSubjectCategory', (codes) => supplierCategoryNames(codes, ofCompany)],
        ['品类名称（平台）', 'supplierCategory', (codes) => supplierCategoryNames(codes, ofPlatform)],
      ]),
  ],
})
