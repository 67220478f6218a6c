/*
 * Lists the points by period in columns, home over away, and marks a score that has just changed
 * in the period being played.
 */
import type { BasketballMatchModel } from '#/match/model/basketball_match_model.ts'
import { BasketballMatchStatus } from '#/match/type/basketball_match_status.ts'
import { HomeOverAway } from '#/match_score/row/row_parts.tsx'
import styles from './basketball_match_row.module.css'

const { first, second, third, fourth, overtime1, overtime6 } = BasketballMatchStatus

/**
 * Each name is the prefix of two score fields, so "st" leads to stHomeScore and stAwayScore. The
 * const assertion keeps the names literal, which lets the compiler check those fields. One entry
 * spans the six overtimes, as they share one pair of scores.
 */
const periods = [
  { name: 'st', from: first, to: first },
  { name: 'nd', from: second, to: second },
  { name: 'rd', from: third, to: third },
  { name: 'th', from: fourth, to: fourth },
  { name: 'ot', from: overtime1, to: overtime6 },
] as const

interface Props {
  match: BasketballMatchModel
  isHomeChanged?: boolean
  isAwayChanged?: boolean
}

/** The points of each quarter, and of the overtime if there was one. */
export function PeriodScores({ match, isHomeChanged, isAwayChanged }: Props) {
  return periods.map(({ name, from, to }) => {
    const home = match[`${name}HomeScore`]
    const away = match[`${name}AwayScore`]
    const isKnown = home !== undefined && away !== undefined
    // An unplayed quarter keeps its empty column, but the overtime vanishes unless both scores are
    // known.
    if (name === 'ot' && !isKnown) return null
    // Inclusive at both ends. During the third quarter only the "rd" column can be marked.
    const isNow = match.status >= from && match.status <= to
    return (
      <span key={name} className={styles.points}>
        {isKnown && (
          <HomeOverAway
            home={<span data-changed={(isNow && isHomeChanged) || undefined}>{home}</span>}
            away={<span data-changed={(isNow && isAwayChanged) || undefined}>{away}</span>}
          />
        )}
      </span>
    )
  })
}
