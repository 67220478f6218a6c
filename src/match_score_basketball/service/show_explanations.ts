import type { IDispose } from '#/framework/vq/dispose.ts'
import type { BasketballScheduleModel } from '#/match/model/basketball_match_model.ts'
import { BasketballScheduleListType } from '#/match/type/basketball_schedule_list_type.ts'
import type { MatchRows } from '#/match_score/list/match_rows.ts'
import type { BasketballRow } from '#/match_score_basketball/view/score/basketball_match_row.tsx'

/** In the NBA list, all rows show the feed's explanation of their match. In the other lists, only expanded rows do. */
export function showExplanations(rows: MatchRows<BasketballScheduleModel, BasketballRow>): IDispose {
  const subscription = rows.services.live.scheduleListTypeController.subscribe((listType) =>
    rows.setExtra(() => listType === BasketballScheduleListType.nba),
  )
  return { dispose: () => subscription.unsubscribe() }
}
