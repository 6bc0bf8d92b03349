import { TRADE_CERTIFICATE_STATUS } from '@/domain/award'
import { code, files, time } from '@/records'
import { ifAccepted, listIfAccepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { saasBusinessSettingApi } from '@/server/api/saasBusinessSettingApi'
import { each, one, section, type OfSection } from '../blocks'
import { any, isOne, type BiddingStep, type ProjectStep, type Settings } from '../facts'
import { details } from '../links'
import { recordOf } from '../replies'

/** The step at which the platform certifies a trade. */
export const [AT_NOTICE, AT_AWARD, , AT_CONTRACT] = [1, 2, 3, 4]

export interface Certificate extends OfSection {
  id?: string
  status?: number
  startTime?: number
  issueTime?: number
  certFileId?: string
}

const isMadeAt = (settings: Settings | Settings[], step: number) =>
  any(
    settings,
    ({ haveTradeCertificate, tradeCertificateGenerateStep }) =>
      isOne(haveTradeCertificate) && Number(tradeCertificateGenerateStep) === step,
  )

const BY_PLATFORM = 2
async function areShown() {
  const config = await ifAccepted(saasBusinessSettingApi.getCertificateConfig<{ createType?: number }>())
  return Number(config?.createType) === BY_PLATFORM
}

/** Those of a project's sections. None are shown where the step makes none. */
export const certificatesAt =
  (step: number) =>
  async ({ base: { purchaseProjectId: projectId }, settings }: ProjectStep) => {
    if (!isMadeAt(await settings, step) || !(await areShown())) return undefined
    return listIfAccepted(purchaseExecuteApi.getTransactionCertificateInfoByProject<Certificate[]>({ projectId }))
  }

const APPROVED = 3

/** That of a section, once the record that it certifies has been approved. */
export const certificateAt =
  (step: number, certified: (given: BiddingStep) => Promise<{ status?: number } | undefined>) =>
  async (given: BiddingStep) => {
    if (!isMadeAt(await given.settings, step)) return undefined
    if (Number((await certified(given))?.status) !== APPROVED || !(await areShown())) return undefined
    const { bidSectionId } = given.base
    return recordOf(purchaseExecuteApi.getTransactionCertificateInfo<Certificate>({ bidSectionId }))
  }

export const certificate = (record?: Certificate) =>
  record &&
  one('交易证明书', record, [
    ['状态', 'status', code(TRADE_CERTIFICATE_STATUS)],
    ['发布时间', 'issueTime', time],
    ['交易证明书文件', 'certFileId', files],
  ])

/** Those of a project: to open each as a record, or with its files. */
export const certificateList = (list: Certificate[] | undefined, { isRecord = false } = {}) =>
  list &&
  each(
    '交易证明书',
    list,
    [
      ...section,
      ['状态', 'status', code(TRADE_CERTIFICATE_STATUS)],
      ['发布时间', 'startTime', time],
      !isRecord && ['交易证明书文件', 'certFileId', files],
    ],
    (record) => isRecord && details('transactionCertificate', record),
  )
