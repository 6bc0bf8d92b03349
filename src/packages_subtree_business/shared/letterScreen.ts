import type { Component } from 'vue'
import { codes } from '@/domain/codes'
import {
  isCompete,
  isDirectEntrust,
  isPreQualification,
  isZhaoCai,
  noticeStage,
  type PurchaseFacts,
} from '@/domain/purchaseMode'
import { businessOptionSets } from '@/domain/optionSets'
import { supplierCategoryNames } from '@/domain/services/supplierCategories'
import { isOn } from '@/forms/reading'
import {
  article,
  blocks,
  code,
  exactCode,
  files,
  form,
  formFields,
  recordScreen,
  tabs,
  type DetailPageParams,
  type HtmlFileRecord,
} from '@/records'
import { accepted, acceptedList, listAnyway } from '@/server/accepted'
import { mervoCatagoryApi } from '@/server/api/mervoCatagoryApi'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { session } from '@/session'
import { isOne } from '@/values'
import { noticeSection, sectionSettings, type NoticeSection } from '@/records/business/noticeSections'
import { loadIndustries, projectBasic, type ProjectBasics } from '@/records/business/projectBasic'
import { agency, unitRows, type AgencyFacts, type PurchaseUnit } from '@/records/business/purchasers'
import { fileRecords, jointFiles } from './fileRecord'
import { earlierNotices } from './publications'

interface InvitationLetter extends ProjectBasics, AgencyFacts, HtmlFileRecord {
  /** 1: only a form; 2: also a written text. */
  releaseForm?: number
  purchasePatternCode?: number
  attachmentGroupId?: string
  remarksFileId?: string
  inviteLetterBids?: InvitationLetterSection[]
}

interface InvitationLetterSection extends NoticeSection {
  inviteLetterUnits?: InvitedSupplier[]
}

interface InvitedSupplier {
  inviteUnitName?: string
  inviteUnitCode?: string
  businessType?: number
  tagName?: string
  contactPerson?: string
  contactPhone?: string
  /** Codes with commas: categories of the company, and of the platform. */
  supplierSubjectCategory?: string
  supplierCategory?: string
  replyStatus?: number | string | null
  reason?: string
}

interface LetterHistoryEntry {
  id: string
  inviteLetterName?: string
  inviteNature?: number
  releaseTime?: number
}

type LetterParams = DetailPageParams<'noticeId' | 'isUseTag' | 'purchasePatternCode'>

const REPLIES = codes([0, '放弃'], [1, '同意'], [2, '放弃'])

const letterFormCode = (purchase: PurchaseFacts) => (isDirectEntrust(purchase) ? 'CG-0085' : 'CG-0081')
const sectionFormCode = (purchase: PurchaseFacts) => {
  if (isDirectEntrust(purchase)) return 'CG-0084'
  if (!isZhaoCai(purchase)) return 'CG-0083'
  return isPreQualification(purchase) ? 'CG-0086' : 'CG-0082'
}

/** The supplier categories of a company, as the chosen platform keeps them; with its own id, those of the platform. */
async function categories(companyId: string | null | undefined): Promise<object[]> {
  if (!companyId) return []
  const query = { company_id: companyId, platform_id: session.tenantId.get() }
  return listAnyway(mervoCatagoryApi.getCatagoryOption<object[]>(query))
}

/** An invitation letter with its sections and suppliers. `isJoint`: approved together with its file. */
export function letterScreen({ isJoint = false } = {}): Component {
  return recordScreen({
    context: (params) => ({ stage: noticeStage(params) }),
    record: ({ noticeId, businessId, purchaseProjectId }: LetterParams) =>
      accepted(
        purchaseExecuteApi.getInvitationLetter<InvitationLetter>({ id: noticeId || businessId, purchaseProjectId }),
      ),
    more: {
      letterFields: (params) => formFields(letterFormCode(params))(params),
      sectionFields: (params) => formFields(sectionFormCode(params))(params),
      settings: async (params, letter) => sectionSettings((await letter).inviteLetterBids ?? [], params),
      documents: (params) => (isJoint ? jointFiles(params) : Promise.resolve(null)),
      units: ({ purchaseProjectId }) =>
        acceptedList(purchaseExecuteApi.getPurchaseUnitList<PurchaseUnit[]>({ purchaseProjectId })),
      history: async ({ noticeId, businessId }: LetterParams) =>
        noticeId
          ? null
          : acceptedList(purchaseExecuteApi.inviteletterListHistory<LetterHistoryEntry[]>({ id: businessId })),
      industries: loadIndustries,
      ownCategories: () => categories(session.user.get()?.subjectInfo?.id),
      platformCategories: () => categories(session.tenantId.get()),
    },
    view: (letter, loaded, params: LetterParams) => {
      const sections = letter.inviteLetterBids ?? []
      const attachments = () => files(letter.attachmentGroupId || letter.remarksFileId)
      const suppliers = ({ inviteLetterUnits }: InvitationLetterSection) =>
        blocks(
          '邀请供应商',
          inviteLetterUnits ?? [],
          [
            ['主体名称', 'inviteUnitName'],
            ['主体代码', 'inviteUnitCode'],
            ['主体类型', 'businessType', exactCode(businessOptionSets.businessType)],
            isOn(params.isUseTag) && ['标签名称', 'tagName'],
            ['联系人', 'contactPerson'],
            ['联系电话', 'contactPhone'],
            [
              '品类名称(本企业)',
              'supplierSubjectCategory',
              (codes) => supplierCategoryNames(codes, loaded.ownCategories),
            ],
            ['品类名称(平台)', 'supplierCategory', (codes) => supplierCategoryNames(codes, loaded.platformCategories)],
            ['是否同意邀请', 'replyStatus', (reply) => (reply === null ? '未回复' : code(REPLIES)(reply))],
            ['回复原因', 'reason'],
          ],
          { empty: '暂无数据' },
        )

      return tabs([
        [
          '项目概况',
          () => [
            projectBasic(letter, loaded.industries),
            blocks('采购单位信息', loaded.units, unitRows, { empty: '暂无数据' }),
            agency(letter),
          ],
        ],
        [
          '邀请函信息',
          () => [
            form('邀请函信息', loaded.letterFields, letter, { slots: { attachmentGroupId: attachments } }),
            sections.map((section, index) =>
              noticeSection(section, loaded.sectionFields, loaded.settings?.[index], {
                options: {
                  purchasePatternCode: letter.purchasePatternCode || params.purchasePatternCode,
                  isShowReckonPrice: !isCompete(params) && loaded.settings?.[index]?.reckonPricestatus,
                },
                purchase: params,
                materials: '项目明细',
                below: () => suppliers(section),
              }),
            ),
          ],
        ],
        (isJoint || !isOne(letter.releaseForm)) && ['邀请函内容', () => article(letter)],
        !params.noticeId && [
          '历史邀请函',
          () => earlierNotices('邀请函', loaded.history, ['inviteLetterName', 'inviteNature'], inviteLetter),
        ],
        isJoint && ['文件信息', () => fileRecords(loaded.documents)],
      ])
    },
  })
}

/** A letter by itself, also an earlier version of one. */
export const inviteLetter = letterScreen()
