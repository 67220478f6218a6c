import type { IStorage } from '#/framework/vq/storage.ts'
import { useSelected, useSubject } from '#/framework/vq/use_subject.ts'
import { basketballMatches } from '#/match/basketball_matches.ts'
import type { VsDataFilter } from '#/match_detail/analysis/vs_data_selection.ts'
import { KeptChoice } from '#/match_detail/kept_choice.ts'
import { useMatchPage } from '#/match_detail/match_page.ts'
import { matchStorageKey } from '#/match_detail/match_storage_key.ts'
import { MatchStateKind } from '#/match_detail/type/match_state_kind.ts'
import type { BasketballMatchDetailHeaderModel } from '#/match_detail_basketball/header/basketball_match_detail_header_model.ts'
import { isInHalves } from '#/match_detail_basketball/header/half_time_score.ts'

const { full, half, quarter1 } = MatchStateKind

export enum BasketballVSDataMatchType {
  /** Only matches in the league of this match. */
  sameMatch = 0,
  all = 1,
}

export enum BasketballVsDataCountType {
  last10 = 10,
  last20 = 20,
}

/** The user's choices of which played matches a section shows and what it counts. They hold for every match. */
export class BasketballVsDataFilters {
  readonly period: KeptChoice<MatchStateKind>
  readonly sameHomeAway: KeptChoice<boolean>
  readonly matchType: KeptChoice<BasketballVSDataMatchType>
  readonly count: KeptChoice<BasketballVsDataCountType>

  constructor(storage: IStorage, keys: Readonly<Record<keyof BasketballVsDataFilters, string>>) {
    const keep = <T>(key: string, initial: T, members?: object) =>
      new KeptChoice<T>(storage, matchStorageKey(basketballMatches, key), initial, members)
    this.period = keep<MatchStateKind>(keys.period, full, MatchStateKind)
    this.sameHomeAway = keep<boolean>(keys.sameHomeAway, false)
    this.matchType = keep<BasketballVSDataMatchType>(
      keys.matchType,
      BasketballVSDataMatchType.all,
      BasketballVSDataMatchType,
    )
    this.count = keep<BasketballVsDataCountType>(
      keys.count,
      BasketballVsDataCountType.last10,
      BasketballVsDataCountType,
    )
  }
}

/**
 * The part of the match that counts, with those that the user can choose. A match in halves has no first quarter. If the
 * user chose it for other matches, it stays chosen for them, and here the whole match counts.
 */
export function useOfferedPeriods({ period }: BasketballVsDataFilters): {
  readonly period: MatchStateKind
  readonly periods: readonly MatchStateKind[]
} {
  const { header } = useMatchPage<BasketballMatchDetailHeaderModel>()
  const hasHalves = useSelected(header, (match) => isInHalves(match?.quarterCount))
  const chosen = useSubject(period.chosen)
  const periods = hasHalves ? [full, half] : [full, half, quarter1]
  return { period: periods.includes(chosen) ? chosen : full, periods }
}

export function useVsDataFilter(filters: BasketballVsDataFilters): VsDataFilter {
  const { header } = useMatchPage<BasketballMatchDetailHeaderModel>()
  const leagueId = useSelected(header, (it) => it!.leagueId)
  return {
    period: useOfferedPeriods(filters).period,
    isSameHomeAway: useSubject(filters.sameHomeAway.chosen),
    leagueId:
      useSubject(filters.matchType.chosen) === BasketballVSDataMatchType.sameMatch ? leagueId : undefined,
    count: useSubject(filters.count.chosen),
  }
}
