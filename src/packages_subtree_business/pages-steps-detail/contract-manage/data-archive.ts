import { h, type VNodeChild } from 'vue'
import { openRemoteFile } from '@/components/files/openRemoteFile'
import QkUpload from '@/components/files/QkUpload.vue'
import { blocks, card, files, recordScreen, rows, type ProjectFacts } from '@/records'
import { sectionNames } from '@/records/business/sectionNames'
import { projectRows } from '@/records/business/sectionRows'
import { accepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { dateFormatter } from '@/values'

interface ArchiveRecord extends ProjectFacts {
  fileVOS?: ArchiveMaterial[]
  summary?: string
  attachmentId?: string
}

interface ArchiveMaterial {
  matterCodeName?: string
  fileId?: string
  createTime?: number
}

/** Files that a tap fetches and opens. */
const downloads = (pathId?: string): VNodeChild =>
  pathId &&
  h(QkUpload, { pathId, disabled: true, itemClickFunction: ({ name, path }) => void openRemoteFile(path, { name }) })

const day = (time?: number) => dateFormatter(time, 'YYYY.MM.DD')

export default recordScreen({
  atOnce: 'all',
  record: ({ businessId }) => accepted(purchaseExecuteApi.queryInfoById<ArchiveRecord>({ id: businessId })),
  view: (archive) => [
    rows('基本信息', archive, [
      ...sectionNames,
      ...projectRows,
      ['项目经理', 'purchaseProjectManagerName'],
      ['联系电话', 'contactNumber'],
    ]),
    blocks(
      '归档资料',
      archive.fileVOS,
      [
        ['归档资料类别', 'matterCodeName'],
        ['归档资料', 'fileId', downloads],
        ['生成时间', 'createTime', day],
      ],
      { empty: '暂无数据' },
    ),
    card('项目总结', [archive.summary]),
    card('其他归档资料', files(archive.attachmentId)),
  ],
})
