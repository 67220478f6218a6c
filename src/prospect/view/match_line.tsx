import { format } from 'date-fns'
import { isOver } from '#/match/helper/match_status_helper.ts'
import { BasketballMatchStatus } from '#/match/type/basketball_match_status.ts'
import { FootballMatchStatus } from '#/match/type/football_match_status.ts'
import { useMatchStatus } from '#/match/view/use_match_status.ts'
import type { MatchModel, ScheduleSimpleModel } from '#/prospect/model/article_models.ts'
import styles from './match_line.module.css'

/** The match that an article is about. Shows nothing if there is none. */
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

/** The score of a match that has ended, or the reason why it was broken off. In all other states "VS". */
function State({ match, leagueId }: { match: MatchModel; leagueId?: number }) {
  const { matchState, homeScore, awayScore } = match
  const status = useMatchStatus({ ...match, leagueId })
  const hasEnded = matchState === FootballMatchStatus.end || matchState === BasketballMatchStatus.end
  const outcome = hasEnded ? `${homeScore}:${awayScore}` : isOver(matchState) ? status?.text : undefined
  return <span className={outcome ? styles.outcome : styles.state}>{` ${outcome ?? 'VS'} `}</span>
}
