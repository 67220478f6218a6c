import { type ReactNode, useContext } from 'react'
import { HostSettingsContext } from '#/framework/vq_router2/entry_content.tsx'
import { FailureBoundary } from '#/framework/vq_router2/failure_boundary.tsx'
import { LoadingBoundary } from '#/framework/vq_router2/lazy_screen.tsx'

interface Props {
  /** Stands in while a screen inside loads. */
  fallback: ReactNode
  children: ReactNode
}

/** Around a screen within a page. While it loads, and when it breaks, what stands around it stays. */
export function ScreenBoundary({ fallback, children }: Props) {
  const settings = useContext(HostSettingsContext)
  const screen = <LoadingBoundary fallback={fallback}>{children}</LoadingBoundary>
  return settings ? <FailureBoundary failure={settings.failure}>{screen}</FailureBoundary> : screen
}
