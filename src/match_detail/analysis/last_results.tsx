import { ResultWords } from '#/match_detail/analysis/result_words.tsx'
import styles from './last_results.module.css'

interface Props {
  label: string
  /** Against the handicap and against the line on goals or points, as the server words them. */
  letGoal: readonly string[]
  overUnder: readonly string[]
}

/** Under a team's record: how its last matches went. */
export const LastResults = ({ label, letGoal, overUnder }: Props) => (
  <p className={styles.line}>
    {label}
    <ResultWords results={letGoal} />
    <ResultWords results={overUnder} />
  </p>
)
