import { pickBy } from 'es-toolkit'
import type { Component } from 'vue'
import { ZS_TYPE } from '@/domain/projects'
import { isHouShenProject, isYuShenProject, isZhaoCai, noticeStage, type PurchaseFacts } from '@/domain/purchaseMode'
import { fetchProjectTypeOptions } from '@/domain/services/dictionaries'
import { getBidBaseInfo } from '@/domain/services/project'
import { getListPublishingMedia } from '@/domain/services/purchaseRules'
import { getDefaultDealtData } from '@/domain/stepParams'
import {
  article,
  blocks,
  code,
  files,
  form,
  formFields,
  howSigned,
  recordScreen,
  rows,
  tabs,
  type DetailPageParams,
  type HtmlFileRecord,
} from '@/records'
import { accepted, acceptedList } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { industryName, isOne, isSameId } from '@/values'
import { noticeSection, sectionSettings, type NoticeSection } from '@/records/business/noticeSections'
import { loadIndustries, projectBasic, type ProjectBasics } from '@/records/business/projectBasic'
import { agency, purchaseUnits, type AgencyFacts, type PurchaseUnit } from '@/records/business/purchasers'
import { sectionNames } from '@/records/business/sectionNames'
import { fileRecords, jointFiles } from './fileRecord'
import { earlierNotices, getPreparation } from './publications'

interface TenderNoticeDetail extends ProjectBasics, AgencyFacts, HtmlFileRecord {
  id: string
  /** 1: only a form; 2: also a written text. */
  showType?: number
  remarksFileId?: string
  signatureFileId?: string[]
  purchasePatternCode?: number
  noticeDetails?: NoticeSection[]
}

interface NoticeHistoryEntry {
  id: string
  noticeName?: string
  noticeNature?: number
  releaseTime?: number
}

/** The form of a bid section: for online bidding and enquiries, with a pre-qualification, and without one. */
const sectionFormCode = (purchase: PurchaseFacts) => {
  if (!isZhaoCai(purchase)) return 'CG-0075'
  return isYuShenProject(purchase) ? 'CG-0073' : 'CG-0074'
}

/** The matter for signing the announcement. */
const matterCode = (purchase: PurchaseFacts) => {
  if (isYuShenProject(purchase)) return '1013'
  return isHouShenProject(purchase) ? '1063' : null
}

/** An announcement with its sections. `isJoint`: approved together with the file that it announces. */
export function noticeScreen({ isJoint = false } = {}): Component {
  /**
   * Whether earlier versions are listed: not on the screen of an earlier version, and not for a task that is only about
   * the announcement.
   */
  const hasHistory = ({ noticeId, taskId }: DetailPageParams<'noticeId'>) => !noticeId && (isJoint || !taskId)
  return recordScreen({
    async context(params) {
      const { bidSectionId } = params
      const section = !isJoint && bidSectionId && (await getBidBaseInfo({ bidSectionId }))
      const facts = section ? pickBy(getDefaultDealtData(section), Boolean) : {}
      return { ...facts, stage: noticeStage({ ...params, ...facts }) }
    },
    record: ({ noticeId, businessId, purchaseProjectId }: DetailPageParams<'noticeId'>) =>
      accepted(
        purchaseExecuteApi.getAnnouncementDetail<TenderNoticeDetail>({ id: noticeId || businessId, purchaseProjectId }),
      ),
    more: {
      noticeFields: formFields('CG-0072'),
      sectionFields: (params) => formFields(sectionFormCode(params))(params),
      settings: async (params, notice) => sectionSettings((await notice).noticeDetails ?? [], params),
      signature: (params) => howSigned(matterCode(params))(params),
      documents: (params) => (isJoint ? jointFiles(params) : Promise.resolve(null)),
      preparation: getPreparation,
      units: ({ purchaseProjectId }) =>
        acceptedList(purchaseExecuteApi.getPurchaseUnitList<PurchaseUnit[]>({ purchaseProjectId })),
      history: async (params) =>
        hasHistory(params)
          ? acceptedList(purchaseExecuteApi.listHistory<NoticeHistoryEntry[]>({ id: params.businessId }))
          : null,
      industries: loadIndustries,
      projectTypes: () => fetchProjectTypeOptions(),
      media: getListPublishingMedia,
    },
    view: (notice, more, params) => {
      const { noticeDetails, purchasePatternCode } = notice
      const sections = noticeDetails ?? []
      const filters = {
        industrySortFilter: (sort: unknown) => industryName(sort, more.industries),
        purchaseProjectTypeFilter: (id: unknown) => more.projectTypes?.find((type) => isSameId(type.id, id))?.name,
        qualificationMethodFilter: code(ZS_TYPE),
      }
      const isSigned = isOne(more.signature?.signatureStatus)

      return tabs([
        ['项目信息', () => projectBasic(notice, more.industries)],
        ['采购单位信息', () => [purchaseUnits(more.units), agency(notice)]],
        [
          '公告信息',
          () => [
            blocks('标段/包信息', sections, sectionNames),
            form('公告信息', more.noticeFields, notice, {
              filters,
              options: { noticeMediaOptions: more.media, pageType: 1 },
              slots: { remarksFileId: () => files(notice.remarksFileId) },
            }),
            (isSigned || isOne(more.preparation?.generatePdf)) &&
              rows(isSigned ? '签章' : 'PDF', notice, [['公告附件', 'signatureFileId', files]]),
            sections.map((section, index) =>
              noticeSection(section, more.sectionFields, more.settings?.[index], {
                filters,
                options: { purchasePatternCode, bidListLength: sections.length },
                purchase: params,
              }),
            ),
          ],
        ],
        isJoint && ['文件信息', () => fileRecords(more.documents)],
        hasHistory(params) && [
          '历史信息',
          () => earlierNotices('公告', more.history, ['noticeName', 'noticeNature'], tenderNotice),
        ],
        !isOne(notice.showType) && ['公告内容', () => article(notice)],
      ])
    },
  })
}

/** An announcement by itself, also an earlier version of one. */
export const tenderNotice = noticeScreen()
