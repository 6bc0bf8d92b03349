import { h } from 'vue'
import { codes } from '@/domain/codes'
import { docType } from '@/domain/documents'
import { isYuShenStage } from '@/domain/purchaseMode'
import { blocks, files, minute, recordScreen, rows, unit, type DetailPageParams } from '@/records'
import { accepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { isOne, optionName } from '@/values'
import DeskFile from './DeskFile.vue'
import { getSection, sectionCard } from './section'

interface Documents {
  tenderDocInfoVO?: Document | null
  changeAddendumFileVOList?: Change[] | null
}

interface Document {
  fileId?: string
  signatureFileId?: string[] | null
  attachmentId?: string
  fileName?: string
  /** True for a document of the platform's authoring tool, which only a PC can read. */
  useBraidTool?: unknown
}

interface Change {
  fileType?: number
  versionNumber?: number
  signatureFileId?: string[] | null
  fileId?: string
  changeAddendumFileId?: string
  issuetime?: number
}

const CHANGES = codes([1, '变更'], [2, '澄清补遗'], [3, '变更及补遗澄清'])

/** The signed version of a file, if there is one. */
const latest = ({ signatureFileId, fileId }: Document | Change) => signatureFileId?.[0] || fileId

/** The procurement documents of a section, as a supplier fetches them. */
export default recordScreen({
  title: '文件下载',
  approval: 'none',
  record: (params: DetailPageParams) =>
    accepted(
      purchaseExecuteApi.queryTenderDocInfoAndChangeList<Documents>({
        docType: docType(params),
        matterType: 1,
        bidSectionId: params.bidSectionId,
      }),
    ),
  more: { section: getSection },
  view({ tenderDocInfoVO, changeAddendumFileVOList }, { section }, params) {
    const document = tenderDocInfoVO ?? {}
    const { useBraidTool, fileName } = document
    const shown = (group?: string) => (isOne(useBraidTool) ? fileName && h(DeskFile, { name: fileName }) : files(group))
    return [
      sectionCard('项目信息', section),
      rows('下载文件', document, [
        [isYuShenStage(params) ? '预审文件附件' : '招标文件附件', () => shown(latest(document))],
        ['其他附件', 'attachmentId', shown],
      ]),
      blocks('变更/补遗文件记录', changeAddendumFileVOList ?? [], [
        ['变更/补遗类型', 'fileType', (type) => optionName(type, CHANGES)],
        ['版本号', 'versionNumber', unit('次', (version) => `第${version}`)],
        ['变更文件', (change) => files([latest(change) ?? '', change.changeAddendumFileId ?? ''])],
        ['发布时间', 'issuetime', minute],
      ]),
    ]
  },
})
