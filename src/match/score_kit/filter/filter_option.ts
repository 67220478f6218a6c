import { WordHelper } from '#/core/text/word_helper.ts'
import type { LanguageType } from '#/core/type/language_type.ts'
import type { FootballCountryModel, LeagueModel } from '#/match/model/league_model.ts'
import type { OptionSection } from '#/ui/view_kit/list/option_list_widget.tsx'

/** What a list can be narrowed to. */
export type FilterOption = LeagueModel | FootballCountryModel

export const nameOf = (option: FilterOption): string =>
  'shortName' in option ? option.shortName : option.name
export const isHotLeague = (option: FilterOption): boolean => 'isHot' in option && option.isHot === true

/** The selection after a tap on one of the options. */
export const toggled = <T>(selected: readonly T[], value: T): readonly T[] =>
  selected.includes(value) ? selected.filter((other) => other !== value) : [...selected, value]

/** By the initials of their names, which `WordHelper` must be prepared for. */
export function groupLeagueList(
  options: readonly FilterOption[],
  language: LanguageType,
): OptionSection<FilterOption>[] {
  const groups = new Map<string, FilterOption[]>()
  for (const option of options) {
    const letter = WordHelper.getFirstLetter(nameOf(option), language)
    groups.set(letter, [...(groups.get(letter) ?? []), option])
  }
  return [...groups]
    .sort(([a], [b]) => (a < b ? -1 : 1))
    .map(([letter, items]) => ({ title: letter, indexTitle: letter, items }))
}

interface ListTypes {
  readonly all: number
  readonly hot: number
  /** Of the lists that have a single league. */
  readonly leagueOfList: Readonly<Partial<Record<number, number>>>
}

/** The smallest list that has all of these leagues. */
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
