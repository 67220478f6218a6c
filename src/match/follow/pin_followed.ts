import type { Observable } from 'rxjs'
import type { FollowWish } from '#/match/follow/match_follow_service.ts'
import type { MatchStickService } from '#/match/service/match_stick_service.ts'

/** Whether a followed match is pinned too. The user sets it with the score lists, which register this. */
export type PinsFollowed = () => boolean

/**
 * Pins a match with the tap on its star, so that it doesn't move under the next one, and takes that back when the
 * service refuses. Goes on for as long as the service lives.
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
