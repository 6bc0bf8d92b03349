import { blocks, files, recordScreen, rows, type ProjectFacts } from '@/records'
import { projectRows } from '@/records/business/sectionRows'
import { unitRows, type PurchaseUnit } from '@/records/business/purchasers'
import { sectionNames } from '@/records/business/sectionNames'
import { accepted, acceptedList } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'

interface Opening extends ProjectFacts {
  minSupNum?: number
  joinBidNum?: number
  continueReason?: string
  fileUrlId?: string
}

/** Opens the bids of a section although too few came in. */
export default recordScreen({
  record: ({ bidSectionId }) => accepted(purchaseExecuteApi.getByBidSectionId<Opening>({ bidSectionId })),
  more: {
    units: ({ purchaseProjectId }) =>
      acceptedList(purchaseExecuteApi.getPurchaseUnitList<PurchaseUnit[]>({ purchaseProjectId })),
    project: ({ purchaseProjectId }) => accepted(purchaseExecuteApi.getBasicInfoByProjectId({ purchaseProjectId })),
  },
  view: (opening, { units, project = {} }, _, canDecide) => [
    rows<ProjectFacts>('项目信息', project, projectRows),
    canDecide && blocks('采购单位信息', units, unitRows),
    blocks('标段/包信息', [opening], sectionNames),
    rows('标段信息', opening, sectionNames),
    rows('文件递交情况', opening, [
      ['最少供应商数量', 'minSupNum'],
      ['递交投标文件', 'joinBidNum'],
    ]),
    rows('申请原因', opening, [
      ['原因', 'continueReason'],
      ['附件', 'fileUrlId', files],
    ]),
  ],
})
