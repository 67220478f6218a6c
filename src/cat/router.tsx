/*
 * Ties the two briefing pages to their components. Each component comes from a dynamic import, so
 * its code can be loaded apart from this table.
 */
import { lazyScreen } from '#/framework/vq_router2/lazy_screen.tsx'
import { type RouteTable, route } from '#/framework/vq_router2/router_page.ts'
import { CatDetail, CatMain } from '#/pages/cat.ts'

/**
 * lazyScreen is given a promise of the component itself, so the named export is picked out of the
 * loaded module.
 */
const CatMainPage = lazyScreen(() => import('#/cat/main/cat_main_page.tsx').then((file) => file.CatMainPage))
const CatDetailPage = lazyScreen(() =>
  import('#/cat/detail/cat_detail_page.tsx').then((file) => file.CatDetailPage),
)

export const catRouter: RouteTable = {
  ...route(CatMain, CatMainPage),
  ...route(CatDetail, CatDetailPage),
}
