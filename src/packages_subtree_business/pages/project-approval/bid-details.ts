import { isCompete, isDirectEntrust, isHouShenProject, isYuShenProject } from '@/domain/purchaseMode'
import { inside, nothing, recordScreen, type DetailPageParams } from '@/records'
import { isOne } from '@/values'
import afterBids from './bid-information-detail'
import compete from './compete-bid-detail'
import early from './pre-bid-detail'
import afterApproval from './pre-post-bid'

/**
 * Whether suppliers are examined after the bids, or not at all, as in direct awards. Some platforms leave the field
 * empty then.
 */
const isAfterBids = (section: DetailPageParams) =>
  !isCompete(section) && (isHouShenProject(section) || (isDirectEntrust(section) && !isYuShenProject(section)))
const isEarly = ({ projectStage }: DetailPageParams) => isOne(projectStage)

function titleOf(section: DetailPageParams): string {
  if (isYuShenProject(section)) return isEarly(section) ? '项目立项标段/包详情-预审' : '标段/包详情-预审'
  if (isCompete(section)) return '标段/包详情-竞价'
  return isAfterBids(section) ? '标段/包详情-后审' : ''
}

/** Shows a bid section with the screen for its kind. */
export default recordScreen({
  approval: 'none',
  title: titleOf,
  view: (_, __, section) => [
    isAfterBids(section) && inside(afterBids, section),
    isCompete(section) && inside(compete, section),
    !isCompete(section) && isYuShenProject(section) && isEarly(section) && inside(early, section),
    isYuShenProject(section) && !isEarly(section) && inside(afterApproval, section),
    !titleOf(section) && nothing(),
  ],
})
