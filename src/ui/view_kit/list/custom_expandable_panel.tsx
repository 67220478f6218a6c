import { ChevronDown } from 'lucide-react'
import { type ReactNode, useId, useState } from 'react'
import { useIsPageVisible, VisibleContext } from '#/framework/vq_router2/use_router.ts'
import styles from './custom_expandable_panel.module.css'

interface Props {
  header: ReactNode
  /** Built when the panel is first expanded. While it is folded, timers and requests in it rest. */
  children: ReactNode
  isExpanded: boolean
  /** A tap on the arrow asks for this; the caller keeps the state. */
  expansionCallback: (isExpanded: boolean) => void
}

/** A card that folds. Only its arrow folds it: the header may hold buttons of its own. */
export function CustomExpandablePanel({ header, children, isExpanded, expansionCallback }: Props) {
  const [isBuilt, setIsBuilt] = useState(isExpanded)
  if (isExpanded && !isBuilt) setIsBuilt(true)
  const headerId = useId()
  const isPageVisible = useIsPageVisible()
  return (
    <section className={styles.panel}>
      <div className={styles.header}>
        <div id={headerId} className={styles.title}>
          {header}
        </div>
        <button
          type="button"
          className={styles.arrow}
          aria-labelledby={headerId}
          aria-expanded={isExpanded}
          onClick={() => expansionCallback(!isExpanded)}
        >
          <ChevronDown size={20} />
        </button>
      </div>
      <div className={styles.fold} data-expanded={isExpanded || undefined} inert={!isExpanded}>
        <div className={styles.body}>
          <VisibleContext value={isPageVisible && isExpanded}>{isBuilt && children}</VisibleContext>
        </div>
      </div>
    </section>
  )
}
