import type { FootballMatchModel, FootballScheduleModel } from '#/match/model/football_match_model.ts'
import type { FootballCountryModel } from '#/match/model/league_model.ts'
import type { StoredCountry, StoredFootballMatch } from '#/match/store/match_store.ts'
import { leagueIdOf, toLeagueModel } from '#/match/store/stored_league.ts'
import { FootballMatchStatus } from '#/match/type/football_match_status.ts'

/**
 * Throws if this version doesn't know the status. So convert a list with `convertReadable`, which skips such matches.
 */
export function toFootballMatchModel(stored: StoredFootballMatch): FootballMatchModel {
  const { matchStatus, letgoal, updateTime, league, country, ...match } = stored
  return { ...match, status: FootballMatchStatus.of(matchStatus), letGoal: letgoal }
}

/** Also throws if the match was read without its league. */
export function toFootballScheduleModel(stored: StoredFootballMatch): FootballScheduleModel {
  const { country } = stored
  return {
    league: toLeagueModel(stored),
    country: country && { id: country.id, name: country.name, sort: country.order },
    match: toFootballMatchModel(stored),
  }
}

/** Throws if the match has no league id. */
export function toDbFootballMatch(match: FootballMatchModel, updateTime: Date): StoredFootballMatch {
  const { status, letGoal, videoFlag1, videoFlag2, videoFlag3, ...same } = match
  return {
    ...same,
    leagueId: leagueIdOf(match),
    matchStatus: status,
    letgoal: letGoal,
    isHasLineup: match.isHasLineup === true,
    isHasAnimationLive: match.isHasAnimationLive === true,
    isHasHdLive: match.isHasHdLive === true,
    isNeutrality: match.isNeutrality === true,
    isJcSinglePass: match.isJcSinglePass === true,
    isRqSinglePass: match.isRqSinglePass === true,
    updateTime,
  }
}

export const toDbCountry = ({ id, name, sort }: FootballCountryModel): StoredCountry => ({
  id,
  name,
  order: sort,
})
