import styles from './option_button.module.css'

interface Props {
  title: string
  isSelected: boolean
  /** Without it the option can't be chosen. */
  onTap?: () => void
}

/** One of several options that the caller selects. It fills the cell that it stands in. */
export function OptionButton({ title, isSelected, onTap }: Props) {
  return (
    <button
      type="button"
      className={styles.option}
      aria-pressed={isSelected}
      disabled={!onTap}
      onClick={onTap}
    >
      <span className={styles.title}>{title}</span>
    </button>
  )
}
