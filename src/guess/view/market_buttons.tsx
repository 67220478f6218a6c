import type { ReactNode } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { marketTexts } from '#/guess/intl/market_texts.ts'
import type { MarketModel } from '#/guess/model/game_models.ts'
import { sideNames } from '#/guess/model/line_text.ts'
import type { Side } from '#/guess/type/market_type.ts'
import { type MatchToGuess, useGuess } from '#/guess/view/use_guess.tsx'
import styles from './market_buttons.module.css'

interface Props {
  match: MatchToGuess
  market: MarketModel
  /** A side with lower odds can't be chosen. */
  minOdd?: number
  /** The servers have taken the prediction: it is to stand in what is shown by now. */
  onSent: (market: MarketModel) => void
  /** Refused or without an answer: the offer has to be loaded again. */
  onFailed: () => void
  /** Between the two sides. */
  children?: ReactNode
}

/** The two sides of a market. A tap predicts one of them, after a question. */
export function MarketButtons({ match, market, minOdd = 0, onSent, onFailed, children }: Props) {
  const texts = useTexts(marketTexts)
  const guess = useGuess()
  const [first, second] = sideNames(texts, market.type).map((name, index) => {
    const side = index as Side
    return (
      <button
        key={name}
        type="button"
        className={styles.side}
        aria-pressed={market.pick === side}
        disabled={market.odds !== undefined && market.odds[side] < minOdd}
        onClick={async (event) => {
          event.stopPropagation()
          const outcome = await guess(match, market, side)
          if (outcome === 'sent') onSent({ ...market, pick: side })
          if (outcome === 'failed') onFailed()
        }}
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
