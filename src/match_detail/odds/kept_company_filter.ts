import { tellUnlessKept } from '#/core/storage/tell_unless_kept.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { Choice } from '#/match_detail/kept_choice.ts'
import type { LetGoalOverUnderOddsModel } from '#/match_detail/odds/let_goal_over_under_odds_model.ts'
import { OddsCompanyFilterConfigModel } from '#/match_detail/odds/odds_company_filter_config_model.ts'

type Companies = readonly LetGoalOverUnderOddsModel[]

/** Which bookmakers a list of odds shows, and in which order: the same on every match, and after a restart. */
export class KeptCompanyFilter extends Choice<OddsCompanyFilterConfigModel> {
  constructor(storage: IStorage, key: string) {
    super(readStored(storage, key), (config) => void tellUnlessKept(storage.put(key, config)))
  }
}

/** A damaged value must not keep the odds from being shown. */
function readStored(storage: IStorage, key: string): OddsCompanyFilterConfigModel {
  const { fromJson } = OddsCompanyFilterConfigModel
  try {
    return storage.get(key, fromJson) ?? fromJson({})
  } catch {
    return fromJson({})
  }
}

/** With those that this match lacks. Whoever was never chosen or hidden stands at the end. */
export function visibleIds({ visible, hidden }: OddsCompanyFilterConfigModel, companies: Companies) {
  const known = new Set([...visible, ...hidden])
  return [...visible, ...companies.map(({ companyId }) => companyId).filter((id) => !known.has(id))]
}

export const arrangedBy =
  (config: OddsCompanyFilterConfigModel) =>
  (companies: Companies): Companies =>
    visibleIds(config, companies).flatMap((id) => companies.find(({ companyId }) => companyId === id) ?? [])
