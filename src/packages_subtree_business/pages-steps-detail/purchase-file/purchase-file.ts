import { h } from 'vue'
import { Words } from '@/components/rows/facts'
import { DOC_TYPE, docType } from '@/domain/documents'
import { getProjectBaseInfo } from '@/domain/services/project'
import {
  authoredFile,
  blocks,
  files,
  form,
  formFields,
  recordScreen,
  rows,
  whether,
  yuanUnit,
  type DetailPageParams,
  type ProjectFacts,
} from '@/records'
import { accepted, ifAccepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { isOne } from '@/values'

interface PurchaseFile {
  tenderDocBidVOS?: ProjectFacts[]
  sellDoc?: boolean
  docPrice?: number
  fileId?: string
  isEvaluation?: string
  attachmentId?: string
  signatureFileId?: string[]
  /** True for a file of the platform's authoring tool, whose name is in another field. */
  useBraidTool?: boolean
  braidFileId?: string
  braidFileName?: string
}

interface Fee {
  /** 1 by bid section, 2 by file, 3 by project. */
  tenderDocChargeType?: number
  hasFee?: number
}

const FILE = '招标/采购文件'
const EMPTY = '没有数据哦~'

/** The kind of the file: named by a task, or known by the stage of a project's step. */
function ownDocType(params: DetailPageParams) {
  if (params.busTypeOld === 'preTenderDoc') return DOC_TYPE.preQualification
  return params.taskId ? DOC_TYPE.tender : docType(params)
}

const nameAndNumber = ({ bidSectionName, bidSectionCode }: ProjectFacts) => [
  bidSectionName,
  h('small', h(Words, { text: `标段编号:${bidSectionCode ?? ''}` })),
]

export default recordScreen({
  atOnce: 'record',
  record: (params) =>
    accepted(
      purchaseExecuteApi.queryTenderDocInfo<PurchaseFile>({
        tenderDocId: params.businessId,
        docType: ownDocType(params),
      }),
    ),
  more: {
    sectionFields: formFields('CG-1002'),
    fee: async (params) => {
      const query = { purchaseProjectId: params.purchaseProjectId, docType: docType(params) }
      return (await ifAccepted(purchaseExecuteApi.getFeeConfigureInfo<Fee>(query))) ?? null
    },
    project: ({ purchaseProjectId }) => getProjectBaseInfo({ purchaseProjectId }),
    projectFields: formFields('CG-1001'),
  },
  view: (file, { project, projectFields, sectionFields, fee }) => {
    const { braidFileName, braidFileId, tenderDocBidVOS: sections } = file
    const isAuthored = isOne(file.useBraidTool)
    // The file's own price only counts where files are charged one by one.
    const isSoldAlone = Number(fee?.tenderDocChargeType) === 2 && String(fee?.hasFee) !== '0'
    return [
      form('项目信息', projectFields, project, { empty: EMPTY }),
      blocks('标段信息', sections ?? [], [['', nameAndNumber]], {
        empty: EMPTY,
        foot: (section) => form('', sectionFields, section),
      }),
      rows(FILE, file, [
        isSoldAlone && ['文件是否出售', 'sellDoc', whether('出售', '不出售')],
        isSoldAlone && isOne(file.sellDoc) && ['出售金额', 'docPrice', yuanUnit],
        isAuthored ? [FILE, () => authoredFile(braidFileName, braidFileId)] : [FILE, 'fileId', files],
        !isAuthored && ['评审项目', 'isEvaluation', whether('有', '无')],
        [`${FILE}附件`, 'attachmentId', files],
      ]),
      rows('签章', file, [
        isAuthored
          ? [`${FILE}(签章)`, () => file.signatureFileId?.[0] && braidFileName]
          : [`${FILE}(签章)`, 'signatureFileId', files],
      ]),
    ]
  },
})
