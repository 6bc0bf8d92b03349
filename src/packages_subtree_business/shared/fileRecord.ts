import { authoredFile, card, fact, files, nothing, rows, whether, type DetailPageParams } from '@/records'
import { acceptedList } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { isOne } from '@/values'

/** A procurement file that is approved together with an announcement or an invitation letter. */
export interface TenderFileRecord {
  fileName?: string
  braidFileName?: string
  braidFileId?: string
  useBraidTool?: boolean
  fileId?: string
  isEvaluation?: string
  attachmentId?: string
  signatureFileId?: string[]
}

const FILE = '招标/采购文件'

const fileRecord = (file: TenderFileRecord) => {
  const isAuthored = isOne(file.useBraidTool)
  return rows(file.fileName || file.braidFileName || FILE, file, [
    isAuthored ? [FILE, () => authoredFile(file.braidFileName, file.braidFileId)] : [FILE, 'fileId', files],
    !isAuthored && ['评审项目', 'isEvaluation', whether('有', '无')],
    [`${FILE}附件`, 'attachmentId', files],
    isAuthored
      ? [`${FILE}(签章)`, () => file.signatureFileId?.[0] && file.braidFileName]
      : [`${FILE}(签章)`, 'signatureFileId', files],
  ])
}

export const fileRecords = (list: TenderFileRecord[] | undefined) =>
  list?.length === 0 ? nothing() : (list?.map(fileRecord) ?? card(FILE, fact<TenderFileRecord>(undefined, 'fileId')))

/** The files that are approved together with their announcement or letter. */
export const jointFiles = ({ businessId, prefix: identity }: DetailPageParams<'prefix'>) =>
  acceptedList(
    purchaseExecuteApi.queryTenderDocInfoByNoticeId<TenderFileRecord[]>({ businessId, businessType: 3 }, { identity }),
  )
