import { mount } from '#/framework/vq/mount.tsx'
import { RoutePageStack } from '#/framework/vq_router2/route_page_stack.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { RouterHost } from '#/framework/vq_router2/router_host.tsx'

/** For tests: opens a location as the app's home page, for a user who is logged in. */
export function mountAt(location: string, options?: Parameters<typeof mount>[1]): ReturnType<typeof mount> {
  router.setNewRoutePath(new RoutePageStack(location))
  return mount(
    <div style={{ position: 'fixed', inset: 0 }}>
      <RouterHost isLoggedIn loginPage={() => null} homeLocation={location} failure={() => null} />
    </div>,
    options,
  )
}
