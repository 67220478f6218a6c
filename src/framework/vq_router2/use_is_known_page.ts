import { useContext } from 'react'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { HostSettingsContext } from '#/framework/vq_router2/entry_content.tsx'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'

/**
 * Whether this version of the app has the page at a path. The servers may send paths of pages that only newer versions
 * have.
 */
export function useIsKnownPage(): (path: string) => boolean {
  useSubject(PageRouter.registered)
  const { isPageAwaited } = useContext(HostSettingsContext) ?? {}
  return (path) => PageRouter.getRouterHandlerFromPath(path) !== undefined || isPageAwaited?.(path) === true
}
