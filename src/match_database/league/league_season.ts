import type { LanguageType } from '#/core/type/language_type.ts'

/** What every request for the content of a tab needs. */
export interface LeagueSeason {
  readonly language: LanguageType
  readonly leagueId: number
  readonly season: string
}
