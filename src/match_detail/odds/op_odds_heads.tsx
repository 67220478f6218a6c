/*
 * Draws the heads above the list of bookmakers and turns a tap into the next sort order. It keeps
 * no state: each head derives its direction from `sort`, and the owner must pass the order given
 * to `onSort` back in for the arrows to change.
 */
import { ArrowDown, ArrowUp, ChevronsUpDown } from 'lucide-react'
import { useTexts } from '#/core/intl/texts.ts'
import { oddsListTexts } from '#/match_detail/intl/odds_list_texts.ts'
import type { OddsLook } from '#/match_detail/odds/odds_look.ts'
import { directionOf, nextSort } from '#/match_detail/odds/op_odds_order.ts'
import type { OpOddsSortType } from '#/match_detail/type/op_odds_types.ts'
import { fitted } from '#/ui/view_kit/text/fitting_text.tsx'
import styles from './op_odds_row.module.css'

interface Props {
  look: OddsLook
  sort: OpOddsSortType | undefined
  onSort: (sort: OpOddsSortType) => void
}

const arrows = { up: ArrowUp, down: ArrowDown }

/** The heads of the columns. A tap on one sorts the list by its column. */
export function OpOddsHeads({ look, sort, onSort }: Props) {
  const texts = useTexts(oddsListTexts)
  const titles = {
    home: texts.maDeOddsOpSubTitleHomeWin,
    middle: texts.maDeOddsOpSubTitleDraw,
    away: texts.maDeOddsOpSubTitleAwayWin,
  }
  // The empty span fills the cell that holds the title in a row's line of prices, which shares
  // this class and the `--prices` variable.
  return (
    <div className={styles.heads}>
      <span className={styles.head}>{fitted(texts.maDeOddsSubTitleCompany)}</span>
      <div className={styles.line} style={{ '--prices': look.places.length }}>
        <span />
        {look.places.map((place) => {
          // At most one column has a direction. With `homeDown`, home gives "down" and a tap on it
          // asks for `homeUp`, while a tap on another head starts with that column's descending
          // order.
          const direction = directionOf(place, sort)
          const Arrow = direction ? arrows[direction] : ChevronsUpDown
          return (
            <button
              key={place}
              type="button"
              className={styles.head}
              aria-pressed={direction !== undefined}
              data-sorted={direction}
              onClick={() => onSort(nextSort(place, sort))}
            >
              {titles[place]}
              <Arrow size={12} />
            </button>
          )
        })}
      </div>
    </div>
  )
}
