import { SportsType } from '#/core/type/sports_type.ts'
import { double, flag, int, member, optional, page, text } from '#/framework/vq_router2/page.ts'
import { MatchInformationTabType } from '#/pages/type/match_information_tab_type.ts'

/** The area's tab of the home page. */
export const PiazzaMain = page()('PiazzaMain', { title: optional(text) })

/** The search for expert articles. */
export const ProspectSearch = page()('ProspectSearch')

export const ProspectAuthorHome = page()('ProspectAuthorHome', { authorTagId: int, isFromChatRoom: flag })

/** Articles that nobody asked for, at the end of an empty list. */
export const ProspectRandomArticleList = page()('ProspectRandomArticleList', {
  sportsType: member(SportsType),
  /** In pixels. */
  height: double,
})

/** The articles on a match and what belongs to them, which stand in the match's page. */
export const ProspectMatchInformation = page()('ProspectMatchInformation', {
  sportsType: member(SportsType),
  scheduleId: int,
  /** The teams. */
  homeName: optional(text),
  awayName: optional(text),
  defaultTab: optional(member(MatchInformationTabType)),
})

/** What an author sells, in a sheet over his chat room. */
export const ProspectShoppingCart = page()('ProspectShoppingCart', { authorTagId: int })

/** Floats over the chat room of an author and leads to his articles. */
export const ProspectChatRoomArticleFloating = page()('ProspectChatRoomArticleFloating', { userId: int })

/** Which authors are read or hit most. */
export const ProspectRank = page()('ProspectRank')

/** The user's own articles, in his publications. */
export const ProspectMyPublish = page()('ProspectMyPublish')
