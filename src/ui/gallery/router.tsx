import { lazyScreen } from '#/framework/vq_router2/lazy_screen.tsx'
import { optional, page, text } from '#/framework/vq_router2/page.ts'
import { RoutePageStack } from '#/framework/vq_router2/route_page_stack.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { getPath, type RouteTable, route } from '#/framework/vq_router2/router_page.ts'

/**
 * The views of the kit, each with its name and when to take it, in development only. `/gallery?section=buttons` shows
 * one section, `&piece=BounceButton` begins with that piece.
 */
export const Gallery = page()('Gallery', { section: optional(text), piece: optional(text) })

function createRoutes(): RouteTable {
  const GalleryPage = lazyScreen(() =>
    import('#/ui/gallery/gallery_page.tsx').then((file) => file.GalleryPage),
  )
  return route(Gallery, GalleryPage)
}

export const galleryRoutes: RouteTable = import.meta.env.DEV ? createRoutes() : {}

/** Opened by its address the gallery stands alone: the home page's adverts and notices would cover it. */
export function openGalleryAlone(): void {
  const { pathname, search } = window.location
  if (pathname === getPath(Gallery)) router.setNewRoutePath(new RoutePageStack(pathname + search))
}
