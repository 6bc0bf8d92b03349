import { codes } from '@/domain/codes'
import { blocks, exactCode, files, recordScreen, time, type DetailPageParams } from '@/records'
import { accepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { workingIdentity } from '@/session'
import { EMPTY, getSolicitation, solicitationCard } from '../../shared/solicitation'

interface Trial {
  bidderName?: string
  status?: number
  trailStartTime?: number
  trailEndTime?: number
  trialStatus?: number
  trialDetail?: string
  fileId?: string
}

const OUTCOMES = codes([1, '合格'], [0, '不合格'])

/** Suppliers see all of their trials. Everybody else sees those that were handed in. */
const isHandedIn = ({ status }: Trial) => workingIdentity() === 'supplierSystem' || status === 1 || status === 3

export default recordScreen({
  record: ({ bidSectionId }: DetailPageParams) =>
    accepted(
      purchaseExecuteApi.fetchSupplierSolicitationTrailInfo<{ detailVOList?: Trial[] | null }>({ bidSectionId }),
    ),
  more: { solicitation: getSolicitation },
  view: (trials, { solicitation }) => [
    solicitationCard(solicitation),
    blocks(
      '试用情况',
      (trials.detailVOList ?? []).filter(isHandedIn),
      [
        ['供应商名称', 'bidderName'],
        ['试用开始时间', 'trailStartTime', time],
        ['试用结束时间', 'trailEndTime', time],
        ['试用情况', 'trialStatus', exactCode(OUTCOMES)],
        ['试用详情', 'trialDetail'],
        ['附件', 'fileId', files],
      ],
      EMPTY,
    ),
  ],
})
