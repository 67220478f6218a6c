import { Check } from 'lucide-react'
import styles from './option_widget.module.css'

interface Props {
  title: string
  /** The odds or the line of the option. */
  subtitle?: string
  flag?: string
  isHighlighted?: boolean
  /** Whether the option came true. */
  isTicked?: boolean
  /** In pixels. If missing, the option takes the remaining width. */
  width?: number
}

/** One cell in the odds of a stage: an option that can be picked, or the title of the row. */
export const OptionWidget = ({ title, subtitle, flag, isHighlighted, isTicked, width }: Props) => (
  <span
    className={styles.option}
    data-highlighted={isHighlighted}
    style={width === undefined ? undefined : { flex: 'none', width }}
  >
    {flag && <span className={styles.flag}>{flag}</span>}
    {title}
    {subtitle && <span>{subtitle}</span>}
    {isTicked && <Check size={12} strokeWidth={3} className={styles.tick} />}
  </span>
)
