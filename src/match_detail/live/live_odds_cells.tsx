import { oddsChange } from '#/match/helper/odds_change.ts'
import type { OddsModel } from '#/match_detail/live/live_odds.ts'
import { fitted } from '#/ui/view_kit/text/fitting_text.tsx'
import styles from './live_odds_cells.module.css'

const places = ['home', 'draw', 'away'] as const

interface Props {
  /** Without odds, the cells stay empty. */
  odds?: OddsModel
  /** The opening odds, which the colours of the figures compare with. */
  opening?: OddsModel
  /** The text that replaces odds which are no longer offered. */
  closed?: string | false
  /** Writes a price or the line, which look different. */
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
          // A line may be 0. A price of 0 means that there is none.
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
