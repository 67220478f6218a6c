import { Check } from 'lucide-react'
import styles from './option_widget.module.css'

interface Props {
  title: string
  /** The odds or the line. */
  subtitle?: string
  flag?: string
  isHighlighted?: boolean
  /** It came true. */
  isTicked?: boolean
  /** In pixels; without it, what room there is. */
  width?: number
}

/** A side that a stage of a plan can pick, or what its row is about. */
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
