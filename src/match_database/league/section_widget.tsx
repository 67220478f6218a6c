import { ChevronDown, ChevronUp } from 'lucide-react'
import type { ReactNode } from 'react'
import styles from './section_widget.module.css'

interface Props {
  /** Without one there is no header, and the rows are always there. */
  title?: string
  isExpanded: boolean
  onTap: () => void
  /** Its rows. */
  children: ReactNode
}

/** A part of a long table, such as a group. Its header stays in sight while its rows pass, and folds them. */
export const SectionWidget = ({ title, isExpanded, onTap, children }: Props) => (
  <section>
    {title && (
      <h2 className={styles.header}>
        <button type="button" className={styles.button} aria-expanded={isExpanded} onClick={onTap}>
          {title}
          {isExpanded ? <ChevronUp size={16} /> : <ChevronDown size={16} />}
        </button>
      </h2>
    )}
    {(isExpanded || !title) && children}
  </section>
)
