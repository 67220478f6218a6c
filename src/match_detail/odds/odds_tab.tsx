import { createContext, type ReactNode, type RefObject, useContext, useEffect, useRef, useState } from 'react'
import { UmengEventHelper } from '#/core/service/umeng_event_helper.ts'
import { UmengEventType } from '#/core/type/umeng_event_type.ts'
import { useVisibility } from '#/ui/view/use_visibility.ts'
import { SegmentedControl } from '#/ui/view_kit/control/segmented_control.tsx'
import { EasyRefresh } from '#/ui/view_kit/refresh/easy_refresh.tsx'
import styles from './odds_tab.module.css'

type Refresh = () => unknown

const RefreshContext = createContext<RefObject<Refresh | undefined>>({ current: undefined })

/** Sets what a pull on the tab loads again, as long as this view is the tab's content. */
export function useOddsRefresh(refresh: Refresh): void {
  const pulled = useContext(RefreshContext)
  useEffect(() => {
    pulled.current = refresh
    return () => {
      pulled.current = undefined
    }
  }, [pulled, refresh])
}

interface Props<K> {
  /** The kinds of odds, in the order of the bar. */
  kinds: readonly (readonly [kind: K, title: string])[]
  initialKind: K
  /**
   * The odds of one kind. They are mounted anew each time the user chooses them. They must pass their refresh function
   * to `useOddsRefresh`.
   */
  children: (kind: K) => ReactNode
}

/**
 * The tab of a match page with the odds of all bookmakers. It has a single scroller, which also folds the page's
 * header.
 */
export function OddsTab<K extends string | number>({ kinds, initialKind, children }: Props<K>) {
  const [kind, setKind] = useState(initialKind)
  const refresh = useRef<Refresh>(undefined)
  const bar = useRef<HTMLDivElement>(null)
  // The bar stands for the whole tab, which is too high to be ever fully visible.
  useVisibility(bar, {
    onFullyVisibleAfterDelay: () => UmengEventHelper.addEvent(UmengEventType.scoreDetailOdds),
  })
  return (
    <EasyRefresh onRefresh={() => refresh.current?.()}>
      <div ref={bar} className={styles.bar}>
        <SegmentedControl
          look="outlined"
          className={styles.kinds}
          segments={kinds.map(([kind]) => kind)}
          titleBuilder={(segment) => kinds.find(([kind]) => kind === segment)![1]}
          value={kind}
          onChanged={setKind}
        />
      </div>
      <RefreshContext value={refresh}>
        <div key={kind}>{children(kind)}</div>
      </RefreshContext>
    </EasyRefresh>
  )
}

/**
 * A control above the odds that it chooses. It stays visible while they scroll, and so do the heads of their tables.
 */
export const OddsFilter = ({ filter, children }: { filter: ReactNode; children: ReactNode }) => (
  <div className={styles.filtered}>
    <div className={styles.filter}>{filter}</div>
    {children}
  </div>
)
