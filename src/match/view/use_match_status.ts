import { useTexts } from '#/core/intl/texts.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { BasketballMatchStatusHelper } from '#/match/helper/basketball_match_status_helper.ts'
import { FootballMatchStatusHelper } from '#/match/helper/football_match_status_helper.ts'
import { basketballTexts } from '#/match/intl/basketball_texts.ts'
import { footballTexts } from '#/match/intl/football_texts.ts'
import { BasketballMatchStatus } from '#/match/type/basketball_match_status.ts'
import { FootballMatchStatus } from '#/match/type/football_match_status.ts'

interface MatchState {
  readonly sportsType: SportsType
  readonly matchState?: number
  readonly leagueId?: number
}

/**
 * The status of a match of either sport, as a word and its colour. `undefined` before the match, and if this version
 * doesn't know the status.
 */
export function useMatchStatus({ sportsType, matchState, leagueId }: MatchState) {
  const forFootball = useTexts(footballTexts)
  const forBasketball = useTexts(basketballTexts)
  if (sportsType === SportsType.football) {
    const status = FootballMatchStatus.ofOrNull(matchState)
    if (!status) return undefined
    const { description, color } = FootballMatchStatusHelper
    return { text: description(forFootball, status), color: color(status) }
  }
  const status = BasketballMatchStatus.ofOrNull(matchState)
  if (!status) return undefined
  const { description, color } = BasketballMatchStatusHelper
  return { text: description(forBasketball, status, leagueId), color: color(status) }
}
