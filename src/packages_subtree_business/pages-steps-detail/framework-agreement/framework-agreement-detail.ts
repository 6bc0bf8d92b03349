import { afterTenderOptions } from '@/domain/award'
import { noticeStage } from '@/domain/purchaseMode'
import { getProcessControlInfo } from '@/domain/services/processControl'
import type { FormModel } from '@/forms/rules'
import { blocks, card, code, files, form, formFields, recordScreen, rows, tabs } from '@/records'
import { accepted, acceptedList } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { loadIndustries } from '@/records/business/projectBasic'
import { unitRowsWithMail, type PurchaseUnit } from '@/records/business/purchasers'
import { industryName, isOne } from '@/values'

interface FrameworkAgreement {
  bidderList?: Agreement[]
}

interface Agreement extends Signer {
  bidderName?: string
  agreementState?: number
  signFileId?: string
}

const state = code(afterTenderOptions.agreementState)

const SIGNER = ['agencySubjectName', 'contactPerson', 'contactPhone', 'contactEmail', 'agreementUseRange'] as const
type Signer = Partial<Record<(typeof SIGNER)[number], string>>

/** All suppliers sign with the same person. Only some of their agreements name that person. */
function signerOf(agreements: Agreement[]): FormModel | undefined {
  const first = agreements.find(({ contactPerson }) => contactPerson) ?? agreements[0]
  return first && Object.fromEntries(SIGNER.map((key) => [key, first[key]]))
}

export default recordScreen({
  context: (params) => ({ stage: noticeStage(params) }),
  record: async ({ bidSectionId }): Promise<FrameworkAgreement> =>
    bidSectionId
      ? accepted(purchaseExecuteApi.getFrameworkAgreementByBidSectionId<FrameworkAgreement>({ bidSectionId }))
      : {},
  more: {
    settings: async ({ bidSectionId }) => (await getProcessControlInfo(bidSectionId)) ?? null,
    sectionFields: formFields('CG-1105'),
    agreementFields: formFields('CG-1106'),
    scopeFields: formFields('CG-1107'),
    project: ({ purchaseProjectId }) => accepted(purchaseExecuteApi.getBasicInfoByProjectId({ purchaseProjectId })),
    units: ({ purchaseProjectId }) =>
      acceptedList(purchaseExecuteApi.getPurchaseUnitList<PurchaseUnit[]>({ purchaseProjectId })),
    projectFields: formFields('CG-1104'),
    industries: loadIndustries,
  },
  view(record, { settings, project, units, projectFields, sectionFields, agreementFields, scopeFields, industries }) {
    const bidderList = record.bidderList ?? []
    const agreements = { ...record, ...signerOf(bidderList) }
    // Where the platform refuses to tell, the signed files show.
    const isSignedOnline = !settings || isOne(settings.onlineSignProtocol)
    return [
      form('项目信息', projectFields, project, {
        filters: { industrySortFilter: (codes) => industryName(codes, industries) },
      }),
      units &&
        card(
          '采购单位信息',
          units.length > 1
            ? tabs(units.map((unit) => [unit.tendererName ?? '', () => rows('', unit, unitRowsWithMail)]))
            : rows('', units[0] ?? {}, unitRowsWithMail),
        ),
      form('标段/包信息', sectionFields, agreements),
      bidderList.map((agreement) =>
        card('框架协议信息', [
          blocks(
            '',
            [agreement],
            [
              ['选择', 'agreementState', state],
              ['供应商名称', 'bidderName'],
              ['入围情况', () => '入围'],
              ['协议状态', 'agreementState', state],
            ],
          ),
          form('', agreementFields, agreement),
          isSignedOnline && rows('', agreement, [['框架协议签章文件', 'signFileId', files]]),
        ]),
      ),
      form('协议范围', scopeFields, agreements),
      isSignedOnline &&
        rows('签章', record, [['框架协议', () => files(bidderList.flatMap(({ signFileId }) => signFileId || []))]]),
    ]
  },
})
