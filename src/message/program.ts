/*
 * Plugs the message pages into the app by handing over their routes and registering what their
 * blocs ask the container for.
 */
import type { PackageModule } from '#/core/contract/package_module.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { HttpService } from '#/core/http/http_service.ts'
import { EventSubject } from '#/framework/vq/subject.ts'
import { ISenderMessageSettingChanges } from '#/message/model/sender_message_setting_change_model.ts'
import { messageRouter } from '#/message/router.tsx'
import { IMessageRemoteService, MessageRemoteService } from '#/message/service/message_remote_service.ts'

export const messageModule: PackageModule = {
  routes: messageRouter,
  register(container) {
    container.register(
      IMessageRemoteService,
      (it) => new MessageRemoteService(HttpService.createHttpClient(it, HttpRequestUrlType.api)),
    )
    // The settings bloc sends into this subject and the other message blocs listen to it, so they
    // must be given the same instance. With separate ones a change would reach nobody.
    container.registerSingleton(ISenderMessageSettingChanges, () => new EventSubject())
  },
}
