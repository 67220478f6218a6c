import type { Observable } from 'rxjs'
import type { FollowWish } from '#/match/follow/match_follow_service.ts'
import type { MatchStickService } from '#/match/service/match_stick_service.ts'

/** Returns whether a followed match should be pinned too. The user chooses this in the settings of the score lists. */
export type PinsFollowed = () => boolean

/**
 * Pins a match as soon as the user taps its star, without waiting for the server. Otherwise the row would move later,
 * under the user's next tap. If the follow fails, the match is unpinned again. An unfollow works the other way round.
 */
export function pinFollowed(
  wishes: Observable<FollowWish>,
  stick: MatchStickService,
  pinsFollowed: PinsFollowed,
): void {
  const pin = (id: number, isPinned: boolean) => (isPinned ? stick.stick(id) : stick.unstick(id))
  wishes.subscribe(async ({ id, isFollowed, outcome }) => {
    const isPinned = stick.stickedScheduleIdsController.value.includes(id)
    if (isPinned === isFollowed || !pinsFollowed()) return
    pin(id, isFollowed)
    if (!(await outcome)) pin(id, isPinned)
  })
}
