import { DOC_TYPE, docType } from '@/domain/documents'
import { getProjectBaseInfo } from '@/domain/services/project'
import {
  blocks,
  card,
  fact,
  files,
  form,
  formFields,
  groupFile,
  recordScreen,
  rows,
  sectionForm,
  yesNo,
  type DetailPageParams,
  type ProjectFacts,
} from '@/records'
import { accepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { isOne } from '@/values'
import type { Question } from '../../shared/question'

/** A change of a procurement file, answers to questions about it, or both. */
export interface DocChangeAddendum {
  title?: string
  /** 1 changes the file, 2 answers questions, 3 does both. */
  type?: number
  tenderDocId?: string
  fileName?: string
  braidFileName?: string
  braidFileId?: string
  changeFileId?: string
  hasChangeEvaluation?: number | string
  addendumBids?: ProjectFacts[]
  problemLists?: Question[]
  replyExplain?: string
  addendumFileId?: string
  haveDiscloses?: number
}

/** The procurement file that is changed. */
interface ChangedFile extends ProjectFacts {
  fileName?: string
  braidFileName?: string
  braidFileId?: string
  useBraidTool?: boolean
  isEvaluation?: string
}

const CHANGE = '1'
const ANSWERS = '2'
/** What an addendum consists of, by its `type`. */
const PARTS = [[], [CHANGE], [ANSWERS], [CHANGE, ANSWERS]]

export default recordScreen({
  atOnce: 'record',
  record: ({ businessId }) =>
    accepted(purchaseExecuteApi.getTenderDocChangeInfo<DocChangeAddendum>({ id: businessId })),
  more: {
    /** The changed file. It belongs to one stage of the project. */
    async changed(params: DetailPageParams<'tenderDocId'>, addendum) {
      const { purchaseProjectId, projectStage, busTypeOld } = params
      const [project, changed] = await Promise.all([getProjectBaseInfo({ purchaseProjectId }), addendum])
      const tenderDocId = changed.tenderDocId ?? params.tenderDocId
      // The stage of the task or step counts. The project itself may be at a later one.
      const ofStage = docType(projectStage ? { projectStage } : (project ?? {}))
      const isEarly = busTypeOld === 'preTenderDocChangeAddendum'
      const query = { tenderDocId, docType: isEarly ? DOC_TYPE.preQualification : ofStage }
      const file = tenderDocId && (await accepted(purchaseExecuteApi.getBaseInfoByTenderDocId<ChangedFile>(query)))
      return file ? { project, file } : undefined
    },
    projectFields: formFields('CG-1101'),
    sectionFields: formFields('CG-1102'),
  },
  view: (addendum, { changed, projectFields, sectionFields }) => {
    const { project, file = {} as ChangedFile } = changed ?? {}
    const typeSelected = PARTS[addendum.type ?? 0] ?? []
    const useBraidTool = isOne(file.useBraidTool)
    const name = addendum.fileName || addendum.braidFileName || file.braidFileName || file.fileName
    const clarify = {
      ...project,
      ...addendum,
      purchaseProjectName: file.purchaseProjectName,
      purchaseProjectCode: file.purchaseProjectCode,
      useBraidTool,
      fileName: name,
      braidFileName: name,
      braidFileId: addendum.braidFileId || file.braidFileId,
      typeSelected,
    }
    const isAttached = !useBraidTool || isOne(clarify.hasChangeEvaluation)
    // Whether it is attached at all, only the changed file tells.
    const attached = changed || addendum.changeFileId ? addendum : undefined
    return [
      form('项目信息', projectFields, clarify, { options: { baseInfo: { ...file, useBraidTool } } }),
      typeSelected.includes(CHANGE) &&
        card('变更文件', isAttached ? fact(attached, 'changeFileId', files) : groupFile(name, clarify.braidFileId)),
      typeSelected.includes(ANSWERS) && [
        card(
          '标段信息',
          clarify.addendumBids?.map((section) => sectionForm(section, sectionFields)),
        ),
        card('澄清问题', [
          blocks('', clarify.problemLists, [
            ['澄清问题标题', 'enquireTitle'],
            ['提出单位', 'inquirerName'],
          ]),
          rows('', clarify, [
            ['补遗澄清说明', 'replyExplain'],
            ['补遗澄清附件', 'addendumFileId', files],
            ['是否公开回复', 'haveDiscloses', yesNo],
          ]),
        ]),
      ],
    ]
  },
})
