import type { BasketballMatchModel, BasketballScheduleModel } from '#/match/model/basketball_match_model.ts'
import type { StoredBasketballMatch } from '#/match/store/match_store.ts'
import { leagueIdOf, toLeagueModel } from '#/match/store/stored_league.ts'
import { BasketballMatchStatus } from '#/match/type/basketball_match_status.ts'

/**
 * Throws if this version doesn't know the status. So convert a list with `convertReadable`, which skips such matches.
 */
export function toBasketballMatchModel(stored: StoredBasketballMatch): BasketballMatchModel {
  const { matchStatus, updateTime, league, ...match } = stored
  return { ...match, status: BasketballMatchStatus.of(matchStatus) }
}

/** Also throws if the match was read without its league. */
export const toBasketballScheduleModel = (stored: StoredBasketballMatch): BasketballScheduleModel => ({
  league: toLeagueModel(stored),
  match: toBasketballMatchModel(stored),
})

/** Throws if the match has no league id. */
export function toDbBasketballMatch(match: BasketballMatchModel, updateTime: Date): StoredBasketballMatch {
  const { status, homeHalfScore, awayHalfScore, isJcSinglePass, isRqSinglePass, ...same } = match
  const { videoFlag1, videoFlag2, videoFlag3, ...stored } = same
  return {
    ...stored,
    leagueId: leagueIdOf(match),
    matchStatus: status,
    isHasLive: match.isHasLive === true,
    isHasAnimationLive: match.isHasAnimationLive === true,
    updateTime,
  }
}
