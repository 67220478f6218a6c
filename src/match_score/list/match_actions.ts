import { router } from '#/framework/vq_router2/router_delegate.ts'
import type { SportSchedule } from '#/match/sport_matches.ts'
import type { MatchRows } from '#/match_score/list/match_rows.ts'
import type { MatchRowActions } from '#/match_score/row/match_row.ts'
import type { SportList } from '#/match_score/sport_list.ts'

export interface MatchActions<S> extends Required<MatchRowActions<S>> {
  togglePin(schedule: S): void
  /** All matches of its league among these. */
  followLeague(schedule: S, among: readonly S[]): Promise<void>
}

/** What the taps on a match do in the live lists. */
export function createMatchActions<S extends SportSchedule>(
  sport: SportList<S>,
  rows: MatchRows<S>,
): MatchActions<S> {
  const { services, noteBloc } = rows
  const { follow, stick, liveSetting } = services
  const isPinnedWithFollow = () => liveSetting.settingController.value.isIfFollowedStickMatch

  const pin = (id: number, isPinned: boolean) => (isPinned ? stick.stick(id) : stick.unstick(id))

  /** The match moves with the tap, not under the next one, and back when the service refuses. That one says why. */
  async function setFollowed(id: number, isWanted: boolean): Promise<void> {
    const wasPinned = stick.stickedScheduleIdsController.value.includes(id)
    if (isPinnedWithFollow()) pin(id, isWanted)
    const isDone = await (isWanted ? follow.followMatch(id) : follow.unfollowMatch(id))
    if (!isDone && isPinnedWithFollow()) pin(id, wasPinned)
  }

  return {
    onItemTap: ({ match }) => void router.navigate(sport.routes.matchDetail(match.id)),
    onArticlesTap: ({ match }) => void router.navigate(sport.routes.matchArticles(match.id)),
    onSelectTap: ({ match }, isWanted) => setFollowed(match.id, isWanted),
    onNoteChanged: (note) => void noteBloc.changeNote(note),
    togglePin({ match: { id } }) {
      if (stick.stickedScheduleIdsController.value.includes(id)) stick.unstick(id)
      else stick.stick(id)
    },
    async followLeague({ league }, among) {
      const matches = among.filter((other) => other.league.id === league.id)
      await Promise.all(matches.map(({ match }) => setFollowed(match.id, true)))
    },
  }
}
