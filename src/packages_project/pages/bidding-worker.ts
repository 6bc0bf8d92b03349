import type { ProcessSettings } from '@/domain/services/processControl'
import { getBidBaseInfo } from '@/domain/services/project'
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
import { ENDED, type BiddingBase } from '../workbench/facts'
import { openDetail } from '../workbench/openDetail'
import { settingsOfSection } from '../workbench/shared/sections'
import { workbench } from '../workbench/workbench'

/** One bid section, for whoever purchases. */
export default workbench<BiddingBase, ProcessSettings>({
  title: '标段详情',
  cards: {
    1: notice,
    2: invitation,
    3: bidFile,
    4: tender,
    5: openTender,
    6: evalTender,
    7: qualificationOfSection,
    8: caliTender,
    9: afterTender,
    10: collectedForSection,
    11: planOfSection,
  },
  settings: settingsOfSection,
  // Who may bid stays untold until it is known that it may be told.
  noSettings: { showPotentialBidder: null },
  info: ({ bidSectionId }, projectStage) => getBidBaseInfo({ bidSectionId: bidSectionId!, projectStage }),
  hasPost: ({ sendQualificationNotice }) => sendQualificationNotice,
  first: (steps, { currentStepCode }) =>
    steps.findLast(({ status }) => status === ENDED) ?? steps.find(({ code }) => code === currentStepCode) ?? steps[0],
  open: openDetail,
})
