import { recordScreen, richText, type DetailPageParams } from '@/records'
import { accepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'

interface Notice {
  detailVOS?: { content?: string }[] | null
}

/** The letter to one applicant. If the opener does not pass its text on, it is taken from the notice. */
export default recordScreen({
  approval: 'none',
  title: '资格预审结果通知书',
  async record({ businessId: id, content, number = 1 }: DetailPageParams<'content' | 'number'>): Promise<string> {
    if (content) return content
    const notice = await accepted(purchaseExecuteApi.queryNoticeInfoById<Notice>({ id }))
    return notice?.detailVOS?.[Number(number) - 1]?.content ?? ''
  },
  view: (letter) => richText('', letter),
})
