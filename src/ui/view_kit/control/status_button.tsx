import { useSingleTap } from '#/ui/view_kit/button/use_single_tap.ts'
import { Spinner } from '#/ui/view_kit/load_state/spinner.tsx'
import styles from './status_button.module.css'

interface Props {
  title: string
  /** Gives the button the colour of a call to action, such as "follow" before the user follows. */
  isHighlighted?: boolean
  /** Fills the button with colour, for the main action at its place. */
  isFilled?: boolean
  /** While this is true the button shows a spinner and ignores taps. */
  isBusy?: boolean
  minWidth?: number
  onTap: () => void
}

/**
 * A button that shows a state and changes it, such as "follow" and "following". If it stands in a row that reacts to
 * taps, the row doesn't get its taps.
 */
export function StatusButton({ title, isHighlighted, isFilled, isBusy, minWidth, onTap }: Props) {
  const isSingleTap = useSingleTap()
  return (
    <button
      type="button"
      className={isHighlighted ? styles.highlighted : styles.status}
      data-filled={isFilled}
      aria-busy={isBusy}
      style={{ minWidth }}
      onClick={(event) => {
        event.stopPropagation()
        if (isSingleTap(event) && !isBusy) onTap()
      }}
    >
      <span className={styles.title}>{title}</span>
      {isBusy && <Spinner size={12} />}
    </button>
  )
}
