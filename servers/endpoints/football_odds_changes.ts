/*
 * Tells how odds on one match moved, for a bookmaker and for the sports lottery. Both routes find
 * the match, get a history of moments with their prices, and turn each into a protobuf entry. The
 * bookmaker's entries also carry the score and the minute at the time of the change. The lottery's
 * entries say whether each price rose or fell.
 */
import {
  VqJcOddsDetail_VqLotteryType as Game,
  VqJcOddsDetail_VqChangeKind as Move,
  VqJcOddsDetailSchema,
} from '#/match_detail_football/protos/lottery_odds_pb.ts'
import {
  VqOddsDetailItem_VqEnumDetailType as Kind,
  VqLTSOddsDetailSchema,
} from '#/match_detail_football/protos/odds_detail_pb.ts'
import { crownId } from '../analysis/analysed_sport.ts'
import { lineHistory, winnerHistory } from '../football/odds_history.ts'
import { shownMinute } from '../football/shown_minute.ts'
import { endpoints, get } from '../http/endpoint.ts'
import { envelope, notFound, written } from '../http/reply.ts'
import { changeKind } from '../odds/change_kind.ts'
import { footballStateAt, kickOffOf } from '../season/football_match.ts'
import { LotteryGame } from '../season/lottery.ts'
import { lotteryOdds } from '../season/odds.ts'
import { footballMoments, oddsHistory } from '../season/odds_history.ts'

/**
 * The keys are the answers of changeKind, translated here into the numbers of this message.
 */
const kinds = { early: Kind.Early, live: Kind.Live, running: Kind.Score }
/**
 * Milliseconds are cut to whole seconds, so 1999 becomes 1. The seconds field is 64 bits wide and
 * takes a BigInt.
 */
const timestamp = (at: number) => ({ seconds: BigInt(Math.floor(at / 1000)) })

/** The numbers of the markets by "oddsType". For goals, "oddsType" 4 isn't here: it asks for the odds on the winner. */
const markets = { full: { 1: 0, 2: 1 }, half: { 1: 2, 2: 3 }, corners: { 3: 4, 4: 5 } } as Record<
  string,
  Record<string, number>
>

/**
 * Without an older price the default makes both equal, so the first known price counts as no move.
 * From 1.90 to 1.95 is UP.
 */
const moveOf = (price: number, older = price) =>
  price > older ? Move.UP : price < older ? Move.DOWN : Move.NONE

/** How the odds of one bookmaker, or of the lottery, changed before and during a match. */
export default endpoints(({ football, clock }) => [
  get('apk', '/phone/AnalyOddsDetail.aspx', ({ query }) => {
    const fixture = football.calendar.fixture(Number(query.scheid))
    if (!fixture) return notFound()
    const { oddsType = '', isHalf, json, companyId = crownId } = query
    const part = isHalf === '1' ? 'half' : 'full'
    // The mere presence of "json" selects corners, whatever its value. The half then plays no part
    // in choosing the market.
    const isOnCorners = json !== undefined
    // For the first half, "oddsType" 2 gives market 3; on corners, 3 gives market 4. A type that
    // isn't in the table gives undefined and leads to the odds on the winner.
    const market = markets[isOnCorners ? 'corners' : part]?.[oddsType]
    const company = Number(companyId)
    // Market 0 is a real market, so the test must be for undefined and not for a falsy value.
    // Entries with a line send it as drawOdds, even when it is 0; the others send the price of a
    // draw.
    const history =
      market === undefined
        ? winnerHistory(football, fixture, company, part, clock.now)
        : lineHistory(football, fixture, { companyId: company, market, num: 1 }, clock.now)
    const timeline = football.timeline(fixture)
    return envelope(
      written(VqLTSOddsDetailSchema, {
        list: history.map(({ at, market, isClosed }) => {
          // The score is taken at the moment of the change, not now, so older entries keep the
          // score that they were made at.
          const { goals, corners } = footballStateAt(timeline, at)
          const [homeScore, guestScore] = isOnCorners ? corners : goals
          return {
            happenTime: shownMinute(timeline, at),
            detailType: kinds[changeKind(fixture, kickOffOf(timeline), at)],
            homeScore,
            guestScore,
            odds: { homeOdds: market.home, drawOdds: market.line ?? market.draw, awayOdds: market.away },
            isClosed,
            modifyTime: timestamp(at),
          }
        }),
      }),
    )
  }),

  get('apk', '/phone/AnalyJcOddsDetail.aspx', ({ query: { scheid, oddsType } }) => {
    const fixture = football.calendar.fixture(Number(scheid))
    if (!fixture) return notFound()
    // Every value except "1" asks for the handicap odds.
    const type = oddsType === '1' ? Game.Spf : Game.Rf
    // A match without a number in the sports game has no such odds and gets an empty list, not an
    // error.
    const history = football.lottery.numberOf(fixture, LotteryGame.sports)
      ? oddsHistory(footballMoments(football, fixture, clock.now), (at) => {
          const { result, handicap } = lotteryOdds(fixture, at)
          return { market: type === Game.Spf ? result : handicap, isClosed: false }
        })
      : []
    return envelope(
      written(VqJcOddsDetailSchema, {
        scheduleId: fixture.id,
        type,
        jcOddsDetails: history.map(({ at, market }, index) => {
          // The history runs from the newest entry to the oldest, so the next index holds the
          // price before this one. The last entry has none, and moveOf reports no move for it.
          const older = history[index + 1]?.market
          return {
            rf: type === Game.Rf ? market.line : undefined,
            win: market.home,
            draw: market.draw,
            lose: market.away,
            winChangeKind: moveOf(market.home, older?.home),
            drawChangeKind: moveOf(market.draw!, older?.draw),
            loseChangeKind: moveOf(market.away, older?.away),
            changeTime: timestamp(at),
          }
        }),
      }),
    )
  }),
])
