import { int, page, text } from '#/framework/vq_router2/page.ts'

export const MatchDatabaseFootballSearchResult = page()('MatchDatabaseFootballSearchResult', {
  keyword: text,
})

/** The page with the countries of a continent. */
export const MatchDatabaseFootballCountryResult = page()('MatchDatabaseFootballCountryResult', {
  continentName: text,
  continentId: int,
})

/** The page with the leagues of a country. */
export const MatchDatabaseFootballLeagueResult = page()('MatchDatabaseFootballLeagueResult', {
  countryName: text,
  countryId: int,
})
