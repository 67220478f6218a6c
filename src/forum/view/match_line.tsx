/*
 * Shows one match as a button that opens the page of that match. Number, state and time are left
 * out if the model lacks them, so the line also works for a match with little data.
 */
import { format } from 'date-fns'
import type { ForumTopicMatchModel } from '#/forum/model/feed_models.ts'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import { leagueColorOf } from '#/match/helper/league_color.ts'
import { hasScore } from '#/match/helper/score_helper.ts'
import { matchPage } from '#/pages/match_page.ts'
import styles from './match_line.module.css'

/** A match in the row of a topic that is about it. */
export function MatchLine({ match }: { match: ForumTopicMatchModel }) {
  const router = useRouter()
  const { sportsType, scheduleId, matchTime, jcNo, matchState, matchStateText, matchStateColor } = match
  // What stands between the teams depends on sport and state: with a score it reads like '(2 -
  // 1)', otherwise 'VS'.
  return (
    <button
      type="button"
      className={styles.match}
      onClick={() => void router.navigate(matchPage(sportsType, scheduleId))}
    >
      {jcNo && <span className={styles.number}>{jcNo}</span>}
      {matchStateText && <span style={{ color: leagueColorOf(matchStateColor) }}>{matchStateText}</span>}
      <span className={styles.teams}>
        {match.leagueName} {matchTime && format(matchTime, 'HH:mm')} <bdi>{match.homeTeam}</bdi>{' '}
        {hasScore(sportsType, matchState) ? `(${match.homeScore} - ${match.awayScore})` : 'VS'}{' '}
        <bdi>{match.awayTeam}</bdi>
      </span>
    </button>
  )
}
