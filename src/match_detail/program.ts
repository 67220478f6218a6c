/*
 * Hands the application what this area adds to it: routes, a theme and services. `register` gives
 * the container a factory for each service, and the factory takes what it needs, such as the
 * storage or an HTTP client, from the container it is called with.
 */
import type { PackageModule } from '#/core/contract/package_module.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { HttpService } from '#/core/http/http_service.ts'
import { IStorage } from '#/framework/vq/storage.ts'
import { ChatRemoteService, IChatRemoteService } from '#/match_detail/chat/chat_remote_service.ts'
import { IMatchHeaderFeeds } from '#/match_detail/header/match_header_feed.ts'
import { MatchHeaderFeeds } from '#/match_detail/header/match_header_feeds.ts'
import {
  IMatchDetailAnimateBloc,
  MatchDetailAnimateBloc,
} from '#/match_detail/media/match_detail_animate_bloc.ts'
import { matchDetailRouter } from '#/match_detail/router.tsx'
import { IMatchDetailService, MatchDetailService } from '#/match_detail/service/match_detail_service.ts'
import { getMatchDetailTheme } from '#/match_detail/theme.ts'

export const matchDetailModule: PackageModule = {
  routes: matchDetailRouter,
  theme: { matchDetail: getMatchDetailTheme },
  register(container) {
    container.registerSingleton(
      IMatchDetailService,
      (it) => new MatchDetailService(HttpService.createHttpClient(it)),
    )
    container.registerSingleton(
      IMatchDetailAnimateBloc,
      (it) => new MatchDetailAnimateBloc(it.getRequired(IStorage)),
    )
    container.registerSingleton(IMatchHeaderFeeds, (it) => new MatchHeaderFeeds(it))
    // Unlike the services above, this one is not registered as a singleton, so callers must not
    // count on sharing one instance. Its client is also made for another type of URL.
    container.register(
      IChatRemoteService,
      (it) => new ChatRemoteService(HttpService.createHttpClient(it, HttpRequestUrlType.api)),
    )
  },
}
