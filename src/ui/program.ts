import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { IHttpAuthenticationTokenManager } from '#/core/contract/http_authentication_token_manager.ts'
import type { PackageModule } from '#/core/contract/package_module.ts'
import { galleryRoutes, openGalleryAlone } from '#/ui/gallery/router.tsx'
import { loadAdvertPictures } from '#/ui/view/advert/advert_pictures.ts'
import { BallWeb } from '#/ui/web/ball_web.ts'
import { webRoutes } from '#/ui/web/router.tsx'

export const uiModule: PackageModule = {
  routes: { ...galleryRoutes, ...webRoutes },
  configure(container) {
    if (import.meta.env.DEV) openGalleryAlone()
    BallWeb.configure(container.getRequired(IHttpAuthenticationTokenManager))
    container.getRequired(IAppConfigService).advertList.subscribe(loadAdvertPictures)
  },
}
