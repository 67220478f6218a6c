import type { FootballMatchChangeModel, FootballMatchModel } from '#/match/model/football_match_model.ts'
import { mergeChange } from '#/match_score/live/merge_change.ts'
import { FootballLiveChangeType } from '#/match_score_football/type/football_live_change_type.ts'

const fields = [
  'status',
  'matchTime',
  'actualStartTime',
  'homeScore',
  'awayScore',
  'homeHalfScore',
  'awayHalfScore',
  'homeRedCard',
  'awayRedCard',
  'homeYellowCard',
  'awayYellowCard',
  'explain',
  'homeCornerKick',
  'awayCornerKick',
  'explain2',
  'varExplain',
  'addedTime',
] as const satisfies (keyof FootballMatchChangeModel)[]

const { homeScore, awayScore, homeRedCard, awayRedCard, something } = FootballLiveChangeType
const counts: { readonly [Field in (typeof fields)[number]]?: FootballLiveChangeType } = {
  homeScore,
  awayScore,
  homeRedCard,
  awayRedCard,
}

export const FootballMatchUpdateHelper = {
  /**
   * Writes a change into its match and returns what is different now. A corrected number of goals or red cards counts
   * as a new one, so the user gets an alert. If it goes back to 0, there is no alert.
   */
  update: (match: FootballMatchModel, change: FootballMatchChangeModel): Set<FootballLiveChangeType> =>
    mergeChange<Omit<FootballMatchChangeModel, 'id'>, FootballLiveChangeType>(
      match,
      change,
      fields,
      (field, value) => (Number(value) >= 1 ? (counts[field] ?? something) : something),
    ),
}
