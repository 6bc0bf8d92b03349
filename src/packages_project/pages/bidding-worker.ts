import type { ProcessSettings } from '@/domain/services/processControl'
import { getBidBaseInfo } from '@/domain/services/project'
import { isSameId } from '@/values'
import afterTender from '../workbench/cards/afterTender.bidding'
import bidFile from '../workbench/cards/bidFile.bidding'
import caliTender from '../workbench/cards/caliTender.bidding'
import evalTender from '../workbench/cards/evalTender.bidding'
import invitation from '../workbench/cards/invitation.bidding'
import notice from '../workbench/cards/notice.bidding'
import openTender from '../workbench/cards/openTender.bidding'
import { planOfSection } from '../workbench/cards/plan'
import { qualificationOfSection } from '../workbench/cards/qualification'
import { collectedForSection } from '../workbench/cards/supplierCollect'
import tender from '../workbench/cards/tender.bidding'
import { hasEnded, type BiddingBase } from '../workbench/facts'
import { openDetail } from '../workbench/openDetail'
import { settingsOfSection } from '../workbench/shared/sections'
import { workbench } from '../workbench/workbench'

/** One bid section, for whoever purchases. */
export default workbench<BiddingBase, ProcessSettings>({
  title: '标段详情',
  cards: {
    notice,
    invitation,
    document: bidFile,
    tender,
    opening: openTender,
    evaluation: evalTender,
    qualification: qualificationOfSection,
    award: caliTender,
    partOfAward: undefined,
    afterAward: afterTender,
    collection: collectedForSection,
    plan: planOfSection,
  },
  settings: settingsOfSection,
  // With null, the bidders stay hidden until the settings have loaded.
  noSettings: { showPotentialBidder: null },
  info: ({ bidSectionId }, projectStage) => getBidBaseInfo({ bidSectionId: bidSectionId!, projectStage }),
  hasPost: ({ sendQualificationNotice }) => sendQualificationNotice,
  first: (steps, { currentStepCode }) =>
    steps.findLast(hasEnded) ?? steps.find(({ code }) => isSameId(code, currentStepCode)) ?? steps[0],
  open: openDetail,
})
