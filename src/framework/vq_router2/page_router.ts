import { ValueSubject } from '#/framework/vq/subject.ts'
import type { RouterHandler, RouteTable } from '#/framework/vq_router2/router_page.ts'

const handlers = new Map<string, RouterHandler>()

/** Finds the screen for a path, in upper or lower case. Each area adds its screens when it loads. */
export const PageRouter = {
  /** Publishes a value when screens are added. */
  registered: new ValueSubject(handlers),
  register(table: RouteTable): void {
    for (const [path, handler] of Object.entries(table)) {
      handlers.set(path.toLowerCase(), handler as RouterHandler)
    }
    PageRouter.registered.next(handlers)
  },
  getRouterHandlerFromPath: (path: string): RouterHandler | undefined => handlers.get(path.toLowerCase()),
}
