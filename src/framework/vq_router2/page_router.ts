import { ValueSubject } from '#/framework/vq/subject.ts'
import type { RouterHandler, RouteTable } from '#/framework/vq_router2/router_page.ts'

const handlers = new Map<string, RouterHandler>()

/** Every screen of the app by its path, whose letter case doesn't matter. Grows with each area that loads. */
export const PageRouter = {
  /** Has a value for each table that was added. */
  registered: new ValueSubject(handlers),
  register(table: RouteTable): void {
    for (const [path, handler] of Object.entries(table)) {
      handlers.set(path.toLowerCase(), handler as RouterHandler)
    }
    PageRouter.registered.next(handlers)
  },
  getRouterHandlerFromPath: (path: string): RouterHandler | undefined => handlers.get(path.toLowerCase()),
}
