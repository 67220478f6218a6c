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
  { services, noteBloc }: MatchRows<S>,
): MatchActions<S> {
  const { follow, stick, liveSetting } = services
  const isPinnedWithFollow = () => liveSetting.settingController.value.isIfFollowedStickMatch

  /** When the service refuses, it says why. */
  async function followMatch(id: number): Promise<void> {
    if ((await follow.followMatch(id)) && isPinnedWithFollow()) stick.stick(id)
  }

  return {
    onItemTap: ({ match }) => void router.navigate(sport.routes.matchDetail(match.id)),
    onArticlesTap: ({ match }) => void router.navigate(sport.routes.matchArticles(match.id)),
    async onSelectTap({ match: { id } }, isWanted) {
      if (isWanted) await followMatch(id)
      else if ((await follow.unfollowMatch(id)) && isPinnedWithFollow()) stick.unstick(id)
    },
    onNoteChanged: (note) => void noteBloc.changeNote(note),
    togglePin({ match: { id } }) {
      if (stick.stickedScheduleIdsController.value.includes(id)) stick.unstick(id)
      else stick.stick(id)
    },
    async followLeague({ league }, among) {
      const matches = among.filter((other) => other.league.id === league.id)
      await Promise.all(matches.map(({ match }) => followMatch(match.id)))
    },
  }
}
