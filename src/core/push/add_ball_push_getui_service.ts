import { IAppService } from '#/core/contract/app_service.ts'
import { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { IDeviceService } from '#/core/contract/device_service.ts'
import { IPushRemoteService, IPushService } from '#/core/contract/push_service.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { HttpService } from '#/core/http/http_service.ts'
import { PushRemoteService } from '#/core/push/push_remote_service.ts'
import { PushService } from '#/core/push/push_service.ts'
import { ILogger } from '#/framework/vq/logger.ts'
import type { ObjectContainer } from '#/framework/vq/object_container.ts'
import { IStorage } from '#/framework/vq/storage.ts'

export function addBallPushGetuiService(container: ObjectContainer): void {
  container.register(
    IPushRemoteService,
    (it) =>
      new PushRemoteService(
        HttpService.createHttpClient(it, HttpRequestUrlType.api),
        it.getRequired(IDeviceService),
        it.getRequired(IAppService),
      ),
  )
  container.registerSingleton(
    IPushService,
    (it) =>
      new PushService(
        it.getRequired(IStorage),
        it.getRequired(IPushRemoteService),
        it.getRequired(ICurrentUserService),
        it.getRequired(ILogger),
      ),
  )
}

/** Starts the notifications. */
export async function configurePush(container: ObjectContainer): Promise<void> {
  try {
    await container.getRequired(IPushService).setupPush()
  } catch (error) {
    container.getRequired(ILogger).e('No notifications will come', error)
  }
}
