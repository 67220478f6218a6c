import { merge, Subscription } from 'rxjs'
import type { IDispose } from '#/framework/vq/dispose.ts'
import { Ioc } from '#/framework/vq/object_container.ts'
import { FootballMatchFollowService } from '#/match/follow/match_follow_services.ts'
import type { FootballScheduleModel } from '#/match/model/football_match_model.ts'
import type { MatchRows } from '#/match_score/list/match_rows.ts'
import {
  FootballSimpleProcessService,
  IFootballLiveSettingService,
} from '#/match_score_football/service/service_keys.ts'
import type { FootballRow } from '#/match_score_football/view/score/football_match_row.tsx'

/** Has the rows of a list tell what happens in the matches that the user follows. */
export function showProcesses(rows: MatchRows<FootballScheduleModel, FootballRow>): IDispose {
  const service = Ioc.getRequired(FootballSimpleProcessService)
  const followedIds = Ioc.getRequired(FootballMatchFollowService).allFollowedScheduleIdsController
  const { settingController } = Ioc.getRequired(IFootballLiveSettingService)

  const load = () => {
    const followed = new Set(followedIds.value)
    const wanted = rows.shown.value.filter(({ match }) => match.isHasAnimationLive && followed.has(match.id))
    void service.pickToLoadIn(wanted.map(({ match }) => match.id))
  }
  const subscriptions = new Subscription()
  subscriptions.add(merge(rows.shown, followedIds, settingController).subscribe(load))
  subscriptions.add(
    service.processes.subscribe((processes) => rows.setExtra((matchId) => processes.get(matchId))),
  )
  return { dispose: () => subscriptions.unsubscribe() }
}
