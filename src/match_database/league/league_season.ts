import type { LanguageType } from '#/core/type/language_type.ts'

/** What the content of every tab is asked for with. */
export interface LeagueSeason {
  readonly language: LanguageType
  readonly leagueId: number
  readonly season: string
}
