import { currentTexts } from '#/core/intl/texts.ts'
import { FootballExplainHelper } from '#/match/helper/football_explain_helper.ts'
import { footballTexts } from '#/match/intl/football_texts.ts'
import type { FootballMatchModel } from '#/match/model/football_match_model.ts'
import styles from './football_match_row.module.css'

/** Heights in pixels. They must match the style sheet. */
const lineHeight = 14
const aroundLines = 11

/** The lines that explain how the score came about. The feed sends an empty form for matches without an explanation. */
function linesOf({ explain, explain2, homeTeam, awayTeam }: FootballMatchModel): readonly string[] {
  const decoded =
    explain && FootballExplainHelper.decode(currentTexts(footballTexts), awayTeam, explain, homeTeam)
  return [decoded, explain2].flatMap((line) => line || [])
}

export function explanationsHeight(match: FootballMatchModel): number {
  const count = linesOf(match).length + (match.varExplain ? 1 : 0)
  return count && aroundLines + count * lineHeight
}

/** Explains how the score came about. */
export const FootballExplanations = ({ match }: { match: FootballMatchModel }) => (
  <div className={styles.explanations}>
    {match.varExplain && (
      <p>
        <span className={styles.videoReferee}>VAR</span> {match.varExplain}
      </p>
    )}
    {linesOf(match).map((line) => (
      <p key={line}>{line}</p>
    ))}
  </div>
)
