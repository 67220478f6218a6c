import { createContext, type ReactNode, type Ref, useContext, useImperativeHandle, useRef } from 'react'
import { Empty, type EmptyState, HasContent } from '#/framework/vq/empty_state.ts'
import { PaneBarContext, useTabScroller } from '#/ui/view_kit/folding_page/tab_scroller.ts'
import { EmptyLayout, type EmptyLook } from '#/ui/view_kit/load_state/empty_layout.tsx'
import { GeneralEasyRefreshHeader } from '#/ui/view_kit/refresh/general_easy_refresh_header.tsx'
import { ScrollerContext } from '#/ui/view_kit/refresh/scroller_of.ts'
import { usePullToRefresh } from '#/ui/view_kit/refresh/use_pull_to_refresh.ts'
import { type Source, useRenewal } from '#/ui/view_kit/refresh/use_renewal.ts'
import styles from './easy_refresh.module.css'

export interface RefreshProps extends EmptyLook {
  /** Stays in place while the content below it is pulled down. */
  top?: ReactNode
  /** The element that scrolls. */
  ref?: Ref<HTMLDivElement>
}

interface Props extends RefreshProps {
  /**
   * The state of the content. Without content, a message takes the place of the children, and a tap on it refreshes.
   */
  state?: EmptyState
  /** Tells the header when the content was last loaded. Without it only pulls count. */
  source?: Source
  /** Runs when old content comes back into sight and is scrolled to its top. */
  onRenew?: () => unknown
  /** Loads the content again. If it throws or returns a `Failure`, the header says so. */
  onRefresh: () => unknown
  children: ReactNode
}

/**
 * The time of the last refresh by a pull in the nearest `EasyRefresh`. After a pull the user expects the content to
 * change.
 */
export const RefreshTimeContext = createContext<Date | undefined>(undefined)

/** Fills its parent, scrolls its content, and refreshes it when the user pulls it down. */
export function EasyRefresh({ state, source, onRefresh, onRenew, children, top, ref, ...look }: Props) {
  const hasContent = !state || state instanceof HasContent
  const scroller = useRef<HTMLDivElement>(null)
  const header = useRef<HTMLDivElement>(null)
  const content = useRef<HTMLDivElement>(null)
  const parts = useRef({ scroller, header, content }).current
  const { phase, pulledAt } = usePullToRefresh(parts, hasContent ? onRefresh : undefined)
  useRenewal(scroller, source, hasContent || state instanceof Empty ? onRenew : undefined)
  const foldingClass = useTabScroller(scroller)
  const paneBar = useContext(PaneBarContext)
  useImperativeHandle(ref, () => scroller.current!, [])

  return (
    <div ref={scroller} className={`${styles.scroller} ${foldingClass}`}>
      {paneBar}
      {top}
      <div className={styles.pulled}>
        <div className={styles.gap}>
          <GeneralEasyRefreshHeader
            ref={header}
            phase={phase}
            updatedAt={source?.lastAnswer?.time ?? pulledAt}
          />
        </div>
        <div ref={content} className={styles.content}>
          {hasContent ? (
            <ScrollerContext value={scroller}>
              <RefreshTimeContext value={pulledAt}>{children}</RefreshTimeContext>
            </ScrollerContext>
          ) : (
            <div className={styles.state}>
              <EmptyLayout state={state} onRetry={onRefresh} {...look} />
            </div>
          )}
        </div>
      </div>
    </div>
  )
}
