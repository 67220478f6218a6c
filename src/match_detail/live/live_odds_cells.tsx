import { oddsChange } from '#/match/helper/odds_change.ts'
import type { OddsModel } from '#/match_detail/live/live_odds.ts'
import { fitted } from '#/ui/view_kit/text/fitting_text.tsx'
import styles from './live_odds_cells.module.css'

const places = ['home', 'draw', 'away'] as const

interface Props {
  /** Without odds the cells stay empty. */
  odds?: OddsModel
  /** What the colours of the figures compare with. */
  opening?: OddsModel
  /** Stands in place of odds that are no longer offered. */
  closed?: string | false
  /** The line is written in another way than the prices. */
  write: (value: number, place: (typeof places)[number]) => string
}

/** Three odds side by side. Those that have just risen or fallen are marked. */
export function LiveOddsCells({ odds, opening, closed, write }: Props) {
  if (closed) return <span className={styles.closed}>{closed}</span>
  return (
    <span className={styles.cells}>
      {odds &&
        places.map((place) => {
          const { value, changeType } = odds[place]
          const moved = oddsChange(value, opening?.[place].value)
          // A line may be 0. A price of 0 is one that didn't come.
          const isThere = value !== 0 || place === 'draw'
          return (
            <span key={place} className={styles.cell} data-change={changeType} data-moved={moved}>
              {fitted(isThere ? write(value, place) : '-')}
            </span>
          )
        })}
    </span>
  )
}
