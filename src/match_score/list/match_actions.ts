/*
 * Turns taps on a match into navigation or into calls to the services for following, pinning and
 * notes. The handlers keep no state and await nothing: rows change when the services publish their
 * new values, which `MatchRows` listens to.
 */
import { router } from '#/framework/vq_router2/router_delegate.ts'
import type { SportSchedule } from '#/match/sport_matches.ts'
import type { MatchRows } from '#/match_score/list/match_rows.ts'
import type { MatchRowActions } from '#/match_score/row/match_row.ts'
import type { SportList } from '#/match_score/sport_list.ts'

export interface MatchActions<S> extends Required<MatchRowActions<S>> {
  togglePin(schedule: S): void
  /** Follows all matches of the same league in `among`. */
  followLeague(schedule: S, among: readonly S[]): void
}

/** The handlers for taps on a match in the live lists. */
export function createMatchActions<S extends SportSchedule>(
  sport: SportList<S>,
  rows: MatchRows<S>,
): MatchActions<S> {
  const { services, noteBloc } = rows
  const { follow, stick } = services

  return {
    onItemTap: ({ match }) => void router.navigate(sport.routes.matchDetail(match.id)),
    onArticlesTap: ({ match }) => void router.navigate(sport.routes.matchArticles(match.id)),
    onSelectTap: ({ match: { id } }, isWanted) =>
      void (isWanted ? follow.followMatch(id) : follow.unfollowMatch(id)),
    onNoteChanged: (note) => void noteBloc.changeNote(note),
    // Looks the pinned matches up at the moment of the tap, so one handler serves both directions.
    togglePin({ match: { id } }) {
      if (stick.stickedScheduleIdsController.value.includes(id)) stick.unstick(id)
      else stick.stick(id)
    },
    // Compares leagues by id. With matches 1 to 3 in league 36 and 4 in league 8, a call for 2
    // follows 1, 2 and 3.
    followLeague({ league }, among) {
      for (const other of among) if (other.league.id === league.id) void follow.followMatch(other.match.id)
    },
  }
}
