import type { IStorage } from '#/framework/vq/storage.ts'
import { useSelected, useSubject } from '#/framework/vq/use_subject.ts'
import { basketballMatches } from '#/match/basketball_matches.ts'
import type { VsDataFilter } from '#/match_detail/analysis/vs_data_selection.ts'
import { KeptChoice } from '#/match_detail/kept_choice.ts'
import { useMatchPage } from '#/match_detail/match_page.ts'
import { matchStorageKey } from '#/match_detail/match_storage_key.ts'
import { MatchStateKind } from '#/match_detail/type/match_state_kind.ts'
import type { BasketballMatchDetailHeaderModel } from '#/match_detail_basketball/header/basketball_match_detail_header_model.ts'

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
    this.period = keep<MatchStateKind>(keys.period, MatchStateKind.full, MatchStateKind)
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

export function useVsDataFilter(filters: BasketballVsDataFilters): VsDataFilter {
  const { header } = useMatchPage<BasketballMatchDetailHeaderModel>()
  const leagueId = useSelected(header, (it) => it!.leagueId)
  return {
    period: useSubject(filters.period.chosen),
    isSameHomeAway: useSubject(filters.sameHomeAway.chosen),
    leagueId:
      useSubject(filters.matchType.chosen) === BasketballVSDataMatchType.sameMatch ? leagueId : undefined,
    count: useSubject(filters.count.chosen),
  }
}
