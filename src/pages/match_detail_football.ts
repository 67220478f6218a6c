import { enumLookup } from '#/framework/vq/enum_lookup.ts'
import { toInt } from '#/framework/vq/value_ext.ts'
import { type Argument, flag, int, maybe, member, optional, page, text } from '#/framework/vq_router2/page.ts'
import { FootballJcOddsType } from '#/pages/type/football_jc_odds_type.ts'
import { MatchDetailTabType } from '#/pages/type/match_detail_tab_type.ts'
import { MatchInformationTabType } from '#/pages/type/match_information_tab_type.ts'
import { OddsType } from '#/pages/type/odds_type.ts'

export const FootballMatchDetail = page()('FootballMatchDetail', {
  matchId: int,
  defaultTab: maybe(member(MatchDetailTabType)),
  defaultChatRoomId: optional(text),
  defaultOddsType: maybe(member(OddsType)),
  /** The kind of texts to begin with, if the tab with the texts about the match is opened. */
  informationTab: maybe(member(MatchInformationTabType)),
})

/** The commentary on a match in words. */
export const FootballTextLive = page()('FootballTextLive', { matchId: int })

/** The results of earlier matches that had the same odds. */
export const FootballMatchProbability = page()('FootballMatchProbability', { matchId: int })

/** The history of the sports lottery's odds on a match. */
export const FootballJcOddsDetail = page()('FootballJcOddsDetail', {
  matchId: int,
  oddsType: member(FootballJcOddsType),
})

/** In this page's address, odds on the winner have a number of their own. The number of `OddsType` is accepted too. */
const winnerOdds = 4
const bookmakerOddsType: Argument<OddsType | undefined> = {
  read(text) {
    const number = toInt(text)
    return number === winnerOdds ? OddsType.europe : enumLookup<OddsType>(OddsType)(number)
  },
  write: (type) => (type === OddsType.europe ? winnerOdds : type),
}

/** The history of a bookmaker's odds on a match. */
export const FootballSBOddsDetail = page()('FootballSBOddsDetail', {
  matchId: int,
  oddsType: maybe(bookmakerOddsType),
  companyId: maybe(int),
  isHalf: optional(flag),
})

/** The history of a bookmaker's odds on the corners of a match. */
export const FootballCornerOddsDetail = page()('FootballCornerOddsDetail', {
  matchId: int,
  oddsType: member(OddsType),
  companyId: maybe(int),
  companyName: optional(text),
})

/** The page of a team, opened from one of its matches. */
export const FootballTeamHomePage = page()('FootballTeamHomePage', { teamId: int, matchId: maybe(int) })
