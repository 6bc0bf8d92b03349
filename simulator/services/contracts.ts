import { workday } from '../facts/calendar'
import { subjectOf } from '../facts/companies'
import { dictionary } from '../facts/dictionaries'
import { keyOfRecord, paper, recordId } from '../facts/ids'
import { winnersOf } from '../records/bidders'
import { contractAmountOf, SUPPLEMENT, termsOf } from '../records/contracts'
import { addressOf } from '../records/papers'
import { ofSection, service } from '../service'
import type { World } from '../world'
import { contractEndOf, deliveryOf, materialsOf } from '../world/materials'
import type { Section } from '../world/projects'
import { datesOf, hasCome, isShortlist } from '../world/timeline'
import { neededAt } from '../world/workflow'

/** What a contract is about: goods by their kinds, all else as a whole. */
function piecesOf(section: Section, amount: number) {
  const materials = materialsOf(section)
  if (!materials.length)
    return [{ materialName: section.bidSectionName, purchaseQuantity: 1, bdwTotalPrice: amount / 1_000_000 }]
  return materials.map(({ materialName, purchaseQuantity, unitPrice }) => ({
    materialName,
    purchaseQuantity,
    bdwTotalPrice: (unitPrice(amount) * purchaseQuantity) / 1_000_000,
  }))
}

/** A contract with the winner of a section, as the contract library keeps it. */
function drawnUp(section: Section, world: World) {
  const purchaser = subjectOf(world.subjects, section.tendererId)
  const isFramework = isShortlist(section)
  const { contracted, effective, notified } = datesOf(section)
  const isSigned = hasCome(section, 'contracted', world)
  const { contractName, content, remarksFileId } = termsOf(section)
  const [endTime, contractAmount] = [contractEndOf(section), contractAmountOf(section, world)]
  const isService = section.tradeModeId === '13'
  const signature = { signResult: isSigned ? 0 : 2, signTime: isSigned ? contracted : null }
  return {
    ...section,
    id: recordId(section.bidSectionId, 'contract'),
    tradeDomainTemplateSettingId: '71',
    contractSignTime: contracted,
    creatorName: section.purchaseProjectManagerName,
    contractNo: `${section.bidSectionCode}-HT01${isFramework ? '、HT02' : ''}`,
    setUpTime: workday(notified, 1, '09:30'),
    contractName,
    contractScopeFirst: isService ? 'S' : 'P',
    contractScopeSecond: isService ? 'S1' : section.tradeModeId === '12' ? 'P2' : 'P1',
    contractStartTime: effective,
    contractEndTime: endTime,
    signingSubject: purchaser.subjectName,
    subjectIdentity: '甲方',
    /** A framework is paid by its orders. */
    settlementType: isFramework ? '2' : '1',
    contractAmount: isFramework ? null : contractAmount,
    currency: '1',
    contractInfoDesc: content,
    attachment: isFramework ? paper(section, '价格清单') : remarksFileId,
    counterpart: [
      {
        isOpposite: 2,
        counterpartName: purchaser.subjectName,
        counterpartIdentity: '甲方',
        contacts: section.purchaseProjectManagerName,
        phone: section.purchaseProjectManagerPhone,
        ...signature,
        signOpinions: isSigned ? '同意按补充条款签订。' : '',
        signOpinionFileId: isSigned ? paper(section, '合同签署意见') : '',
        history: [
          {
            signResult: 1,
            signTime: workday(notified, 2, '10:30'),
            signOpinions: '付款比例需调整。',
            signFilePathId: paper(section, '合同修改意见'),
          },
        ],
      },
      ...winnersOf(section, world).map(({ name, contact }) => ({
        isOpposite: 1,
        counterpartName: name,
        counterpartIdentity: '乙方',
        contacts: contact.name,
        phone: contact.phone,
        ...signature,
        signOpinions: '',
        signOpinionFileId: '',
        history: [],
      })),
    ],
    biaodiwu: piecesOf(section, contractAmount).map((piece, index) => ({
      ...piece,
      materialCode: `${section.bidSectionCode}-0${index + 1}`,
      bdwProperty: section.purchaseProjectTypeName,
      deliveryTime: deliveryOf(section),
    })),
    contractSignatureId: paper(section, '合同'),
    contractFileId: paper(section, '合同'),
  }
}

const TERMINATED = '采购单位改由自有人员承担，双方协商一致，提前终止合同；已完成的部分按实结算。'

/** Once a contract is changed, its parties have signed twice. */
function signed(section: Section, world: World, { id }: { id?: string }) {
  const contract = drawnUp(section, world)
  if (keyOfRecord(id) === 'contractTermination') return { ...contract, contractInfoDesc: TERMINATED }
  if (keyOfRecord(id) !== 'contractChange') return contract
  const signTime = neededAt(section, 'contractChange')
  return {
    ...contract,
    contractSignTime: signTime,
    contractInfoDesc: contract.contractInfoDesc + SUPPLEMENT,
    attachment: paper(section, '补充协议'),
    contractSignatureId: paper(section, '补充协议'),
    contractFileId: paper(section, '补充协议'),
    counterpart: contract.counterpart.map((party) => ({ ...party, signTime, history: [...party.history, party] })),
  }
}

/** The contract library: templates, drafts and contracts that are being signed. */
export default service('/api', {
  'POST /saas-contract-management-system/ContractSigning/viewContractSign': ofSection(signed),
  /** A draft names the other side only. */
  'POST /saas-contract-management-system/contract/detail': ofSection((section, world) => {
    const contract = drawnUp(section, world)
    return { ...contract, counterpart: contract.counterpart.slice(1) }
  }),
  'POST /saas-contract-management-system/contractTemplate/detail': ofSection((section) => ({
    id: recordId(section.bidSectionId, 'contractTemplate'),
    tradeDomainTemplateSettingId: '72',
    contractScopeFirst: 'P',
    contractScopeSecond: 'P1',
    wpsFileId: paper(section, '合同范本'),
    templateCode: 'HTMB-2026-012',
    createTime: section.createTime,
    templateName: '建设工程施工合同（集团版）',
    templateStartTime: datesOf(section).approved,
    templateEndTime: workday(section.createTime, 750, '17:30'),
    templateDesc: '适用于集团范围内的市政与房建工程。专用条款由项目部填写。',
    templateAttachment: paper(section, '合同范本说明'),
  })),
  'GET /saas-contract-management-system/ContractSigning/getPdfUrl': ({ fileId }, { world, origin }) =>
    addressOf(fileId, world, origin),
  'GET /saas-contract-management-system/contract/queryEmployeeByCondition': (_, { world }) =>
    ['501', '502'].map((id) => ({ id, subjectName: subjectOf(world.subjects, id).subjectName })),
  'POST /saas-dict/center/platformDictConfig/purchaseCatalogue/findAllMenus': ({ dictTypeCode }) =>
    dictionary(dictTypeCode),
})
