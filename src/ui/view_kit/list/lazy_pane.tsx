import { memo, type ReactNode, useState } from 'react'
import { ScreenBoundary } from '#/framework/vq_router2/screen_boundary.tsx'
import { useIsPageVisible, VisibleContext } from '#/framework/vq_router2/use_router.ts'
import { KeepAliveContext } from '#/ui/view_kit/list/keep_alive_widget.tsx'
import { Spinner } from '#/ui/view_kit/load_state/spinner.tsx'
import styles from './lazy_pane.module.css'

interface Props<K> {
  id: K
  build: (id: K) => ReactNode
  /** Whether this is the chosen view. In the others, timers and requests rest. */
  isChosen: boolean
  /** Whether a part of the view can be seen. A view is also in sight while the user swipes to it. */
  isInView: boolean
  /** Keeps the view mounted when it is out of sight, even without a `KeepAliveWidget` in it. */
  isKept: boolean
}

function LazyPaneView<K>({ id, build, isChosen, isInView, isKept }: Props<K>) {
  const isPageVisible = useIsPageVisible()
  const [isKeptByContent, keepByContent] = useState(false)
  const [isBuilt, setIsBuilt] = useState(false)
  const isNeeded = isInView || (isBuilt && (isKept || isKeptByContent))
  if (isNeeded !== isBuilt) setIsBuilt(isNeeded)
  return (
    isNeeded && (
      <VisibleContext value={isPageVisible && isChosen}>
        <KeepAliveContext value={keepByContent}>
          <ScreenBoundary fallback={<Loading />}>{build(id)}</ScreenBoundary>
        </KeepAliveContext>
      </VisibleContext>
    )
  )
}

export const Loading = () => (
  <div className={styles.loading}>
    <Spinner />
  </div>
)

/**
 * One of several views that take turns at a place. While it is out of sight, it isn't drawn again together with its
 * parent.
 */
export const LazyPane = memo(
  LazyPaneView,
  (before, after) => !before.isInView && !after.isInView && before.isKept === after.isKept,
) as typeof LazyPaneView
