import type { VNodeChild } from 'vue'
import { codes } from '@/domain/codes'
import { fetchFormJsonCommon } from '@/forms/definition'
import { isLookedUp } from '@/forms/reading'
import type { FormModel } from '@/forms/rules'
import { toast } from '@/kit'
import {
  action,
  blocks,
  card,
  figure,
  form,
  pdfPage,
  time,
  type Arrived,
  type DetailPageParams,
  type ProjectFacts,
} from '@/records'
import { acceptedList, ifAccepted } from '@/server/accepted'
import { saasContractManagementSystemApi } from '@/server/api/saasContractManagementSystemApi'
import { saasDictApi } from '@/server/api/saasDictApi'
import { openViewer } from '@/session'

/** Shared by the records of the contract library. */

export interface ContractRecord extends ProjectFacts {
  id: string
  /** The id of the template for the contract's form. */
  tradeDomainTemplateSettingId?: string
  signingSubject?: string
  contractSignTime?: number
  creatorName?: string
  counterpart?: ContractParty[] | null
  biaodiwu?: SubjectMatterItem[] | null
  contractSignatureId?: string
  contractFileId?: string
  contractFileUrl?: string
}

export interface ContractParty {
  /** 2: this side has begun the contract; 1: the other side. */
  isOpposite?: number
  counterpartName?: string
  counterpartIdentity?: string
  contacts?: string
  phone?: string
  signResult?: number | null
  signTime?: number | null
  signOpinions?: string
  signOpinionFileId?: string
  history?: SigningHistoryEntry[]
}

interface SigningHistoryEntry {
  signResult?: number | null
  signTime?: number | null
  signOpinions?: string
  signFilePathId?: string
}

interface SubjectMatterItem {
  materialName?: string
  materialCode?: string
  bdwProperty?: string
  purchaseQuantity?: number
  /** In 万元. */
  bdwTotalPrice?: number
  deliveryTime?: number
}

/** The classes of contracts as a tree. */
export const getClasses = () =>
  acceptedList(saasDictApi.queryAllMenus<object[]>({ dictTypeCode: 'contract_class_type' }))

interface Subject {
  id: string
  subjectName: string
}

const getSigningSubjects = async () =>
  (await acceptedList(saasContractManagementSystemApi.queryEmployeeByCondition<Subject[]>())).map(
    ({ id, subjectName }) => ({
      code: id,
      name: subjectName,
    }),
  )

/** The form of a contract, and the lists that name its codes. */
export const contractParts = {
  fields: async (_: DetailPageParams, recordPromise: Promise<ContractRecord>) =>
    fetchFormJsonCommon({ formCode: 'CT-0002', businessId: (await recordPromise).tradeDomainTemplateSettingId }),
  signingSubjectList: async (_: DetailPageParams, recordPromise: Promise<ContractRecord>) =>
    isLookedUp('select', (await recordPromise).signingSubject) ? getSigningSubjects() : [],
  contractTypeList: getClasses,
}

/** The class of a contract or template, as a path from the top. */
export const classOf = (record: FormModel) =>
  ['First', 'Second', 'Third', 'Fourth'].map((level) => record[`contractScope${level}`]).filter(Boolean)

/** Slots for dates, which show the time to the second. */
export const timeSlots = (record: FormModel, ...keys: string[]) =>
  Object.fromEntries(keys.map((key) => [key, () => time(record[key]) || '--']))

const PARTIES = ['甲方', '乙方', '丙方', '丁方']
const CHOICES = {
  subjectIdentityList: PARTIES.map((name) => ({ code: name, name })),
  settlementTypeList: codes(['0', '收款'], ['1', '付款'], ['2', '不结算'], ['3', '收支双向']),
  currentyList: codes(['1', '人民币'], ['2', '美元']),
}

export const contractForm = (
  contract: ContractRecord,
  { fields, ...lists }: Arrived<typeof contractParts>,
): VNodeChild =>
  form(
    '合同基本信息',
    fields,
    { ...contract, contractType: classOf(contract), contractId: contract.id },
    {
      options: { ...CHOICES, ...lists },
      slots: timeSlots(contract, 'contractStartTime', 'contractEndTime'),
      isPtFile: true,
    },
  )

export const goods = (list: SubjectMatterItem[] | null | undefined): VNodeChild =>
  blocks(
    '标的物信息',
    list ?? [],
    [
      ['标的物名称', 'materialName'],
      ['标的物编码', 'materialCode'],
      ['属性', 'bdwProperty'],
      ['数量', 'purchaseQuantity', figure],
      ['估算金额（万元）', 'bdwTotalPrice', figure],
      ['到货日期', 'deliveryTime', time],
    ],
    { empty: '暂无数据' },
  )

/** A link that opens the text of a contract or template. The address expires, so each tap asks for it. */
export const textLink = (title: string, text: string, fileId?: string, address?: string): VNodeChild =>
  card(
    title,
    action(
      text,
      async () =>
        fileId ? ifAccepted(saasContractManagementSystemApi.handleQueryPdfUrl<string>({ fileId })) : address,
      (file) => {
        if (file) openViewer(pdfPage(file, 'web-contract-management-system/pdf'))
        else toast('暂无数据')
      },
    ),
  )

/** The text of a contract: the signed one, else the one that was sent out. */
export const contractText = ({ contractSignatureId, contractFileId, contractFileUrl }: ContractRecord): VNodeChild =>
  textLink('查看合同正文', '查看合同', contractSignatureId || contractFileId, contractFileUrl)
