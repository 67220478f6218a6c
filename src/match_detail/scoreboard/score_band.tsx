import type { ReactNode } from 'react'
import type { MatchSummary } from '#/match_detail/match_sport.ts'
import styles from './score_band.module.css'

interface Props {
  match: Pick<MatchSummary['match'], 'homeName' | 'awayName' | 'homeScore' | 'awayScore'>
  /** The state of the match, such as its minute. */
  state: ReactNode
}

/** The teams and the score, at the top of a page about a part of the match. */
export const ScoreBand = ({ match, state }: Props) => (
  <div className={styles.band}>
    <Team name={match.homeName} score={match.homeScore} />
    <span className={styles.state}>{state}</span>
    <Team name={match.awayName} score={match.awayScore} />
  </div>
)

const Team = ({ name, score }: { name: string; score?: number }) => (
  <span className={styles.team}>
    {name}
    <b className={styles.score}>{score}</b>
  </span>
)
