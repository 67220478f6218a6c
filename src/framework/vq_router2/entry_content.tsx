import { type ComponentType, createContext, Fragment, memo, type ReactNode, useContext } from 'react'
import { DefaultRouter, type RouterSettings } from '#/framework/vq_router2/default_router.tsx'
import { FailureBoundary } from '#/framework/vq_router2/failure_boundary.tsx'
import { Layer } from '#/framework/vq_router2/layer.ts'
import { LoadingBoundary } from '#/framework/vq_router2/lazy_screen.tsx'
import { RoutePage } from '#/framework/vq_router2/route_page.ts'
import { useBackHandler, useClose } from '#/framework/vq_router2/use_router.ts'
import styles from './router_host.module.css'

export interface HostSettings extends RouterSettings {
  /** Stands in for a screen that could not be loaded or drawn, until `retry` works. */
  failure(retry: () => void): ReactNode
  /** Stands around every page, also one within another: it may hold them back until what they need is there. */
  pageFrame?: ComponentType<{ path: string; children: ReactNode }>
  /** Whether the page is still to be registered, as far as its path can tell. */
  isPageAwaited?(path: string): boolean
}

export const HostSettingsContext = createContext<HostSettings | undefined>(undefined)

function PageContent({ page }: { page: RoutePage }) {
  return DefaultRouter.onGenerateRoute(page, useContext(HostSettingsContext)!)
}

function FramedPageContent({ page }: { page: RoutePage }) {
  const { pageFrame: Frame } = useContext(HostSettingsContext)!
  const content = <PageContent page={page} />
  return Frame ? <Frame path={page.path}>{content}</Frame> : content
}

function LayerContent({ layer }: { layer: Layer }) {
  return layer.content(useClose<unknown>())
}

/** Says so in place of the content. "Back" then also closes a layer that nothing but its own content could close. */
function FailedEntry({ entry, retry }: { entry: RoutePage | Layer; retry: () => void }) {
  const { failure, errorFrame: Frame = Fragment } = useContext(HostSettingsContext)!
  const close = useClose()
  useBackHandler(entry instanceof Layer, close)
  return (
    <div className={styles.failed}>
      <Frame>{failure(retry)}</Frame>
    </div>
  )
}

interface Props {
  entry: RoutePage | Layer
  /** It has left the screen. Its clean-ups run while the boundary is still there: what they throw stops here. */
  isGone: boolean
}

export const EntryContent = memo(function EntryContent({ entry, isGone }: Props) {
  // Nobody waits for a toast or a floating window, and in its place a failure would cover the app.
  const isMissed = entry.isModal && !isGone
  return (
    <FailureBoundary failure={(retry) => isMissed && <FailedEntry entry={entry} retry={retry} />}>
      {!isGone && (
        <LoadingBoundary fallback={<div className={styles.loading} />}>
          {entry instanceof RoutePage ? <FramedPageContent page={entry} /> : <LayerContent layer={entry} />}
        </LoadingBoundary>
      )}
    </FailureBoundary>
  )
})
