import { h } from 'vue'
import { codes } from '@/domain/codes'
import { docType } from '@/domain/documents'
import { isYuShenStage } from '@/domain/purchaseMode'
import { clock } from '@/kit'
import { time, yesNo } from '@/records'
import { acceptedRecord, recordAnyway } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { isOne, once, optionName } from '@/values'
import { price, recordBlock } from '../blocks'
import type { SupplierStep } from '../facts'
import { details, stepLink } from '../links'
import { DOCUMENT } from '../shared/documents'
import { ownQuestions } from '../shared/questions'
import { surveyFor, type AnsweredSurvey } from '../shared/survey'

const RESPONSES = codes([1, '未响应'], [2, '已响应'])
const PAID = 3
const PUBLISHED = 3

/** The procurement document, for a supplier who buys or downloads it. */
export default function bidFile({ base, settings }: SupplierStep) {
  const { bidSectionId } = base
  const needsAnswer = isOne(settings.needOnlineResponse)
  const inventories = once(() => recordAnyway(purchaseExecuteApi.getInventoryDocByBidSectionId({ bidSectionId })))
  return [
    recordBlock(isYuShenStage(base) ? '预审文件' : '招标文件', {
      ask: () =>
        recordAnyway(purchaseExecuteApi.queryTenderDocInfoByBidSectionId({ bidSectionId, docType: docType(base) })),
      rows: ({ sellDoc }) => [
        ['获取截止时间', 'docGetEndTime', time],
        ['项目类型', 'purchaseProjectTypeName'],
        ['文件是否收费', 'sellDoc', yesNo],
        isOne(sellDoc) && ['文件售价', ({ docPrice }) => (docPrice ? price(docPrice) : '')],
      ],
      links(document) {
        const { docGetStartTime = 0, sellDoc, payStatus } = document
        const canDownload = clock.now() >= docGetStartTime && (!isOne(sellDoc) || Number(payStatus) === PAID)
        return canDownload && stepLink('查看下载文件', 'fileDown', document)
      },
    }),
    recordBlock('工程量清单', {
      when: isOne(settings.haveBillOfQuantities),
      ask: async () => (await inventories()).inventoryDocVO ?? {},
      rows: [['文件发布时间', 'issueTime', time]],
      links: (bill) => !!bill.id && details('inventoryAndPriceControlDown', { ...bill, fileType: 'inventory' }),
    }),
    recordBlock('控制价文件', {
      when: isOne(settings.publicControlPrice),
      ask: async () => (await inventories()).tenderPriceControlVO ?? {},
      rows: [['文件发布时间', 'issueTime', time]],
      links: (control) =>
        !!control.id && details('inventoryAndPriceControlDown', { ...control, fileType: 'tenderPriceControl' }),
    }),
    ownQuestions(base, DOCUMENT, '我的澄清问题'),
    recordBlock('踏勘通知', {
      when: isOne(settings.onlinePublishSurveyNotice),
      ask: async () => {
        const survey: Partial<AnsweredSurvey> = (await surveyFor(bidSectionId)) ?? {}
        return Number(survey.status) === PUBLISHED && Number(survey.issueTime) < clock.now() ? survey : {}
      },
      rows: [
        ['通知名称', 'surveyNoticeTitle'],
        ['发布时间', 'issueTime', time],
        needsAnswer && ['是否参加', ({ responseStatus }) => (Number(responseStatus) ? '已响应' : '未响应')],
      ],
      links: ({ id }) =>
        !!id && h('small', '说明：线上响应是否参加现场踏勘仅供统计参考，对线下是否现场踏勘参加没有影响！'),
    }),
    recordBlock('投标预备会通知', {
      when: isOne(settings.publishBidPremeetNotice),
      ask: () => acceptedRecord(purchaseExecuteApi.getPremeetByBidSectionId({ bidSectionId })),
      rows: [
        ['通知名称', 'meetNoticeName'],
        ['发布时间', 'publishTime', time],
        needsAnswer && ['是否参加', 'responseStatus', (status) => optionName(status, RESPONSES)],
      ],
      links: (premeet) => [
        stepLink('查看通知', 'premeetNoticeApply', premeet),
        premeet.meetRecordFileId && stepLink('查看会议记录', 'premeetRecordApply', premeet),
      ],
    }),
  ]
}
