import { ChevronDown } from 'lucide-react'
import { type ReactNode, useId, useState } from 'react'
import { useIsPageVisible, VisibleContext } from '#/framework/vq_router2/use_router.ts'
import styles from './custom_expandable_panel.module.css'

interface Props {
  header: ReactNode
  /**
   * The content is built when the panel opens for the first time. While the panel is folded, timers and requests in it
   * rest.
   */
  children: ReactNode
  isExpanded: boolean
  /** Called when the user taps the arrow. The caller keeps the state. */
  expansionCallback: (isExpanded: boolean) => void
  /** Makes the whole header fold the panel, not only its arrow. For a header without buttons of its own. */
  isHeaderTapped?: boolean
}

/** A card that can be folded. */
export function CustomExpandablePanel({
  header,
  children,
  isExpanded,
  expansionCallback,
  isHeaderTapped,
}: Props) {
  const [isBuilt, setIsBuilt] = useState(isExpanded)
  if (isExpanded && !isBuilt) setIsBuilt(true)
  const headerId = useId()
  const isPageVisible = useIsPageVisible()
  const fold = () => expansionCallback(!isExpanded)
  return (
    <section className={styles.panel}>
      <div className={styles.header} onClick={isHeaderTapped ? fold : undefined}>
        <div id={headerId} className={styles.title}>
          {header}
        </div>
        <button
          type="button"
          className={styles.arrow}
          aria-labelledby={headerId}
          aria-expanded={isExpanded}
          onClick={isHeaderTapped ? undefined : fold}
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
