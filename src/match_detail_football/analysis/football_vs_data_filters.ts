import type { IStorage } from '#/framework/vq/storage.ts'
import { useSelected, useSubject } from '#/framework/vq/use_subject.ts'
import { footballMatches } from '#/match/football_matches.ts'
import type { VsDataFilter } from '#/match_detail/analysis/vs_data_selection.ts'
import { KeptChoice } from '#/match_detail/kept_choice.ts'
import { useMatchPage } from '#/match_detail/match_page.ts'
import { matchStorageKey } from '#/match_detail/match_storage_key.ts'
import { MatchStateKind } from '#/match_detail/type/match_state_kind.ts'
import { VsDataCountType, VsDataOddsCompanyType, VsDataOddsType } from '#/match_detail/type/vs_data_types.ts'
import type { MatchBaseModel } from '#/match_detail_football/header/match_base_model.ts'

/** The user's choices of which played matches a section shows and what it counts. They hold for every match. */
export class FootballVsDataFilters {
  readonly isHalf: KeptChoice<boolean>
  readonly sameHomeAway: KeptChoice<boolean>
  readonly sameLeague: KeptChoice<boolean>
  readonly count: KeptChoice<VsDataCountType>
  /**
   * The bookmaker with whose lines the results are compared. `oddsType` tells whether these are the opening lines or
   * the last ones.
   */
  readonly company: KeptChoice<VsDataOddsCompanyType>
  readonly oddsType: KeptChoice<VsDataOddsType>

  /** One section has already stored its `oddsType` under another key, so the key can be given. */
  constructor(storage: IStorage, section: string, oddsTypeKey = `${section}OddsType`) {
    const keep = <T>(key: string, initial: T, members?: object) =>
      new KeptChoice<T>(storage, matchStorageKey(footballMatches, key), initial, members)
    this.isHalf = keep<boolean>(`${section}IsHalf`, false)
    this.sameHomeAway = keep<boolean>(`${section}SameHomeAway`, false)
    this.sameLeague = keep<boolean>(`${section}SameLeague`, false)
    this.count = keep<VsDataCountType>(`${section}OddsCountType`, VsDataCountType.ten, VsDataCountType)
    this.company = keep<VsDataOddsCompanyType>(
      `${section}OddsCompanyType`,
      VsDataOddsCompanyType.crown,
      VsDataOddsCompanyType,
    )
    this.oddsType = keep<VsDataOddsType>(oddsTypeKey, VsDataOddsType.first, VsDataOddsType)
  }
}

export function useVsDataFilter(filters: FootballVsDataFilters): VsDataFilter {
  const { header } = useMatchPage<MatchBaseModel>()
  const leagueId = useSelected(header, (it) => it!.leagueId)
  return {
    period: useSubject(filters.isHalf.chosen) ? MatchStateKind.half : MatchStateKind.full,
    isSameHomeAway: useSubject(filters.sameHomeAway.chosen),
    leagueId: useSubject(filters.sameLeague.chosen) ? leagueId : undefined,
    count: useSubject(filters.count.chosen),
  }
}
