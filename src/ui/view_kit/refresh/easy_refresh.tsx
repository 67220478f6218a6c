import { createContext, type ReactNode, type Ref, useContext, useImperativeHandle, useRef } from 'react'
import { type EmptyState, HasContent } from '#/framework/vq/empty_state.ts'
import { PaneBarContext, useTabScroller } from '#/ui/view_kit/folding_page/tab_scroller.ts'
import { EmptyLayout, type EmptyLook } from '#/ui/view_kit/load_state/empty_layout.tsx'
import { GeneralEasyRefreshHeader } from '#/ui/view_kit/refresh/general_easy_refresh_header.tsx'
import { ScrollerContext } from '#/ui/view_kit/refresh/scroller_of.ts'
import { usePullToRefresh } from '#/ui/view_kit/refresh/use_pull_to_refresh.ts'
import { type Source, useRenewal } from '#/ui/view_kit/refresh/use_renewal.ts'
import styles from './easy_refresh.module.css'

export interface RefreshProps extends EmptyLook {
  /** Stays in place while what lies below it is pulled down. */
  top?: ReactNode
  /** The element that scrolls. */
  ref?: Ref<HTMLDivElement>
}

interface Props extends RefreshProps {
  /** Without content a look of the state stands in for the children, and a tap refreshes in place of a pull. */
  state?: EmptyState
  /** Tells the header when the content came. Without it only pulls count. */
  source?: Source
  /** Runs when the content is old and comes back into sight at its top. */
  onRenew?: () => unknown
  /** The header tells of a failure when it gives or throws a `Failure`. */
  onRefresh: () => unknown
  children: ReactNode
}

/** When what the nearest `EasyRefresh` holds was refreshed last by a pull: then the user expects it to change. */
export const RefreshTimeContext = createContext<Date | undefined>(undefined)

/** Fills its parent, scrolls its content and refreshes it when it is pulled down. */
export function EasyRefresh({ state, source, onRefresh, onRenew, children, top, ref, ...look }: Props) {
  const hasContent = !state || state instanceof HasContent
  const scroller = useRef<HTMLDivElement>(null)
  const header = useRef<HTMLDivElement>(null)
  const content = useRef<HTMLDivElement>(null)
  const parts = useRef({ scroller, header, content }).current
  const { phase, pulledAt } = usePullToRefresh(parts, hasContent ? onRefresh : undefined)
  useRenewal(scroller, source, hasContent ? onRenew : undefined)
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
