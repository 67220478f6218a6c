import { addBallAdService } from '#/app/app_services/ad_sdk/add_ball_ad_service.ts'
import { ToastService } from '#/app/app_services/service/toast_service.tsx'
import { IAppearanceService } from '#/core/contract/appearance_service.ts'
import type { PackageModule } from '#/core/contract/package_module.ts'
import { IToastService } from '#/core/contract/toast_service.ts'
import { messageLocale } from '#/core/intl/texts.ts'
import { applyThemeMode } from '#/ui/theme/theme_mode.ts'

export const appServicesModule: PackageModule = {
  register(container) {
    container.registerSingleton(IToastService, () => new ToastService())
    addBallAdService(container)
  },
  configure(container) {
    container.getRequired(IAppearanceService).themeMode.subscribe(applyThemeMode)
    // Browsers draw some Chinese characters differently for each region.
    messageLocale.subscribe((locale) => {
      document.documentElement.lang = locale.replace('_', '-')
    })
  },
}
