import { lazyScreen } from '#/framework/vq_router2/lazy_screen.tsx'
import { optional, page, text } from '#/framework/vq_router2/page.ts'
import { RoutePageStack } from '#/framework/vq_router2/route_page_stack.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { getPath, type RouteTable, route } from '#/framework/vq_router2/router_page.ts'

/**
 * Shows all views of the kit with their names and when to use them. Only exists in development.
 * `/gallery?section=buttons` shows one section, and `&piece=BounceButton` scrolls to that piece.
 */
export const Gallery = page()('Gallery', { section: optional(text), piece: optional(text) })

function createRoutes(): RouteTable {
  const GalleryPage = lazyScreen(() =>
    import('#/ui/gallery/gallery_page.tsx').then((file) => file.GalleryPage),
  )
  return route(Gallery, GalleryPage)
}

export const galleryRoutes: RouteTable = import.meta.env.DEV ? createRoutes() : {}

/** If the address is that of the gallery, opens it without the home page, whose adverts and notices would cover it. */
export function openGalleryAlone(): void {
  const { pathname, search } = window.location
  if (pathname === getPath(Gallery)) router.setNewRoutePath(new RoutePageStack(pathname + search))
}
