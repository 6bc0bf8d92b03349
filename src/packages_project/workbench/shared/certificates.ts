import { TRADE_CERTIFICATE_STATUS } from '@/domain/award'
import type { ProcessSettings } from '@/domain/services/processControl'
import { code, files, time } from '@/records'
import { sectionNames } from '@/records/business/sectionNames'
import { accepted, acceptedList, acceptedRecord } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import type { TransactionCertificate } from '@/server/api/purchaseExecuteReplies'
import { saasBusinessSettingApi } from '@/server/api/saasBusinessSettingApi'
import { isOne, once } from '@/values'
import { listBlock, recordBlock } from '../blocks'
import type { BiddingStep, ProjectStep } from '../facts'
import { details } from '../links'

/** The step at which the platform certifies a trade. */
export const AT_NOTICE = 1
export const AT_AWARD = 2
export const AT_CONTRACT = 4

const isMadeAt =
  (step: number) =>
  ({ haveTradeCertificate, tradeCertificateGenerateStep }: ProcessSettings) =>
    isOne(haveTradeCertificate) && Number(tradeCertificateGenerateStep) === step

const BY_PLATFORM = 2
async function areShown() {
  const config = await accepted(saasBusinessSettingApi.getCertificateConfig())
  return Number(config?.createType) === BY_PLATFORM
}

const APPROVED = 3

/** The certificate of a section. It shows after the record that it certifies was approved. */
export const certificate = (
  step: number,
  { base: { bidSectionId }, settings }: BiddingStep,
  certified: () => Promise<{ status?: number }>,
) =>
  recordBlock('交易证明书', {
    when: isMadeAt(step)(settings) && (async () => Number((await certified()).status) === APPROVED && areShown()),
    ask: () => acceptedRecord(purchaseExecuteApi.getTransactionCertificateInfo({ bidSectionId })),
    rows: [
      ['状态', 'status', code(TRADE_CERTIFICATE_STATUS)],
      ['发布时间', 'issueTime', time],
      ['交易证明书文件', 'certFileId', files],
    ],
  })

/** The certificates of all sections of a project, with their files. `isRecord`: with a link to their record instead. */
export function certificates(step: number, { base, settings }: ProjectStep, { isRecord = false } = {}) {
  const { purchaseProjectId: projectId } = base
  const list = once(() =>
    acceptedList(purchaseExecuteApi.getTransactionCertificateInfoByProject<TransactionCertificate[]>({ projectId })),
  )
  return listBlock('交易证明书', {
    when: settings.some(isMadeAt(step)) && once(areShown),
    ask: list,
    rows: [
      ...sectionNames,
      ['状态', 'status', code(TRADE_CERTIFICATE_STATUS)],
      ['发布时间', 'startTime', time],
      !isRecord && ['交易证明书文件', 'certFileId', files],
    ],
    links: (record) => isRecord && details('transactionCertificate', record),
  })
}
