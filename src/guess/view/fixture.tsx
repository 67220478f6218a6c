import type { GuessMatchModel } from '#/guess/model/prediction_models.ts'
import { FittingText } from '#/ui/view_kit/text/fitting_text.tsx'
import styles from './fixture.module.css'

interface Props {
  match: GuessMatchModel
  /** Puts everything on one line, in which long names shrink. */
  isOnOneLine?: boolean
}

/** The two teams of a match, with the score if it is known. */
export const Fixture = ({ match: { homeName, awayName, homeScore, awayScore }, isOnOneLine }: Props) => (
  <>
    {isOnOneLine ? <FittingText isYielding>{homeName}</FittingText> : <bdi>{homeName}</bdi>}
    {homeScore === undefined || awayScore === undefined ? (
      <span className={styles.versus}> vs </span>
    ) : (
      <span className={styles.score}>{` ${homeScore}:${awayScore} `}</span>
    )}
    {isOnOneLine ? <FittingText isYielding>{awayName}</FittingText> : <bdi>{awayName}</bdi>}
  </>
)
