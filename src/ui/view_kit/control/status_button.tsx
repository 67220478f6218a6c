import { useSingleTap } from '#/ui/view_kit/button/use_single_tap.ts'
import { Spinner } from '#/ui/view_kit/load_state/spinner.tsx'
import styles from './status_button.module.css'

interface Props {
  title: string
  /** Calls to act: "follow" before the user follows. */
  isHighlighted?: boolean
  /** For the one thing to do where it stands. */
  isFilled?: boolean
  /** Takes no taps until the last one is done. */
  isBusy?: boolean
  minWidth?: number
  onTap: () => void
}

/** Says where something stands and changes it: "follow" and "following". In a row that reacts to taps it acts alone. */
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
