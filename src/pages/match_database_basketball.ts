import { int, page } from '#/framework/vq_router2/page.ts'

export const MatchDatabaseBasketballDatabaseMain = page()('MatchDatabaseBasketballDatabaseMain')

/** The page of a league or cup. */
export const MatchDatabaseBasketballDetailMain = page()('MatchDatabaseBasketballDetailMain', {
  leagueId: int,
})
