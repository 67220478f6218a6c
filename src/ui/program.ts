import type { PackageModule } from '#/core/contract/package_module.ts'
import { galleryRoutes } from '#/ui/gallery/router.tsx'

export const uiModule: PackageModule = {
  routes: galleryRoutes,
}
