import { h } from 'vue'
import { isYuShenStage } from '@/domain/purchaseMode'
import { clock } from '@/kit'
import { time, yesNo } from '@/records'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { ofSection } from '../asking'
import { one, price } from '../blocks'
import { isOne } from '../facts'
import { details, link } from '../links'
import { given, recordOf } from '../replies'
import { docType, DOCUMENT } from '../shared/documents'
import { ownQuestions, ownQuestionsBlock } from '../shared/questions'
import { surveyFor } from '../shared/survey'
import { supplierCard } from '../stepCard'

interface TenderDoc {
  id?: string
  docGetStartTime?: number
  docGetEndTime?: number
  purchaseProjectTypeName?: string
  sellDoc?: boolean
  docPrice?: number
  payStatus?: number
}

interface Inventory {
  id?: string
  issueTime?: number
}

interface Premeet {
  id?: string
  meetNoticeName?: string
  publishTime?: number
  /** 1 not yet, 2 answered. */
  responseStatus?: number
  meetRecordFileId?: string
}

const PAID = 3
const PUBLISHED = 3

/** The procurement document as a supplier obtains it. */
export default supplierCard(
  {
    document: ({ base }) =>
      given(
        purchaseExecuteApi.queryTenderDocInfoByBidSectionId<TenderDoc>({
          bidSectionId: base.bidSectionId,
          docType: docType(base),
        }),
      ),
    asked: (step) => ownQuestions(step, DOCUMENT),
    async inventories({ base: { bidSectionId }, settings }) {
      const { haveBillOfQuantities, publicControlPrice } = await settings
      if (!isOne(haveBillOfQuantities) && !isOne(publicControlPrice)) return undefined
      return given(
        purchaseExecuteApi.getInventoryDocByBidSectionId<{
          inventoryDocVO?: Inventory
          tenderPriceControlVO?: Inventory
        }>({ bidSectionId }),
      )
    },
    survey: async ({ base, settings }) =>
      isOne((await settings).onlinePublishSurveyNotice) ? surveyFor(base.bidSectionId) : undefined,
    premeet: ofSection(
      recordOf<Premeet>,
      purchaseExecuteApi.getPremeetByBidSectionId,
      async ({ settings }) => (await settings).publishBidPremeetNotice === 1,
    ),
  },
  ({ document, asked, survey, inventories, premeet }, { base, settings }) => {
    const { sellDoc, docPrice, docGetStartTime = 0, payStatus }: TenderDoc = document ?? {}
    const canDownload = clock.now() >= docGetStartTime && (!sellDoc || payStatus === PAID)
    const { inventoryDocVO: bill, tenderPriceControlVO: control } = inventories ?? {}
    const needsAnswer = settings.needOnlineResponse === 1
    const isSurveyOut = survey?.status === PUBLISHED && Number(survey.issueTime) < clock.now()
    return [
      one(
        isYuShenStage(base) ? '预审文件' : '招标文件',
        document,
        [
          ['获取截止时间', 'docGetEndTime', time],
          ['项目类型', 'purchaseProjectTypeName'],
          ['文件是否收费', 'sellDoc', yesNo],
          sellDoc && ['文件售价', () => (docPrice ? price(docPrice) : '')],
        ],
        canDownload && link('查看下载文件', 'fileDown', document),
      ),
      isOne(settings.haveBillOfQuantities) &&
        one(
          '工程量清单',
          bill,
          [['文件发布时间', 'issueTime', time]],
          bill?.id && details('inventoryAndPriceControlDown', { ...bill, fileType: 'inventory' }),
        ),
      isOne(settings.publicControlPrice) &&
        one(
          '控制价文件',
          control,
          [['文件发布时间', 'issueTime', time]],
          control?.id && details('inventoryAndPriceControlDown', { ...control, fileType: 'tenderPriceControl' }),
        ),
      ownQuestionsBlock(asked, DOCUMENT, '我的澄清问题'),
      isOne(settings.onlinePublishSurveyNotice) &&
        one(
          '踏勘通知',
          survey,
          isSurveyOut
            ? [
                ['通知名称', 'surveyNoticeTitle'],
                ['发布时间', 'issueTime', time],
                needsAnswer && ['是否参加', () => (survey.responseStatus ? '已响应' : '未响应')],
              ]
            : [],
          isSurveyOut && h('small', '说明：线上响应是否参加现场踏勘仅供统计参考，对线下是否现场踏勘参加没有影响！'),
        ),
      settings.publishBidPremeetNotice === 1 &&
        one(
          '投标预备会通知',
          premeet,
          [
            ['通知名称', 'meetNoticeName'],
            ['发布时间', 'publishTime', time],
            needsAnswer && ['是否参加', () => ['', '未响应', '已响应'][premeet?.responseStatus ?? 0]],
          ],
          link('查看通知', 'premeetNoticeApply', premeet),
          premeet?.meetRecordFileId && link('查看会议记录', 'premeetRecordApply', premeet),
        ),
    ]
  },
)
