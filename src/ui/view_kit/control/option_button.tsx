import { FittingText } from '#/ui/view_kit/text/fitting_text.tsx'
import styles from './option_button.module.css'

interface Props {
  title: string
  isSelected: boolean
  /** Without it the option is disabled. */
  onTap?: () => void
}

/** One of several options, for example in a filter. It fills its cell. The caller keeps the selection. */
export function OptionButton({ title, isSelected, onTap }: Props) {
  return (
    <button
      type="button"
      className={styles.option}
      aria-pressed={isSelected}
      disabled={!onTap}
      onClick={onTap}
    >
      <FittingText hasTwoLines>{title}</FittingText>
    </button>
  )
}
