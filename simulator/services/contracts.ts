import { ofSection, service } from '../service'
import type { World } from '../world'
import { winnersOf } from '../world/bidders'
import { subjectOf } from '../world/companies'
import { dictionary } from '../world/dictionaries'
import { recordId } from '../world/ids'
import { awardDates, type Section } from '../world/projects'

const DAY = 86_400_000

/** A contract with the winner of a section, as the contract library keeps it. */
function drawnUp(section: Section, world: World) {
  const purchaser = subjectOf(world.subjects, section.tendererId)
  const [winner] = winnersOf(section, world)
  const { contracted } = awardDates(section)
  return {
    ...section,
    id: recordId(section.bidSectionId, 'contract'),
    tradeDomainTemplateSettingId: '71',
    contractSignTime: contracted,
    creatorName: section.purchaseProjectManagerName,
    contractNo: `${section.bidSectionCode}-HT01`,
    setUpTime: contracted - 3 * DAY,
    contractName: `${section.bidSectionName}合同`,
    contractScopeFirst: 'P',
    contractScopeSecond: 'P1',
    contractStartTime: contracted,
    contractEndTime: contracted + 540 * DAY,
    signingSubject: purchaser.subjectName,
    subjectIdentity: '甲方',
    settlementType: '1',
    contractAmount: winner?.price,
    currency: '1',
    contractInfoDesc: '合同价款按月进度支付 80%，竣工验收后付至 97%，余款作为质量保证金。',
    attachment: 'attachments',
    counterpart: [
      {
        isOpposite: 2,
        counterpartName: purchaser.subjectName,
        counterpartIdentity: '甲方',
        contacts: '罗景行',
        phone: '13800050166',
        signResult: 0,
        signTime: contracted,
        signOpinions: '同意按补充条款签订。',
        signOpinionFileId: 'attachments',
        history: [
          {
            signResult: 1,
            signTime: contracted - 2 * DAY,
            signOpinions: '付款比例需调整。',
            signFilePathId: 'document',
          },
        ],
      },
      {
        isOpposite: 1,
        counterpartName: winner?.name,
        counterpartIdentity: '乙方',
        contacts: winner?.contact.name,
        phone: winner?.contact.phone,
        signResult: 2,
        signTime: null,
        signOpinions: '',
        signOpinionFileId: '',
        history: [],
      },
    ],
    biaodiwu: [
      {
        materialName: section.bidSectionName,
        materialCode: `${section.bidSectionCode}-01`,
        bdwProperty: section.purchaseProjectTypeName,
        purchaseQuantity: 1,
        bdwTotalPrice: (winner?.price ?? 0) / 1_000_000,
        deliveryTime: contracted + 540 * DAY,
      },
    ],
    contractSignatureId: 'document',
    contractFileId: 'document',
  }
}

/** The contract library: templates, drafts and contracts that are being signed. */
export default service('/api', {
  'POST /saas-contract-management-system/ContractSigning/viewContractSign': ofSection(drawnUp),
  'POST /saas-contract-management-system/contract/detail': ofSection(drawnUp),
  'POST /saas-contract-management-system/contractTemplate/detail': ofSection((section) => ({
    id: recordId(section.bidSectionId, 'contractTemplate'),
    tradeDomainTemplateSettingId: '72',
    contractScopeFirst: 'P',
    contractScopeSecond: 'P1',
    wpsFileId: 'document',
    templateCode: 'HTMB-2026-012',
    createTime: awardDates(section).contracted - 90 * DAY,
    templateName: '建设工程施工合同（集团版）',
    templateStartTime: awardDates(section).contracted - 60 * DAY,
    templateEndTime: awardDates(section).contracted + 700 * DAY,
    templateDesc: '适用于集团范围内的市政与房建工程。专用条款由项目部填写。',
    templateAttachment: 'attachments',
  })),
  'GET /saas-contract-management-system/ContractSigning/getPdfUrl': ({ fileId }, { origin }) =>
    `${origin}/api/file/content/${fileId}/${encodeURIComponent('招标文件.pdf')}`,
  'GET /saas-contract-management-system/contract/queryEmployeeByCondition': (_, { world }) =>
    ['501', '502'].map((id) => ({ id, subjectName: subjectOf(world.subjects, id).subjectName })),
  'POST /saas-dict/center/platformDictConfig/purchaseCatalogue/findAllMenus': ({ dictTypeCode }) =>
    dictionary(dictTypeCode),
})
