import { type ComponentType, createContext, Fragment, memo, type ReactNode, useContext } from 'react'
import { DefaultRouter, type RouterSettings } from '#/framework/vq_router2/default_router.tsx'
import { FailureBoundary } from '#/framework/vq_router2/failure_boundary.tsx'
import { Layer } from '#/framework/vq_router2/layer.ts'
import { LoadingBoundary } from '#/framework/vq_router2/lazy_screen.tsx'
import { RoutePage } from '#/framework/vq_router2/route_page.ts'
import { useBackHandler, useClose } from '#/framework/vq_router2/use_router.ts'
import styles from './router_host.module.css'

export interface HostSettings extends RouterSettings {
  /** Makes the message for a screen that could not be loaded or drawn. `retry` tries it again. */
  failure(retry: () => void): ReactNode
  /** A frame around each page, also around pages inside of others. It can wait until the page's area has loaded. */
  pageFrame?: ComponentType<{ path: string; children: ReactNode }>
  /** Whether an area that hasn't loaded yet may have the page at this path. */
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

/**
 * Shows that a page or layer has failed. "Back" then closes any layer, even if only its content could close it before.
 */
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
  /** Whether it has left the screen. The content is removed first, so that errors in its clean-up are caught here. */
  isGone: boolean
}

export const EntryContent = memo(function EntryContent({ entry, isGone }: Props) {
  // If a toast or a floating window fails, nothing is shown. The message would cover the app, and the user needs
  // neither.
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
