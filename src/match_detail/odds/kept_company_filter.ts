import { tellUnlessKept } from '#/core/storage/tell_unless_kept.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { Choice } from '#/match_detail/kept_choice.ts'
import type { LetGoalOverUnderOddsModel } from '#/match_detail/odds/let_goal_over_under_odds_model.ts'
import { OddsCompanyFilterConfigModel } from '#/match_detail/odds/odds_company_filter_config_model.ts'

const { fromJson } = OddsCompanyFilterConfigModel

type Companies = readonly LetGoalOverUnderOddsModel[]

/**
 * The bookmakers that a list of odds shows, and their order. The choice is stored, so that it holds for every match and
 * after a restart.
 */
export class KeptCompanyFilter extends Choice<OddsCompanyFilterConfigModel> {
  constructor(storage: IStorage, key: string) {
    super(
      storage.get(key, fromJson) ?? fromJson({}),
      (config) => void tellUnlessKept(storage.put(key, config)),
    )
  }
}

/**
 * The ids of the bookmakers to show, in their order. Bookmakers that the user has neither chosen nor hidden come last.
 * Some of the ids may not exist in this match.
 */
export function visibleIds({ visible, hidden }: OddsCompanyFilterConfigModel, companies: Companies) {
  const known = new Set([...visible, ...hidden])
  return [...visible, ...companies.map(({ companyId }) => companyId).filter((id) => !known.has(id))]
}

export const arrangedBy =
  (config: OddsCompanyFilterConfigModel) =>
  (companies: Companies): Companies =>
    visibleIds(config, companies).flatMap((id) => companies.find(({ companyId }) => companyId === id) ?? [])
