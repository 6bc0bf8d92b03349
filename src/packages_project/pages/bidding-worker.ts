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
    1: notice, // 公告
    2: invitation, // 邀请函
    3: bidFile, // 文件
    4: tender, // 投标
    5: openTender, // 开标
    6: evalTender, // 评标
    7: qualificationOfSection, // 预审结果
    8: caliTender, // 定标
    9: afterTender, // 标后
    10: collectedForSection, // 征集结果
    11: planOfSection, // 招标计划
  },
  settings: settingsOfSection,
  // With null, the bidders stay hidden until the settings have loaded.
  noSettings: { showPotentialBidder: null },
  info: ({ bidSectionId }, projectStage) => getBidBaseInfo({ bidSectionId: bidSectionId!, projectStage }),
  hasPost: ({ sendQualificationNotice }) => sendQualificationNotice,
  first: (steps, { currentStepCode }) =>
    steps.findLast(({ status }) => status === ENDED) ?? steps.find(({ code }) => code === currentStepCode) ?? steps[0],
  open: openDetail,
})
