import { blocks, formFields, recordScreen, whether, type DetailPageParams } from '@/records'
import { accepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import {
  applicantRows,
  NOTHING,
  qualificationForm,
  qualificationReport,
  type Applicant,
} from '../../shared/qualification'
import letter from './qualification-notice-detail'

interface Notice {
  detailVOS?: Addressee[] | null
  fileId?: string[] | null
}

interface Addressee extends Applicant {
  hasEdit?: boolean
  content?: string
}

export default recordScreen({
  atOnce: 'record',
  record: ({ businessId: id, prefix: identity }: DetailPageParams<'prefix'>) =>
    accepted(purchaseExecuteApi.queryNoticeInfoById<Notice>({ id }, { identity })),
  more: { fields: formFields('CG-0102') },
  view: (notice, { fields }) => [
    qualificationForm(fields, notice),
    blocks(
      '资格预审结果',
      notice.detailVOS ?? [],
      [...applicantRows, ['状态', 'hasEdit', whether('已编辑', '未编辑')]],
      {
        empty: NOTHING,
        details: {
          text: '查看',
          title: '资格预审结果通知书',
          screen: letter,
          props: (addressee) => ({
            content: addressee.content,
            number: (notice.detailVOS?.indexOf(addressee) ?? 0) + 1,
          }),
        },
      },
    ),
    qualificationReport(notice.fileId),
  ],
})
