import { int, page, text } from '#/framework/vq_router2/page.ts'

export const MatchDatabaseBasketballSearchResult = page()('MatchDatabaseBasketballSearchResult', {
  keyword: text,
})

/** The page with the leagues of a country. */
export const MatchDatabaseBasketballLeagueResult = page()('MatchDatabaseBasketballLeagueResult', {
  countryName: text,
  countryId: int,
})
