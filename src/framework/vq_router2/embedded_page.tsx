import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { type RouterPage, RouterPageExt } from '#/framework/vq_router2/router_page.ts'

/** The screen of another area within this one. Nothing where no area has it. */
export function EmbeddedPage({ page }: { page: RouterPage }) {
  return PageRouter.getRouterHandlerFromPath(RouterPageExt.path(page))?.builder(page)
}
