import {
  type ReactNode,
  type Ref,
  useContext,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react'
import { PaneBarContext, TabScrollerContext } from '#/ui/view_kit/folding_page/tab_scroller.ts'
import styles from './folding_page.module.css'

interface Props {
  /** Stays at the top while the pane scrolls. */
  bar?: ReactNode
  isShown: boolean
  ref?: Ref<HTMLDivElement>
  children: ReactNode
}

/**
 * One of several views that take turns in a tab of a `FoldingPage`, as the pages of a `LazyIndexedStack`. The view in
 * sight folds the page. The pane scrolls its content, unless that contains an `EasyRefresh`, which then scrolls.
 */
export function TabPane({ bar, isShown, ref, children }: Props) {
  const pane = useRef<HTMLDivElement>(null)
  const [inner, setInner] = useState<HTMLElement | null>(null)
  const take = useContext(TabScrollerContext)
  useImperativeHandle(ref, () => pane.current!, [])
  useLayoutEffect(() => {
    if (!isShown) return
    take?.(inner ?? pane.current)
    return () => take?.(null)
  }, [take, inner, isShown])
  const paneBar = bar && <div className={styles.paneBar}>{bar}</div>
  return (
    <div ref={pane} className={`${styles.pane} ${inner ? '' : `${styles.scroller} ${styles.plain}`}`}>
      {!inner && paneBar}
      <TabScrollerContext value={setInner}>
        <PaneBarContext value={paneBar}>
          <div className={styles.content}>{children}</div>
        </PaneBarContext>
      </TabScrollerContext>
    </div>
  )
}
