import { Star } from 'lucide-react'
import { useTexts } from '#/core/intl/texts.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import {
  BasketballMatchFollowService,
  FootballMatchFollowService,
} from '#/match/follow/match_follow_services.ts'
import { hasScore } from '#/match/helper/score_helper.ts'
import { matchTexts } from '#/match/intl/match_texts.ts'
import { useSingleTap } from '#/ui/view_kit/button/use_single_tap.ts'
import styles from './follow_match_star.module.css'

interface Props {
  match: { readonly sportsType: SportsType; readonly scheduleId: number; readonly matchState?: number }
}

/**
 * The star that follows or unfollows a match. It can stand on a button that opens the match. A match that is over can
 * only be unfollowed.
 */
export function FollowMatchStar({ match: { sportsType, scheduleId, matchState } }: Props) {
  const texts = useTexts(matchTexts)
  const football = useService(FootballMatchFollowService)
  const basketball = useService(BasketballMatchFollowService)
  const follow = sportsType === SportsType.football ? football : basketball
  const isFollowed = useSubject(follow.wantedScheduleIdsController).includes(scheduleId)
  const isSingleTap = useSingleTap()
  const isComing = matchState === 0 || (matchState! > 0 && hasScore(sportsType, matchState!))
  if (!isComing && !isFollowed) return null
  return (
    <button
      type="button"
      className={styles.star}
      aria-label={texts.followMatch}
      aria-pressed={isFollowed}
      onClick={(event) => {
        if (!isSingleTap(event)) return
        void (isFollowed ? follow.unfollowMatch(scheduleId) : follow.followMatch(scheduleId))
      }}
    >
      <Star size={16} />
    </button>
  )
}
