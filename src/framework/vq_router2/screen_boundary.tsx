import { type ReactNode, useContext } from 'react'
import { HostSettingsContext } from '#/framework/vq_router2/entry_content.tsx'
import { FailureBoundary } from '#/framework/vq_router2/failure_boundary.tsx'
import { LoadingBoundary } from '#/framework/vq_router2/lazy_screen.tsx'

interface Props {
  /** Shown while the screen loads. */
  fallback: ReactNode
  children: ReactNode
}

/**
 * Has to be around a screen that is a part of a page. If it is loading or has failed, the rest of the page still works.
 */
export function ScreenBoundary({ fallback, children }: Props) {
  const settings = useContext(HostSettingsContext)
  const screen = <LoadingBoundary fallback={fallback}>{children}</LoadingBoundary>
  return settings ? <FailureBoundary failure={settings.failure}>{screen}</FailureBoundary> : screen
}
