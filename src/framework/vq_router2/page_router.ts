import type { RouterHandler, RouteTable } from '#/framework/vq_router2/router_page.ts'

const handlers = new Map<string, RouterHandler>()

/** Every screen of the app by its path, whose letter case doesn't matter. Filled at the start. */
export const PageRouter = {
  register(table: RouteTable): void {
    for (const [path, handler] of Object.entries(table)) {
      handlers.set(path.toLowerCase(), handler as RouterHandler)
    }
  },
  getRouterHandlerFromPath: (path: string): RouterHandler | undefined => handlers.get(path.toLowerCase()),
}
