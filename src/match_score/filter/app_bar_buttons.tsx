import { Check, ListFilter } from 'lucide-react'
import { useTexts } from '#/core/intl/texts.ts'
import { matchScoreTexts } from '#/match_score/intl/match_score_texts.ts'
import styles from './app_bar_buttons.module.css'

interface ActionButtonProps {
  text: string
  /** Shows a red dot, for something new behind the button. */
  hasDot?: boolean
  onTap: () => void
}

/** An outlined text button in an app bar. */
export function ActionButton({ text, hasDot, onTap }: ActionButtonProps) {
  return (
    <button type="button" className={styles.action} onClick={onTap}>
      {text}
      {hasDot && <span className={styles.dot} />}
    </button>
  )
}

interface FilterButtonProps {
  /** Shows a tick, because the filter hides some matches. */
  isFiltered?: boolean
  onTap: () => void
}

/** Opens the filter of the list below the app bar. */
export function FilterButton({ isFiltered, onTap }: FilterButtonProps) {
  const texts = useTexts(matchScoreTexts)
  return (
    <button type="button" className={styles.filter} onClick={onTap}>
      <ListFilter size={14} />
      {texts.maScFilterButton}
      {isFiltered && <Check className={styles.tick} size={12} strokeWidth={4} />}
    </button>
  )
}
