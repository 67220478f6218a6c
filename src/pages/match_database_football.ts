/*
 * Declares the football database pages; the league and player pages each require a whole number as
 * their id.
 */
import { int, page } from '#/framework/vq_router2/page.ts'

export const MatchDatabaseFootballDatabaseMain = page()('MatchDatabaseFootballDatabaseMain')

/** The page of a league or cup. */
export const MatchDatabaseFootballDetailMain = page()('MatchDatabaseFootballDetailMain', { leagueId: int })

export const MatchDatabaseFootballPlayerInfo = page()('MatchDatabaseFootballPlayerInfo', { playerId: int })
