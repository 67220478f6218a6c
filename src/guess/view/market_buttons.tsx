import type { ReactNode } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { marketTexts } from '#/guess/intl/market_texts.ts'
import type { MarketModel } from '#/guess/model/game_models.ts'
import { sideNames } from '#/guess/model/line_text.ts'
import type { Side } from '#/guess/type/market_type.ts'
import styles from './market_buttons.module.css'

interface Props {
  market: MarketModel
  /** A side with lower odds can't be chosen. */
  minOdd?: number
  /** Whether the match takes no more predictions. The buttons look so, but a tap still says why. */
  isClosed?: boolean
  /** See `useGuess`. */
  onTap: (side: Side) => void
  /** Stands between the two buttons. */
  children?: ReactNode
}

/** The buttons for the two sides of a market. */
export function MarketButtons({ market, minOdd = 0, isClosed, onTap, children }: Props) {
  const texts = useTexts(marketTexts)
  const [first, second] = sideNames(texts, market.type).map((name, index) => {
    const side = index as Side
    return (
      <button
        key={name}
        type="button"
        className={styles.side}
        aria-pressed={market.pick === side}
        aria-disabled={isClosed}
        disabled={market.odds !== undefined && market.odds[side] < minOdd}
        onClick={() => onTap(side)}
      >
        {name}
      </button>
    )
  })
  return (
    <div className={styles.sides}>
      {first}
      {children}
      {second}
    </div>
  )
}
