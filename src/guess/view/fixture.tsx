import type { GuessMatchModel } from '#/guess/model/prediction_models.ts'
import styles from './fixture.module.css'

/** Who meets, and how it ended. */
export const Fixture = ({
  match: { homeName, awayName, homeScore, awayScore },
}: {
  match: GuessMatchModel
}) => (
  <>
    <bdi>{homeName}</bdi>
    {homeScore === undefined || awayScore === undefined ? (
      <span className={styles.versus}> vs </span>
    ) : (
      <span className={styles.score}>{` ${homeScore}:${awayScore} `}</span>
    )}
    <bdi>{awayName}</bdi>
  </>
)
