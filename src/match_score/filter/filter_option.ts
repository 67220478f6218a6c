import type { LeagueOption } from '#/match/helper/group_league_list.ts'
import type { LeagueModel } from '#/match/model/league_model.ts'

export const isHotLeague = (option: LeagueOption): boolean => 'isHot' in option && option.isHot === true

/** The selection after a tap on one of the options. */
export const toggled = <T>(selected: readonly T[], value: T): readonly T[] =>
  selected.includes(value) ? selected.filter((other) => other !== value) : [...selected, value]

interface ListTypes {
  readonly all: number
  readonly hot: number
  /** For each list type with only one league, the id of that league. */
  readonly leagueOfList: Readonly<Partial<Record<number, number>>>
}

/** The type of the smallest list that has all of these leagues. */
export function listTypeOfLeagues(
  ids: readonly number[],
  leagues: readonly LeagueModel[],
  { all, hot, leagueOfList }: ListTypes,
): number {
  const listTypes = Object.keys(leagueOfList).map(Number)
  const listOfOne = listTypes.find((type) => ids.length === 1 && leagueOfList[type] === ids[0])
  if (listOfOne !== undefined) return listOfOne
  return leagues.some(({ id, isHot }) => !isHot && ids.includes(id)) ? all : hot
}
