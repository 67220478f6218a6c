/*
 * Tells the container how to build the services around the remote configuration. The remote
 * service wraps an HTTP client for the API, and the notice, spot, configuration and activation
 * services are built on top of it. Their factories fetch what they need from the container by key.
 */
import { ActiveAppService, IActiveAppService } from '#/app/config/service/active_app_service.ts'
import { AppConfigService } from '#/app/config/service/app_config_service.ts'
import { ConfigRemoteService, IConfigRemoteService } from '#/app/config/service/config_remote_service.ts'
import { NoticeService } from '#/app/config/service/notice_service.ts'
import { SpotService } from '#/app/config/service/spot_service.ts'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { IAppService } from '#/core/contract/app_service.ts'
import { IDeviceService } from '#/core/contract/device_service.ts'
import { IHttpAuthenticationTokenManager } from '#/core/contract/http_authentication_token_manager.ts'
import { INoticeService } from '#/core/contract/notice_service.ts'
import { ISpotService } from '#/core/contract/spot_service.ts'
import { ITimeService } from '#/core/contract/time_service.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { HttpService } from '#/core/http/http_service.ts'
import type { ObjectContainer } from '#/framework/vq/object_container.ts'
import { IStorage } from '#/framework/vq/storage.ts'

export function addBallConfigService(container: ObjectContainer): void {
  // The app, device, storage, time and token services used by the factories aren't registered in
  // this function. They must be in the container by the time a service that needs them is built.
  container.register(
    IConfigRemoteService,
    (it) =>
      new ConfigRemoteService(
        HttpService.createHttpClient(it, HttpRequestUrlType.api),
        it.getRequired(IAppService),
      ),
  )
  container.registerSingleton(INoticeService, (it) => new NoticeService(it.getRequired(IConfigRemoteService)))
  container.registerSingleton(ISpotService, (it) => new SpotService(it.getRequired(IConfigRemoteService)))
  // The dependencies go in as one object with names, so their order here has no meaning.
  container.registerSingleton(
    IAppConfigService,
    (it) =>
      new AppConfigService({
        remoteService: it.getRequired(IConfigRemoteService),
        appService: it.getRequired(IAppService),
        deviceService: it.getRequired(IDeviceService),
        storage: it.getRequired(IStorage),
        timeService: it.getRequired(ITimeService),
        tokenManager: it.getRequired(IHttpAuthenticationTokenManager),
      }),
  )
  // The arguments are positional and must follow the order of the constructor.
  container.registerSingleton(
    IActiveAppService,
    (it) =>
      new ActiveAppService(
        it.getRequired(IAppService),
        it.getRequired(IDeviceService),
        it.getRequired(IConfigRemoteService),
      ),
  )
}
