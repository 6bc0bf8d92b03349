import { contactOf, subjectOf } from '../facts/companies'
import { districtOf } from '../facts/dictionaries'
import { paper } from '../facts/ids'
import type { World } from '../world'
import { named, siteOf, totalBudgetOf, type Project } from '../world/projects'
import { docPriceOf, feeOf } from './documents'

/** Everything that was filled in when a project was approved. */
export function projectRecord(whole: Project, world: World) {
  const { sections, ...project } = whole
  const purchaser = contactOf(subjectOf(world.subjects, project.tendererId))
  const agency = project.agencyId ? contactOf(subjectOf(world.subjects, project.agencyId)) : undefined
  const [, leader, officer] = world.staff.filter(({ corpId }) => corpId === project.tendererId)
  const { tenderDocChargeType, fixedAmount } = feeOf(project)
  return {
    ...project,
    id: project.purchaseProjectId,
    formalId: project.purchaseProjectId,
    applyName: named(project.purchaseProjectName, '采购申请'),
    regionCode: districtOf(siteOf(project, world)),
    address: siteOf(project, world),
    preToPostPurchaseModeName: project.qualificationExaminationType === 1 ? project.purchaseModeName : '',
    purchaseProjectManagerNameNew: leader!.employeeName,
    /** Where the file is free, nobody charges for it. */
    ...(docPriceOf(project) !== null && {
      tenderDocChargeUnit: project.tenderAgencyName || project.tendererName,
      tenderDocChargeType,
    }),
    hasDocFee: 2,
    feeRuleConfig: 2,
    repurchaseDocFeeRule: 2,
    sellDoc: docPriceOf(project) !== null,
    docPrice: fixedAmount,
    preDocPrice: fixedAmount,
    rePurchase: false,
    publicScope: ['1'],
    fundSource: '8',
    isUseTag: project.purchaseType === 2,
    constructionProjectName: project.purchaseProjectName,
    purchasePlanCode: `LC-JH-${project.purchaseProjectCode.slice(2)}`,
    totalBudget: totalBudgetOf(whole),
    declarePerson: officer!.employeeName,
    drugPurchaseProject: false,
    povertyAlleviationProject: false,
    containsImportedProducts: false,
    pppProject: false,
    specialCaseDescription: project.purchaseType === 2 ? '须与既有设施和系统衔接，只有受邀的供应商能够承担。' : '',
    supplierBasicRequirement: '具有独立承担民事责任的能力，近三年无重大违法和失信记录。',
    fileId: paper(sections[0]!, '采购申请附件'),
    contractId: project.agencyId ? paper(sections[0]!, '代理委托协议') : '',
    sasacPurchaseDirectory: `0${Number(project.tradeModeId) - 10}`,
    tradingCenterTransactionDirectory: '1',
    supplierSolicitationType: project.purchaseDirectory,
    executeCycle: 12,
    contactPerson: purchaser.name,
    contactNumber: purchaser.phone,
    contactEmail: purchaser.email,
    hasProjectResponsible: 1,
    projectResponsibleName: leader!.employeeName,
    agencyContactPerson: agency?.name ?? '',
    agencyContactNumber: agency?.phone ?? '',
    agencyContactEmail: agency?.email ?? '',
    otherTendererList: [],
    memberList: [
      { username: purchaser.name, idCard: purchaser.certNo, contactNumber: purchaser.phone },
      { username: officer!.employeeName, idCard: officer!.certNo, contactNumber: officer!.phone },
    ],
  }
}
