/*
 * Registers the configuration services and then starts loading the configuration, without making
 * the start of the app wait for it.
 */
import { addBallConfigService } from '#/app/config/service/add_ball_config_service.ts'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import type { PackageModule } from '#/core/contract/package_module.ts'

export const configModule: PackageModule = {
  register: addBallConfigService,
  configure(container) {
    void container.getRequired(IAppConfigService).setup()
  },
}
