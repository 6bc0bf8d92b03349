import { isNil } from 'es-toolkit'
import { codes } from '@/domain/codes'
import {
  article,
  code,
  files,
  recordScreen,
  rows,
  wayOf,
  yesNo,
  type DetailPageParams,
  type HtmlFileRecord,
  type ProjectFacts,
} from '@/records'
import { awardRows } from '@/records/business/sectionRows'
import { accepted, acceptedList } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { saasPurchaseRuleApi } from '@/server/api/saasPurchaseRuleApi'
import { isOne, optionName, type CodeNameOption } from '@/values'

interface TenderException extends HtmlFileRecord {
  exceptionName?: string
  /** True if it is published. */
  publicity?: boolean
  exceptionType?: number
  noticeMedia?: number | string
  failReason?: string
  publishType?: number | string
  /** True if the purchase method will be changed. */
  isExchange?: boolean
  purchaseModeId?: string | number
  content?: string
  fileId?: string
}

const TYPES = codes([1, '流标'], [2, '终止'])
const FORMS = codes([1, '网页'], [2, '自定义'])
const OWN_TEXT = 2

async function getMedia(_: unknown, recordPromise: Promise<TenderException>): Promise<CodeNameOption[]> {
  const { exceptionType } = await recordPromise
  if (!exceptionType) return []
  const media = purchaseExecuteApi.listPublishingMediaByExceptionType<{ platName: string; platNature: number }[]>({
    exceptionType,
  })
  return (await acceptedList(media)).map(({ platName: name, platNature }) => ({ name, code: platNature }))
}

export default recordScreen({
  atOnce: 'record',
  record: ({ businessId: id }: DetailPageParams) =>
    accepted(purchaseExecuteApi.getTenderExceptionDetail<TenderException>({ id })),
  more: {
    section: ({ bidSectionId }) => accepted(purchaseExecuteApi.getBaseInfo<ProjectFacts>({ bidSectionId })),
    media: getMedia,
    modes: (params) =>
      acceptedList(
        saasPurchaseRuleApi.getCanTransPurchaseModeByTenderException<CodeNameOption[]>({
          ...wayOf(params),
          examinationType: params.qualificationExaminationType,
        }),
      ),
  },
  view: (exception, { section = {}, media, modes }) => [
    rows('基本信息', section, [
      ...awardRows,
      ['项目经理', 'purchaseProjectManagerName'],
      ['联系电话', 'contactNumber'],
    ]),
    rows('交易特殊情况', exception, [
      ['交易特殊情况名称', 'exceptionName'],
      ['是否对外公示', 'publicity', (isPublic) => (isNil(isPublic) ? '' : yesNo(isPublic))],
      ['交易特殊情况类型', 'exceptionType', code(TYPES)],
      isOne(exception.publicity) && ['发布媒介', 'noticeMedia', code(media)],
      ['交易特殊情况原因', 'failReason'],
      isOne(exception.publicity) && ['公告发布方式', 'publishType', (form) => optionName(form, FORMS)],
      ['转换采购方式', 'isExchange', yesNo],
      isOne(exception.isExchange) && ['采购方式', 'purchaseModeId', code(modes)],
      ['交易特殊情况描述', 'content'],
      ['附件', 'fileId', files],
    ]),
    Number(exception.publishType) === OWN_TEXT && article(exception),
  ],
})
