import type { PackageModule } from '#/core/contract/package_module.ts'
import { IMatchHeaderFeeds } from '#/match_detail/header/match_header_feed.ts'
import { MatchHeaderFeeds } from '#/match_detail/header/match_header_feeds.ts'
import { getMatchDetailTheme } from '#/match_detail/theme.ts'

export const matchDetailModule: PackageModule = {
  theme: { matchDetail: getMatchDetailTheme },
  register(container) {
    container.registerSingleton(IMatchHeaderFeeds, (it) => new MatchHeaderFeeds(it))
  },
}
