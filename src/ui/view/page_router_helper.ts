import { IVisibleService } from '#/core/contract/visible_service.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { getMarkUri, locationInApp } from '#/core/http/server_url.ts'
import { HomePageChannel } from '#/core/type/home_page_channel.ts'
import { Ioc } from '#/framework/vq/object_container.ts'
import { toIntOrNull } from '#/framework/vq/value_ext.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { getPath } from '#/framework/vq_router2/router_page.ts'
import { CommunityTopicDetail, PersonalHomePage, PlateDetail } from '#/pages/forum.ts'
import {
  MatchDatabaseBasketballDatabaseMain,
  MatchDatabaseBasketballDetailMain,
} from '#/pages/match_database_basketball.ts'
import {
  MatchDatabaseFootballDatabaseMain,
  MatchDatabaseFootballDetailMain,
} from '#/pages/match_database_football.ts'
import { BasketballMatchDetail } from '#/pages/match_detail_basketball.ts'
import { FootballMatchDetail } from '#/pages/match_detail_football.ts'
import { ProspectAuthorHome } from '#/pages/prospect.ts'
import { Web } from '#/pages/web.ts'

/** Goes back to the home page and chooses the tab that the path names. Does nothing if there is no such tab. */
function switchHomeTab(path: string) {
  const query = new URLSearchParams(path.split('?')[1])
  const channel = HomePageChannel.of(toIntOrNull(query.get('channel')))
  if (!channel || !Ioc.getRequired(IVisibleService).setCurrentHomePageChannel(channel)) return
  while (router.isCanPop) router.pop()
}

/**
 * The pages that a link in a user's text may open inside the app. They only show things, and do nothing in the reader's
 * name.
 */
const pagesForUserLinks = [
  FootballMatchDetail,
  BasketballMatchDetail,
  ProspectAuthorHome,
  CommunityTopicDetail,
  PersonalHomePage,
  PlateDetail,
  MatchDatabaseFootballDatabaseMain,
  MatchDatabaseFootballDetailMain,
  MatchDatabaseBasketballDatabaseMain,
  MatchDatabaseBasketballDetailMain,
].map(getPath)

/** Whether the address is that of an expert's article or page, which only shows something to read. */
function isExpertPage(address: string): boolean {
  const { origin, pathname } = new URL(address)
  const [path] = /\/(news|author)\/\d+\.html$/.exec(pathname) ?? []
  return path !== undefined && origin + pathname === getMarkUri(HttpRequestUrlType.api, path)
}

export const PageRouterHelper = {
  /**
   * Opens a link that a user has written, if it leads to a web address or to one of the pages above. Some addresses of
   * our own servers do something in the name of the logged-in user. So these pages don't learn who the reader is.
   */
  openUserLink(link: string): void {
    const address = locationInApp(link) ?? link
    const path = address.replace(/[?#].*/s, '').toLowerCase()
    if (pagesForUserLinks.includes(path)) void PageRouterHelper.navigatePath(address)
    else if (/^https?:\/\//.test(address) && URL.canParse(address))
      void router.navigate(new Web({ url: address, isDisableToken: !isExpertPage(address) }))
  },

  /**
   * Opens a link from a server, a notification or a web page. It can be a tab of the home page ("/home?channel=9"), a
   * web address or a location in the app. Returns the result of the opened page.
   */
  async navigatePath(link: string): Promise<unknown> {
    const path = locationInApp(link) ?? link
    if (/^\/home/i.test(path)) {
      switchHomeTab(path)
      return undefined
    }
    return /^https?:\/\//.test(path) ? router.navigate(new Web({ url: path })) : router.navigatePath(path)
  },
}
