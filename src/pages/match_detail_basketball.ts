import { int, maybe, member, optional, page, text } from '#/framework/vq_router2/page.ts'
import { BasketballMatchDetailTabType } from '#/pages/type/basketball_match_detail_tab_type.ts'
import { MatchInformationTabType } from '#/pages/type/match_information_tab_type.ts'
import { OddsType } from '#/pages/type/odds_type.ts'
import { PlayPeriod } from '#/pages/type/play_period.ts'

export const BasketballMatchDetail = page()('BasketballMatchDetail', {
  matchId: int,
  initialType: maybe(member(BasketballMatchDetailTabType)),
  defaultChatRoomId: optional(text),
  defaultOddsType: maybe(member(OddsType)),
  /** The kind of texts to begin with, if the tab with the texts about the match is opened. */
  informationTab: maybe(member(MatchInformationTabType)),
})

/** The commentary on a match in words. */
export const BasketballTextLive = page()('BasketballTextLive', { matchId: int })

/** The history of a bookmaker's odds on a match. */
export const BasketbalOddsDetails = page()('BasketbalOddsDetails', {
  matchId: int,
  oddsType: optional(member(OddsType)),
  companyId: optional(int),
  initialPlayPeriod: optional(member(PlayPeriod)),
})

/** The page of a team. */
export const BasketballTeamMain = page()('BasketballTeamMain', { teamId: int })
