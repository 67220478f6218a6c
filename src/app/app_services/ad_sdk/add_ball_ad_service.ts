import { AdSdkService } from '#/app/app_services/ad_sdk/ad_sdk_service.ts'
import { CjadsdkPlugin } from '#/app/app_services/ad_sdk/cjadsdk_plugin.ts'
import { TakuSdkPlugin } from '#/app/app_services/ad_sdk/taku_sdk_plugin.ts'
import { HomeBloc, IHomeBloc } from '#/app/app_services/welcome/home_bloc.ts'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { IAppService } from '#/core/contract/app_service.ts'
import { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { AdPlatform } from '#/core/type/ad_platform.ts'
import { ILogger } from '#/framework/vq/logger.ts'
import type { ObjectContainer } from '#/framework/vq/object_container.ts'
import { IStorage } from '#/framework/vq/storage.ts'
import { IAdSdkService } from '#/ui/ad_sdk/ad_sdk_service.ts'

export function addBallAdService(container: ObjectContainer): void {
  container.registerSingleton(IAdSdkService, (it) => {
    const storage = it.getRequired(IStorage)
    const logger = it.getRequired(ILogger)
    return new AdSdkService((platform) =>
      platform === AdPlatform.taku ? new TakuSdkPlugin(storage) : new CjadsdkPlugin(storage, logger),
    )
  })
  container.registerSingleton(
    IHomeBloc,
    (it) =>
      new HomeBloc(
        it.getRequired(IAppConfigService),
        it.getRequired(IAdSdkService),
        it.getRequired(ICurrentUserService),
        it.getRequired(IStorage),
        it.getRequired(IAppService).versionName,
      ),
  )
}
