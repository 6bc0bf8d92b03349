import { pick } from 'es-toolkit'
import { TENDER_DOC_CHARGE_TYPE } from '@/domain/documents'
import { isCompete, isDirectEntrust, isSupplierSolicitation, isYuShenProject } from '@/domain/purchaseMode'
import { getFeeData } from '@/domain/services/fees'
import { blocks, form, link, recordScreen, tabs, type DetailPageParams } from '@/records'
import { memberRows } from '@/records/business/sectionRows'
import { sectionNames } from '@/records/business/sectionNames'
import { accepted, acceptedList } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { projectChoices, projectFields, type PurchaseProject } from '../../shared/projectChoices'

interface BidSection {
  id: string
  bidSectionName?: string
  bidSectionCode?: string
  projectStage?: number
}

const BY_PROJECT = 3

function baseForm(project: PurchaseProject): string {
  if (isCompete(project)) return 'CG-0011'
  if (isDirectEntrust(project)) return 'CG-0013'
  return isSupplierSolicitation(project) ? 'CG-0012' : 'CG-001'
}

async function getFee(_: unknown, recordPromise: Promise<PurchaseProject>) {
  const { id = '', tenderDocChargeType } = await recordPromise
  return (Number(tenderDocChargeType) === BY_PROJECT && (await getFeeData(id, BY_PROJECT))) || null
}

/** Adds the price of the documents, if it is the same for the whole project. */
export function withFee(project: PurchaseProject, fee?: Awaited<ReturnType<typeof getFee>>): PurchaseProject {
  if (Number(project.tenderDocChargeType) !== BY_PROJECT)
    return { ...project, sellDoc: '', docPrice: 0, preDocPrice: 0 }
  if (!fee) return project
  const isFixed = fee.hasDocFee !== 0 && project.feeRuleConfig === 2
  return {
    ...project,
    ...([0, 1].includes(fee.hasDocFee) && { sellDoc: fee.hasDocFee === 1 }),
    ...(isFixed && { docPrice: fee.fixedAmount ?? 0 }),
    ...(isFixed && isYuShenProject(project) && { preDocPrice: fee.preFixedAmount ?? 0 }),
    feeUpperLimit: fee.feeUpperLimit,
    feeLowerLimit: fee.feeLowerLimit ?? 0,
  }
}

const EMPTY = '没有数据哦~'
const BID_DETAILS = '/packages_subtree_business/pages/project-approval/bid-details'

export default recordScreen({
  atOnce: 'all',
  record: ({ businessId: id, prefix: identity }: DetailPageParams<'prefix'>) =>
    accepted(purchaseExecuteApi.purchaseProjectInfo<PurchaseProject>({ id }, { identity })),
  more: {
    fields: projectFields(baseForm),
    unitFields: projectFields(() => 'CG-002'),
    sections: ({ businessId, prefix: identity }: DetailPageParams<'prefix'>) =>
      acceptedList(purchaseExecuteApi.bidSectionGetList<BidSection[]>({ purchaseProjectId: businessId }, { identity })),
    feeData: getFee,
    ...projectChoices,
  },
  view(project, { fields, unitFields, sections, ...lists }, { prefix }: DetailPageParams<'prefix'>) {
    const options = {
      ...lists,
      projectNumberWay: true,
      repurchaseDocFeeRule: 3,
      saleType: TENDER_DOC_CHARGE_TYPE.filter(({ code }) => code === Number(project.tenderDocChargeType)),
    }
    const toSection = ({ id: bidSectionId, projectStage }: BidSection) =>
      link('查看详情', BID_DETAILS, {
        ...pick(project, [
          'purchaseMode',
          'purchaseProjectTypeName',
          'purchasePatternCode',
          'qualificationExaminationType',
        ]),
        organizeType: project.tenderOrganizeForm,
        chargeType: project.tenderDocChargeType,
        projectStage,
        tradeDomainId: project.tradeModeId,
        organizeFormId: project.tenderOrganizeFormId,
        purchaseMethod: project.purchaseType,
        purchaseMethodId: project.purchaseModeId,
        projectMethod: project.purchaseProjectType,
        bidSectionId,
        projectId: project.formalId,
        purchaseProjectId: project.id,
        prefix,
      })
    return tabs([
      ['项目基本信息', () => form('项目基本信息', fields, withFee(project, lists.feeData), { options, empty: EMPTY })],
      [
        '项目组织信息',
        () => [
          form('采购单位信息', unitFields, project, { options, empty: EMPTY }),
          blocks('其它招标人', project.otherTendererList ?? [], [
            ['招标人', 'tendererName'],
            ['联系人', 'contactPerson'],
            ['联系电话', 'contactNumber'],
          ]),
          blocks('项目组成员', project.memberList ?? [], memberRows),
        ],
      ],
      ['标段/包信息', () => blocks('标段/包信息', sections, sectionNames, { details: toSection })],
    ])
  },
})
