import { format } from 'date-fns'
import { useTexts } from '#/core/intl/texts.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { BasketballMatchStatusHelper } from '#/match/helper/basketball_match_status_helper.ts'
import { FootballMatchStatusHelper } from '#/match/helper/football_match_status_helper.ts'
import { isOver } from '#/match/helper/match_status_helper.ts'
import { basketballTexts } from '#/match/intl/basketball_texts.ts'
import { footballTexts } from '#/match/intl/football_texts.ts'
import { BasketballMatchStatus } from '#/match/type/basketball_match_status.ts'
import { FootballMatchStatus } from '#/match/type/football_match_status.ts'
import type { MatchModel, ScheduleSimpleModel } from '#/prospect/model/article_models.ts'
import styles from './match_line.module.css'

/** The match that an article is on, if it is on one. */
export function MatchLine({ schedule: { match, league } = {} }: { schedule?: ScheduleSimpleModel }) {
  if (!match) return null
  return (
    <p className={styles.line}>
      <span className={styles.when}>
        {match.jcNo && `[${match.jcNo}] `}
        {match.matchTime && format(match.matchTime, 'MM-dd HH:mm')}
      </span>
      {league && ` [${league.name}]`} <bdi>{match.homeName}</bdi>
      <State match={match} leagueId={league?.id} />
      <bdi>{match.awayName}</bdi>
    </p>
  )
}

/** How it ended, or why it hasn't. Until then, and in a state that this version doesn't know, two teams meet. */
function State({ match, leagueId }: { match: MatchModel; leagueId?: number }) {
  const inFootball = useTexts(footballTexts)
  const inBasketball = useTexts(basketballTexts)
  const { sportsType, matchState, homeScore, awayScore } = match
  const describe = () => {
    if (sportsType === SportsType.football) {
      const status = FootballMatchStatus.ofOrNull(matchState)
      return status === undefined ? undefined : FootballMatchStatusHelper.description(inFootball, status)
    }
    const status = BasketballMatchStatus.ofOrNull(matchState)
    return status === undefined
      ? undefined
      : BasketballMatchStatusHelper.description(inBasketball, status, leagueId)
  }
  const hasEnded = matchState === FootballMatchStatus.end || matchState === BasketballMatchStatus.end
  const outcome = hasEnded ? `${homeScore}:${awayScore}` : isOver(matchState) ? describe() : undefined
  return <span className={outcome ? styles.outcome : styles.state}>{` ${outcome ?? 'VS'} `}</span>
}
