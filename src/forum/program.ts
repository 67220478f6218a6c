/*
 * Connects the forum to the app by giving it the routes, the factories of the forum's services and
 * a first load of the configuration.
 */
import type { PackageModule } from '#/core/contract/package_module.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { HttpService } from '#/core/http/http_service.ts'
import { forumRouter } from '#/forum/router.tsx'
import { IEditedTopics } from '#/forum/service/edited_topics.ts'
import { ForumConfigService, IForumConfigService } from '#/forum/service/forum_config_service.ts'
import { ForumRemoteService, IForumRemoteService } from '#/forum/service/forum_remote_service.ts'
import { EventSubject } from '#/framework/vq/subject.ts'

export const forumModule: PackageModule = {
  routes: forumRouter,
  register(container) {
    container.register(
      IForumRemoteService,
      (it) => new ForumRemoteService(HttpService.createHttpClient(it, HttpRequestUrlType.api)),
    )
    // Must be a singleton: whoever sends the id of a topic and whoever listens have to share one
    // subject.
    container.registerSingleton(IEditedTopics, () => new EventSubject<number>())
    container.registerSingleton(
      IForumConfigService,
      (it) => new ForumConfigService(it.getRequired(IForumRemoteService)),
    )
  },
  configure(container) {
    // Needs the registrations above. Nothing waits for this load, so the configuration may still
    // be missing when the first page reads it.
    void container.getRequired(IForumConfigService).load()
  },
}
