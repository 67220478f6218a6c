import { lazyScreen } from '#/framework/vq_router2/lazy_screen.tsx'
import { optional, page, text } from '#/framework/vq_router2/page.ts'
import { type RouteTable, route } from '#/framework/vq_router2/router_page.ts'

/** Every shared view in both modes, in development only: `/gallery?section=buttons` opens one section. */
export const Gallery = page()('Gallery', { section: optional(text) })

function createRoutes(): RouteTable {
  const GalleryPage = lazyScreen(() =>
    import('#/ui/gallery/gallery_page.tsx').then((file) => file.GalleryPage),
  )
  return route(Gallery, (page) => <GalleryPage section={page.section} />)
}

export const galleryRoutes: RouteTable = import.meta.env.DEV ? createRoutes() : {}
