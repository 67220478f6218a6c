import { LanguageType } from '#/core/type/language_type.ts'
import { BasketballMatchStatusHelper } from '#/match/helper/basketball_match_status_helper.ts'
import type {
  BasketballMatchChangeModel,
  BasketballMatchModel,
} from '#/match/model/basketball_match_model.ts'
import { mergeChange } from '#/match_score/live/merge_change.ts'
import { BasketballLiveChangeType } from '#/match_score_basketball/type/basketball_live_change_type.ts'

const fields = [
  'status',
  'remainTimeString',
  'homeScore',
  'awayScore',
  'explain',
  'stHomeScore',
  'stAwayScore',
  'ndHomeScore',
  'ndAwayScore',
  'rdHomeScore',
  'rdAwayScore',
  'thHomeScore',
  'thAwayScore',
  'otHomeScore',
  'otAwayScore',
  'letGoal',
  'overUnder',
] as const satisfies (keyof BasketballMatchChangeModel)[]

const { homeScore, awayScore, something } = BasketballLiveChangeType
const counts: { readonly [Field in (typeof fields)[number]]?: BasketballLiveChangeType } = {
  homeScore,
  awayScore,
}

export const BasketballMatchUpdateHelper = {
  update(
    match: BasketballMatchModel,
    change: BasketballMatchChangeModel,
    language: LanguageType | undefined,
  ): Set<BasketballLiveChangeType> {
    const told = {
      ...change,
      explain: language === LanguageType.english ? change.explainEn : change.explain,
      // The feed also sends a remaining time for matches that pause or are over.
      remainTimeString: BasketballMatchStatusHelper.isPlaying(change.status)
        ? change.remainTimeString
        : undefined,
    }
    return mergeChange<Omit<BasketballMatchChangeModel, 'id' | 'explainEn'>, BasketballLiveChangeType>(
      match,
      told,
      fields,
      (field, value) => (Number(value) >= 1 ? (counts[field] ?? something) : something),
    )
  },
}
