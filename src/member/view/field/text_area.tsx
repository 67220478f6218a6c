import styles from './text_area.module.css'

interface Props {
  hint: string
  value: string
  onChanged: (text: string) => void
  /** The number of visible lines. */
  lines: number
}

/** An input for a text of several lines. */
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
