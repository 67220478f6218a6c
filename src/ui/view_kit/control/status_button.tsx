import styles from './status_button.module.css'

interface Props {
  title: string
  /** Calls to act: "follow" before the user follows. */
  isHighlighted?: boolean
  minWidth?: number
  onTap: () => void
}

/** Says where something stands and changes it: "follow" and "following". In a row that reacts to taps it acts alone. */
export function StatusButton({ title, isHighlighted = false, minWidth, onTap }: Props) {
  return (
    <button
      type="button"
      className={isHighlighted ? styles.highlighted : styles.status}
      style={{ minWidth }}
      onClick={(event) => {
        event.stopPropagation()
        onTap()
      }}
    >
      {title}
    </button>
  )
}
