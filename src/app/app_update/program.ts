/*
 * Makes the version manager available under IVersionManager, as a singleton built from four other
 * services in the container.
 */
import { VersionManager } from '#/app/app_update/service/version_manager.tsx'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { IAppService } from '#/core/contract/app_service.ts'
import type { PackageModule } from '#/core/contract/package_module.ts'
import { IToastService } from '#/core/contract/toast_service.ts'
import { IVersionManager } from '#/core/contract/version_manager.ts'
import { IStorage } from '#/framework/vq/storage.ts'

export const appUpdateModule: PackageModule = {
  register(container) {
    // The services are passed by position: app, configuration, toast, storage. Their keys must be
    // registered by the time this factory runs.
    container.registerSingleton(
      IVersionManager,
      (it) =>
        new VersionManager(
          it.getRequired(IAppService),
          it.getRequired(IAppConfigService),
          it.getRequired(IToastService),
          it.getRequired(IStorage),
        ),
    )
  },
}
