/*
 * Holds the choices that the analysis tables share with their controls. Three of them are tied to
 * storage under football keys, while the half-time choice of the league points has no storage and
 * starts as false in each new object.
 */
import type { IStorage } from '#/framework/vq/storage.ts'
import { footballMatches } from '#/match/football_matches.ts'
import { Choice, KeptChoice } from '#/match_detail/kept_choice.ts'
import { matchStorageKey } from '#/match_detail/match_storage_key.ts'

/** How many of the teams' last matches are compared. */
export enum DataCompareType {
  /**
   * The comparison table matches these numbers with `kind` in the messages, so they must not be
   * renumbered.
   */
  near5 = 0,
  near10 = 1,
  near15 = 2,
}

/** The user's choices of what the tables of the analysis count. */
export class FootballTableFilters {
  readonly leaguePointsIsHalf = new Choice(false)
  readonly leagueTrendIsHalf: KeptChoice<boolean>
  readonly dataCompareSameHomeAway: KeptChoice<boolean>
  readonly dataCompareLast: KeptChoice<DataCompareType>

  constructor(storage: IStorage) {
    const key = (name: string) => matchStorageKey(footballMatches, name)
    this.leagueTrendIsHalf = new KeptChoice(storage, key('footballLeagueTrendIsHalf'), false)
    this.dataCompareSameHomeAway = new KeptChoice(storage, key('footballDataCompareSameHomeAway'), false)
    this.dataCompareLast = new KeptChoice<DataCompareType>(
      storage,
      key('footballDataCompareLast'),
      DataCompareType.near5,
      DataCompareType,
    )
  }
}
