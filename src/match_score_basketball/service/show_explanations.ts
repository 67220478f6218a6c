import { merge } from 'rxjs'
import type { IDispose } from '#/framework/vq/dispose.ts'
import type { BasketballScheduleModel } from '#/match/model/basketball_match_model.ts'
import { BasketballScheduleListType } from '#/match/type/basketball_schedule_list_type.ts'
import type { MatchRows } from '#/match_score/list/match_rows.ts'
import type { BasketballRow } from '#/match_score_basketball/view/score/basketball_match_row.tsx'

/**
 * Decides which rows show the feed's explanation of their match: all rows of the NBA list, and followed matches in the
 * other lists.
 */
export function showExplanations(rows: MatchRows<BasketballScheduleModel, BasketballRow>): IDispose {
  const { scheduleListTypeController } = rows.services.live
  const { allFollowedScheduleIdsController } = rows.services.follow
  const subscription = merge(scheduleListTypeController, allFollowedScheduleIdsController).subscribe(() => {
    const isNba = scheduleListTypeController.value === BasketballScheduleListType.nba
    const followed = new Set(allFollowedScheduleIdsController.value)
    rows.setExtra((matchId) => isNba || followed.has(matchId))
  })
  return { dispose: () => subscription.unsubscribe() }
}
