import { ChevronDown, ChevronUp } from 'lucide-react'
import { type ReactNode, useState } from 'react'
import styles from './section_widget.module.css'

interface Props {
  /** Without a title, the section has no header and can't be folded. */
  title?: string
  /** The rows of the section. */
  children: ReactNode
}

/**
 * A section of a long table, such as a group. Its header stays in sight while its rows scroll, and a tap on it folds
 * them.
 */
export function SectionWidget({ title, children }: Props) {
  const [isExpanded, setIsExpanded] = useState(true)
  return (
    <section>
      {title && (
        <h2 className={styles.header}>
          <button
            type="button"
            className={styles.button}
            aria-expanded={isExpanded}
            onClick={() => setIsExpanded(!isExpanded)}
          >
            {title}
            {isExpanded ? <ChevronUp size={16} /> : <ChevronDown size={16} />}
          </button>
        </h2>
      )}
      {isExpanded && children}
    </section>
  )
}
