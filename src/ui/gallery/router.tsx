import { lazyScreen } from '#/framework/vq_router2/lazy_screen.tsx'
import {
  type RouteArguments,
  RouterPage,
  type RouteTable,
  route,
} from '#/framework/vq_router2/router_page.ts'

/** Every shared view in both modes, in development only: `/gallery?section=buttons` opens one section. */
class Gallery extends RouterPage {
  static override readonly routeName = 'Gallery'
  static fromJson = ({ section }: RouteArguments) => new Gallery(section)

  readonly section: string | undefined

  constructor(section?: string) {
    super()
    this.section = section
  }
}

function createRoutes(): RouteTable {
  const GalleryPage = lazyScreen(() =>
    import('#/ui/gallery/gallery_page.tsx').then((file) => file.GalleryPage),
  )
  return route(Gallery, (page) => <GalleryPage section={page?.section} />)
}

export const galleryRoutes: RouteTable = import.meta.env.DEV ? createRoutes() : {}
