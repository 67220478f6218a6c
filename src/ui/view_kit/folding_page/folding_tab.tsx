/*
 * Holds one tab of a folding page and tells the shared `Fold` which element scrolls in it. That is
 * the tab's own box until something inside hands over a scroller through `TabScrollerContext`. The
 * new state then makes the effect register that element instead.
 */
import { type Key, type ReactNode, useLayoutEffect, useRef, useState } from 'react'
import { ScreenBoundary } from '#/framework/vq_router2/screen_boundary.tsx'
import type { Fold } from '#/ui/view_kit/folding_page/fold.ts'
import { TabScrollerContext } from '#/ui/view_kit/folding_page/tab_scroller.ts'
import { Loading } from '#/ui/view_kit/list/lazy_pane.tsx'
import styles from './folding_page.module.css'

interface Props {
  id: Key
  fold: Fold
  isFilling: boolean
  children: ReactNode
}

/** A tab of a `FoldingPage`. It scrolls its content, unless that contains an `EasyRefresh`, which then scrolls. */
export function FoldingTab({ id, fold, isFilling, children }: Props) {
  const tab = useRef<HTMLDivElement>(null)
  const [inner, setInner] = useState<HTMLElement | null>(null)
  // What `add` or `addFilling` returns is React's cleanup, so the old registration ends before
  // another scroller is registered.
  useLayoutEffect(
    () => (isFilling ? fold.addFilling(id, tab.current!) : fold.add(id, inner ?? tab.current!)),
    [id, fold, isFilling, inner],
  )
  const look = isFilling ? styles.filling : inner ? '' : `${styles.scroller} ${styles.plain}`
  return (
    <div ref={tab} className={`${styles.tab} ${look}`}>
      <TabScrollerContext value={isFilling ? undefined : setInner}>
        <div className={styles.content}>
          <ScreenBoundary fallback={<Loading />}>{children}</ScreenBoundary>
        </div>
      </TabScrollerContext>
    </div>
  )
}
