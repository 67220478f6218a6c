/*
 * Lays out the row from left to right: the count or its replacement, the optional buttons, then
 * the confirm button. The pages that use it own the selection and pass in handlers.
 */
import type { ReactNode } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { matchTexts } from '#/match/intl/match_texts.ts'
import styles from './filter_actions_widget.module.css'

interface Props {
  /** How many matches the current choice hides. */
  hiddenCount?: number
  /** Shown instead of the count. */
  leading?: ReactNode
  onHotTap?: () => void
  onAllTap?: () => void
  onClearTap?: () => void
  onCustomTap?: () => void
  onConfirmTap: () => void
}

/** The bottom row of a filter page. A button without a handler is not shown. */
export function FilterActionsWidget({ hiddenCount, leading, onConfirmTap, ...taps }: Props) {
  const texts = useTexts(matchTexts)
  // The order here is the order on screen. The texts also serve as React keys, so they must differ
  // from each other.
  const buttons = [
    [texts.maFilterHotButton, taps.onHotTap],
    [texts.maFilterAllButton, taps.onAllTap],
    [texts.maFilterClearButton, taps.onClearTap],
    [texts.maFilterCustomButton, taps.onCustomTap],
  ] as const
  // A `leading` of null or undefined falls back to the count. The count is compared with
  // undefined, so that 0 is shown too, and without either the space stays empty.
  return (
    <div className={styles.bar}>
      <div className={styles.leading}>
        {leading ??
          (hiddenCount !== undefined && (
            <>
              {texts.maFilterHiddenText1}{' '}
              <span className={styles.matches}>
                <b className={styles.count}>{hiddenCount}</b> {texts.maFilterHiddenText2}
              </span>
            </>
          ))}
      </div>
      {buttons.map(
        ([text, onTap]) =>
          onTap && (
            <button key={text} type="button" className={styles.button} onClick={onTap}>
              {text}
            </button>
          ),
      )}
      <button type="button" className={styles.confirm} onClick={onConfirmTap}>
        {texts.maFilterConfirmButton}
      </button>
    </div>
  )
}
