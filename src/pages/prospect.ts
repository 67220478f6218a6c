import { SportsType } from '#/core/type/sports_type.ts'
import { double, flag, int, member, optional, page, text } from '#/framework/vq_router2/page.ts'
import { MatchInformationTabType } from '#/pages/type/match_information_tab_type.ts'

/** The tab of the home page with the experts' articles. */
export const PiazzaMain = page()('PiazzaMain', { title: optional(text) })

/** The search for expert articles. */
export const ProspectSearch = page()('ProspectSearch')

export const ProspectAuthorHome = page()('ProspectAuthorHome', { authorTagId: int, isFromChatRoom: flag })

/** A selection of articles by the servers. It stands at the end of an empty list. */
export const ProspectRandomArticleList = page()('ProspectRandomArticleList', {
  sportsType: member(SportsType),
  /** The height in pixels. */
  height: double,
})

/** The articles on a match, with the plans, predictions and topics about it. They stand inside the match's page. */
export const ProspectMatchInformation = page()('ProspectMatchInformation', {
  sportsType: member(SportsType),
  scheduleId: int,
  /** The names of the teams. */
  homeName: optional(text),
  awayName: optional(text),
  defaultTab: optional(member(MatchInformationTabType)),
})

/** What an author sells, in a sheet over the author's chat room. */
export const ProspectShoppingCart = page()('ProspectShoppingCart', { authorTagId: int })

/** A button that floats over an author's chat room and leads to the author's articles. */
export const ProspectChatRoomArticleFloating = page()('ProspectChatRoomArticleFloating', { userId: int })

/** The rankings of authors. */
export const ProspectRank = page()('ProspectRank')

/** The user's own articles. They stand inside the page of the user's publications. */
export const ProspectMyPublish = page()('ProspectMyPublish')
