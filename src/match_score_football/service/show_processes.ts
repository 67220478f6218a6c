/*
 * Connects the shared event service with one list of matches: it asks for the events the list
 * needs and writes what arrives into the rows. Disposing of the result ends this connection but
 * leaves the service running for other lists.
 */
import { merge, Subscription } from 'rxjs'
import type { IDispose } from '#/framework/vq/dispose.ts'
import type { ObjectContainer } from '#/framework/vq/object_container.ts'
import type { FootballScheduleModel } from '#/match/model/football_match_model.ts'
import type { MatchRows } from '#/match_score/list/match_rows.ts'
import { FootballSimpleProcessService } from '#/match_score_football/service/service_keys.ts'
import type { FootballRow } from '#/match_score_football/view/score/football_match_row.tsx'

/** Shows the events of followed matches in the rows of a list. */
export function showProcesses(
  rows: MatchRows<FootballScheduleModel, FootballRow>,
  it: ObjectContainer,
): IDispose {
  const service = it.getRequired(FootballSimpleProcessService)
  const followedIds = rows.services.follow.allFollowedScheduleIdsController
  const { settingController } = rows.services.liveSetting

  // Can run as often as it likes, because the service skips matches it already has or is loading.
  const load = () => {
    const followed = new Set(followedIds.value)
    const wanted = rows.shown.value.filter(({ match }) => match.isHasAnimationLive && followed.has(match.id))
    void service.pickToLoadIn(wanted.map(({ match }) => match.id))
  }
  const subscriptions = new Subscription()
  // The setting is included because `pickToLoadIn` does nothing while it is off, so switching it
  // on must trigger a new load.
  subscriptions.add(merge(rows.shown, followedIds, settingController).subscribe(load))
  // `awaited` marks a match without known events, so it stays distinct from a match that is loaded
  // but has no events yet.
  subscriptions.add(
    service.processes.subscribe((processes) =>
      rows.setExtra((matchId) => processes.get(matchId) ?? 'awaited'),
    ),
  )
  return { dispose: () => subscriptions.unsubscribe() }
}
