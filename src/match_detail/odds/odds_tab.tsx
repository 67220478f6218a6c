import { createContext, type ReactNode, type RefObject, useContext, useEffect, useRef, useState } from 'react'
import { UmengEventHelper } from '#/core/service/umeng_event_helper.ts'
import { UmengEventType } from '#/core/type/umeng_event_type.ts'
import { SegmentedControl } from '#/ui/view_kit/control/segmented_control.tsx'
import { EasyRefresh } from '#/ui/view_kit/refresh/easy_refresh.tsx'
import type { Source } from '#/ui/view_kit/refresh/use_renewal.ts'
import { useVisibility } from '#/ui/view_kit/visibility/use_visibility.ts'
import styles from './odds_tab.module.css'

interface Shown {
  readonly source: Source
  refresh(): unknown
}

const ShownContext = createContext<RefObject<Shown | undefined>>({ current: undefined })

/** Sets what a pull on the tab loads again, as long as this view is the tab's content. */
export function useOddsRefresh(source: Source, refresh: () => unknown): void {
  const shown = useContext(ShownContext)
  useEffect(() => {
    shown.current = { source, refresh }
    return () => {
      shown.current = undefined
    }
  }, [shown, source, refresh])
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
  const shown = useRef<Shown>(undefined)
  const [source] = useState<Source>(() => ({
    get lastAnswer() {
      return shown.current?.source.lastAnswer
    },
  }))
  const bar = useRef<HTMLDivElement>(null)
  // The bar stands for the whole tab, which is too high to be ever fully visible.
  useVisibility(bar, {
    onFullyVisibleAfterDelay: () => UmengEventHelper.addEvent(UmengEventType.scoreDetailOdds),
  })
  return (
    <EasyRefresh source={source} onRefresh={() => shown.current?.refresh()}>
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
      <ShownContext value={shown}>
        <div key={kind}>{children(kind)}</div>
      </ShownContext>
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
