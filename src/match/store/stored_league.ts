import type { LeagueModel } from '#/match/model/league_model.ts'
import type { MatchModel } from '#/match/model/match_model.ts'
import type { StoredLeague, StoredMatch } from '#/match/store/match_store.ts'

/** The match must have been read together with its league. */
export function toLeagueModel({ id, league }: StoredMatch): LeagueModel {
  if (!league) throw new TypeError(`Match ${id} has no league`)
  const { isLevel1, ...same } = league
  return { ...same, isHot: isLevel1 }
}

export const toDbLeague = ({ id, shortName, fullName, leagueColor, isHot }: LeagueModel): StoredLeague => ({
  id,
  shortName,
  fullName,
  leagueColor,
  isLevel1: isHot === true,
})

export function leagueIdOf({ id, leagueId }: MatchModel): number {
  if (leagueId === undefined) throw new TypeError(`Match ${id} has no league`)
  return leagueId
}
