import { enumLookup } from '#/framework/vq/enum_lookup.ts'
import { toInt } from '#/framework/vq/value_ext.ts'
import { type Argument, flag, int, maybe, member, optional, page, text } from '#/framework/vq_router2/page.ts'
import { FootballJcOddsType } from '#/pages/type/football_jc_odds_type.ts'
import { MatchDetailTabType } from '#/pages/type/match_detail_tab_type.ts'
import { OddsType } from '#/pages/type/odds_type.ts'

export const FootballMatchDetail = page()('FootballMatchDetail', {
  matchId: int,
  defaultTab: maybe(member(MatchDetailTabType)),
  defaultChatRoomId: optional(text),
  defaultOddsType: maybe(member(OddsType)),
})

/** The match told in words. */
export const FootballTextLive = page()('FootballTextLive', { matchId: int })

/** How matches with the same odds ended. */
export const FootballMatchProbability = page()('FootballMatchProbability', { matchId: int })

/** How the odds of a lottery on a match have moved. */
export const FootballJcOddsDetail = page()('FootballJcOddsDetail', {
  matchId: int,
  oddsType: member(FootballJcOddsType),
})

/** This address has a number of its own for odds on the winner, but is also opened with the usual one. */
const winnerOdds = 4
const bookmakerOddsType: Argument<OddsType | undefined> = {
  read(text) {
    const number = toInt(text)
    return number === winnerOdds ? OddsType.europe : enumLookup<OddsType>(OddsType)(number)
  },
  write: (type) => (type === OddsType.europe ? winnerOdds : type),
}

/** How the odds of a bookmaker on a match have moved. */
export const FootballSBOddsDetail = page()('FootballSBOddsDetail', {
  matchId: int,
  oddsType: maybe(bookmakerOddsType),
  companyId: maybe(int),
  isHalf: optional(flag),
})

/** How the odds of a bookmaker on the corners of a match have moved. */
export const FootballCornerOddsDetail = page()('FootballCornerOddsDetail', {
  matchId: int,
  oddsType: member(OddsType),
  companyId: maybe(int),
  companyName: optional(text),
})

/** The page of a team, opened from one of its matches. */
export const FootballTeamHomePage = page()('FootballTeamHomePage', { teamId: int, matchId: maybe(int) })
