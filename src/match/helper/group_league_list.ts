import { WordHelper } from '#/core/text/word_helper.ts'
import type { LanguageType } from '#/core/type/language_type.ts'
import type { FootballCountryModel, LeagueModel } from '#/match/model/league_model.ts'
import type { OptionSection } from '#/ui/view_kit/list/option_list_widget.tsx'

/** A league or a country, by which the user can filter matches. */
export type LeagueOption = LeagueModel | FootballCountryModel

export const nameOf = (option: LeagueOption): string =>
  'shortName' in option ? option.shortName : option.name

/** Groups the options by the first letters of their names. Await `WordHelper.prepare()` first. */
export function groupLeagueList<T>(
  options: readonly T[],
  nameOf: (option: T) => string,
  language: LanguageType,
): OptionSection<T>[] {
  const groups = new Map<string, T[]>()
  for (const option of options) {
    const letter = WordHelper.getFirstLetter(nameOf(option), language)
    groups.set(letter, [...(groups.get(letter) ?? []), option])
  }
  return [...groups]
    .sort(([a], [b]) => (a < b ? -1 : 1))
    .map(([letter, items]) => ({ title: letter, indexTitle: letter, items }))
}
