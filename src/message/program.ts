import type { PackageModule } from '#/core/contract/package_module.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { HttpService } from '#/core/http/http_service.ts'
import { messageRouter } from '#/message/router.tsx'
import { IMessageRemoteService, MessageRemoteService } from '#/message/service/message_remote_service.ts'

export const messageModule: PackageModule = {
  routes: messageRouter,
  register(container) {
    container.register(
      IMessageRemoteService,
      (it) => new MessageRemoteService(HttpService.createHttpClient(it, HttpRequestUrlType.api)),
    )
  },
}
