/** The leagues or countries that the user has narrowed a list to: one of the two. */
export interface MixtureFilterResultModel {
  /** The list that has them all: not always the one that was narrowed. */
  readonly scheduleListType: number
  readonly leagueIds?: readonly number[]
  readonly countryIds?: readonly number[]
}
