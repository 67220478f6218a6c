import { useTexts } from '#/core/intl/texts.ts'
import { FootballExplainHelper } from '#/match/helper/football_explain_helper.ts'
import { footballTexts } from '#/match/intl/football_texts.ts'
import type { FootballMatchModel } from '#/match/model/football_match_model.ts'
import styles from './football_match_row.module.css'

/** Heights in pixels. They must match the style sheet. */
const lineHeight = 14
const aroundLines = 11

const linesOf = ({ varExplain, explain, explain2 }: FootballMatchModel) =>
  [varExplain, explain, explain2].filter(Boolean).length

export const explanationsHeight = (match: FootballMatchModel): number =>
  linesOf(match) && aroundLines + linesOf(match) * lineHeight

/** Explains how the score came about. */
export function FootballExplanations({ match }: { match: FootballMatchModel }) {
  const texts = useTexts(footballTexts)
  const { varExplain, explain, explain2, homeTeam, awayTeam } = match
  return (
    <div className={styles.explanations}>
      {varExplain && (
        <p>
          <span className={styles.videoReferee}>VAR</span> {varExplain}
        </p>
      )}
      {explain && <p>{FootballExplainHelper.decode(texts, awayTeam, explain, homeTeam)}</p>}
      {explain2 && <p>{explain2}</p>}
    </div>
  )
}
