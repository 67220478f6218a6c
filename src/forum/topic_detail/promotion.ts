import type { ForumConfigModel } from '#/forum/model/forum_config_model.ts'
import type { TopicDetailModel } from '#/forum/model/topic_detail_model.ts'
import { PromoteStatusType } from '#/forum/type/promote_status_type.ts'
import { TopicReviewStatusType } from '#/forum/type/topic_review_status_type.ts'

const hourMs = 3_600_000
const dayMs = 24 * hourMs
/** The number of hours that Beijing is ahead of UTC. */
const beijingHours = 8

/** Whether no promotion can be bought now. This is so for some hours each day, from a certain hour in Beijing on. */
export function isPromotionClosed(config: ForumConfigModel | undefined, now: Date): boolean {
  if (!config) return false
  const sinceClosing = (now.getTime() + (beijingHours - config.closeThemeAdBegin) * hourMs) % dayMs
  return sinceClosing <= config.closeThemeAdHours * hourMs
}

const { waitingForReview, pass, inQueue } = PromoteStatusType
const underWay: readonly PromoteStatusType[] = [waitingForReview, pass, inQueue]

/** Whether the user may promote the topic. */
export const canBePromoted = ({
  yuanbao,
  isMyTheme,
  isEnd,
  reviewStatus,
  promoteStatus,
}: TopicDetailModel): boolean =>
  yuanbao > 0 &&
  isMyTheme &&
  !isEnd &&
  reviewStatus === TopicReviewStatusType.pass &&
  promoteStatus !== undefined &&
  !underWay.includes(promoteStatus)
