import type { ProcessSettings } from '@/domain/services/processControl'
import { getTenderBidBaseInfo } from '@/domain/services/project'
import { isSameId } from '@/values'
import afterTender from '../workbench/cards/afterTender.supplier'
import bidFile from '../workbench/cards/bidFile.supplier'
import caliTender from '../workbench/cards/caliTender.supplier'
import evalTender from '../workbench/cards/evalTender.supplier'
import notice from '../workbench/cards/notice.supplier'
import openTender from '../workbench/cards/openTender.supplier'
import { collectedForSupplier } from '../workbench/cards/supplierCollect'
import tender from '../workbench/cards/tender.supplier'
import type { SupplierBase } from '../workbench/facts'
import { openSupplierDetail } from '../workbench/openSupplierDetail'
import { settingsOfSection } from '../workbench/shared/sections'
import { workbench } from '../workbench/workbench'

/** One bid section, for a supplier who takes part. */
export default workbench<SupplierBase, ProcessSettings>({
  title: '标段详情',
  cards: {
    notice,
    invitation: notice,
    document: bidFile,
    tender,
    opening: openTender,
    evaluation: evalTender,
    qualification: caliTender,
    award: caliTender,
    partOfAward: caliTender,
    afterAward: afterTender,
    collection: collectedForSupplier,
    plan: undefined,
  },
  settings: settingsOfSection,
  noSettings: {},
  info: ({ bidSectionId }, projectStage) => getTenderBidBaseInfo({ bidSectionId: bidSectionId!, projectStage }),
  hasPost: ({ changePostStage }) => changePostStage,
  first: (steps, { currentStepCode }) => steps.find(({ code }) => isSameId(code, currentStepCode)) ?? steps[0],
  open: openSupplierDetail,
})
