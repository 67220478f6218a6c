import styles from './text_area.module.css'

interface Props {
  hint: string
  value: string
  onChanged: (text: string) => void
  /** How many lines show at once. */
  lines: number
}

/** For a text of any length. */
export const TextArea = ({ hint, value, onChanged, lines }: Props) => (
  <textarea
    className={styles.text}
    rows={lines}
    aria-label={hint}
    placeholder={hint}
    value={value}
    onChange={(event) => onChanged(event.target.value)}
  />
)
