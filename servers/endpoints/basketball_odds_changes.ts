/*
 * Serves the odds of a basketball match in lists and in histories. The two lists show the first
 * and the latest odds of each bookmaker together with an odds id, and the two detail paths take
 * such an id back and return all changes behind it. The last path is asked by bookmaker and market
 * instead, and adds the score and the time left at each change. All handlers run inside `ofMatch`,
 * which finds the match and wraps the answer.
 */
import { VqLqSbDetailSchema } from '#/match_detail_basketball/protos/odds_detail_pb.ts'
import {
  VqEuroAllOddsDetail_VqCompanyKind as CompanyKind,
  VqEuroAllOddsSchema,
  VqEuroOddsDetailSchema,
  VqMultiHandicapSchema,
  VqMultiOddsDetailSchema,
} from '#/match_detail_basketball/protos/odds_pb.ts'
import { crownId, seconds } from '../analysis/analysed_sport.ts'
import { isMarket, lineHistory, marketOf, partAskedFor, winnerQuote } from '../basketball/odds_history.ts'
import { endpoints, get } from '../http/endpoint.ts'
import { envelope, notFound, written } from '../http/reply.ts'
import type { ServerRequest } from '../http/request.ts'
import { companiesWithLines, lineOf, oddsIdOf } from '../odds/lines.ts'
import { returnRate, winnerOddsIdOf, withWinnerOddsId } from '../odds/winner_bookmakers.ts'
import { allWinnerOdds, winnerOddsHistory } from '../odds/winner_odds.ts'
import { periodName } from '../season/basketball_commentary.ts'
import { BasketballStatus } from '../season/basketball_match.ts'
import { type Fixture, hasTeams } from '../season/calendar.ts'
import type { Market } from '../season/odds.ts'
import { basketballMoments, oddsHistory } from '../season/odds_history.ts'

/**
 * The keys are the values of a bookmaker's `kind`, which is used directly as the index.
 */
const companyKinds = {
  main: CompanyKind.Primary,
  exchange: CompanyKind.Exchange,
  other: CompanyKind.Normal,
}

/**
 * Gives a market the field names of the messages, with the line in `drawOdds`. The Kelly figures
 * have the same shape and pass through here too.
 */
const values = ({ home, line, away }: Market) => ({ homeOdds: home, drawOdds: line, awayOdds: away })

/** The odds of all bookmakers on a match, and how each has changed them. */
export default endpoints(({ basketball, clock }) => {
  // Turns a function of a match into a handler. The function returns undefined when it has nothing
  // under the id it was asked for, and that becomes `notFound`, just like an unknown match. A
  // message without content is still an array, which is truthy, so it is sent as a normal answer.
  const ofMatch =
    (answer: (fixture: Fixture, query: ServerRequest['query']) => Uint8Array | undefined) =>
    ({ query }: ServerRequest) => {
      // `id` counts only if the query has no `scheid`.
      const fixture = basketball.calendar.fixture(Number(query.scheid ?? query.id))
      const body = fixture && answer(fixture, query)
      return body ? envelope(body) : notFound()
    }
  // The winner odds are looked up at these moments. `lineHistory` doesn't need them, as it takes
  // the present time itself.
  const moments = (fixture: Fixture) => basketballMoments(basketball, fixture, clock.now)

  /** The period and the time that is left, as on the scoreboard. Before and after the match there is none. */
  function happenTime(fixture: Fixture, at: number): string {
    const { status, clock: left } = basketball.state(fixture, at)
    if (status <= BasketballStatus.notStarted) return ''
    // The break has a fixed word and no time, since no period is running. Otherwise the name of
    // the period and the time left are joined by a space.
    return status === BasketballStatus.half ? '中场' : `${periodName(fixture, status)} ${left}`
  }

  return [
    get(
      'apk',
      '/Phone/BBOddsData/MultiHandicap.aspx',
      ofMatch((fixture, query) => {
        // Any other `oddskind`, or none, means the handicap.
        const market = marketOf(query.oddskind === '1' ? 'total' : 'handicap', partAskedFor(query))
        // Without teams the list of companies is empty, but the message still names the match.
        return written(VqMultiHandicapSchema, {
          scheduleId: fixture.id,
          companies: (hasTeams(fixture) ? companiesWithLines : []).map(({ id, names, nums }) => ({
            companyId: id,
            nameCn: names[0],
            nameEn: names[2],
            details: nums.map((num) => {
              // Company, market and number together identify a line. `oddsIdOf` makes the id from
              // them, and the detail path gets them back with `lineOf`.
              const line = { companyId: id, market, num }
              // The newest entry comes first, so `history[0]` holds the present odds and the last
              // entry the opening ones. The history must have at least one entry; with exactly
              // one, both are the same.
              const history = lineHistory(basketball, fixture, line, clock.now)
              return {
                oddsId: oddsIdOf(line),
                num,
                firstOdds: values(history.at(-1)!.market),
                realOdds: values(history[0]!.market),
                modifyTime: seconds(history[0]!.at),
              }
            }),
          })),
        })
      }),
    ),
    get(
      'apk',
      '/phone/bboddsdata/multihandicapdetail.aspx',
      ofMatch((fixture, { oddsid }) => {
        const line = lineOf(Number(oddsid))
        // The id comes from the query and may stand for a market that `lineHistory` doesn't take.
        // The check also narrows the type for the call below.
        if (!isMarket(line.market)) return undefined
        return written(VqMultiOddsDetailSchema, {
          oddsId: Number(oddsid),
          details: lineHistory(basketball, fixture, line, clock.now).map(({ at, market }) => ({
            odds: values(market),
            modifyTime: seconds(at),
          })),
        })
      }),
    ),

    get(
      'apk',
      '/Phone/lq1x2.aspx',
      ofMatch((fixture) => {
        const odds = allWinnerOdds(fixture, moments(fixture), winnerQuote(basketball, fixture))
        // A bookmaker without a later quote shows its first one as the present one, through the
        // default of `latest`. If there is no first quote either, all four odds stay undefined.
        return written(VqEuroAllOddsSchema, {
          scheduleId: fixture.id,
          details: odds.map(({ bookmaker, first, latest = first }) => ({
            companyId: bookmaker.id,
            name: bookmaker.name,
            homeWinFirst: first?.home,
            awayWinFirst: first?.away,
            homeWin: latest?.home,
            awayWin: latest?.away,
            companyKind: companyKinds[bookmaker.kind],
            oddsId: winnerOddsIdOf(bookmaker),
          })),
        })
      }),
    ),
    get(
      'apk',
      '/phone/bboddsdata/eurooddsdetail.aspx',
      ofMatch((fixture, { oddsid }) => {
        const bookmaker = withWinnerOddsId(fixture, oddsid)
        // An id that belongs to no bookmaker of this match ends in `notFound`.
        if (!bookmaker) return undefined
        const quoteAt = winnerQuote(basketball, fixture)
        return written(VqEuroOddsDetailSchema, {
          oddsId: Number(oddsid),
          details: winnerOddsHistory(fixture, bookmaker, moments(fixture), quoteAt).map(
            ({ at, market, kelly }) => ({
              odds: values(market),
              returnRates: returnRate(market),
              kellyIndex: values(kelly),
              modifyTime: seconds(at),
            }),
          ),
        })
      }),
    ),

    get(
      'apk',
      '/phone/LqAnalyOddsDetail.aspx',
      ofMatch((fixture, query) => {
        const companyId = Number(query.asianCId ?? crownId)
        const market = marketOf(query.oddsType === '2' ? 'total' : 'handicap', partAskedFor(query))
        // Type 3 asks for the winner, and `market` isn't used then. Otherwise the history is that
        // of the company's line number 1. Both give entries with `at`, `market` and `isClosed`, so
        // one mapping serves both.
        const history =
          query.oddsType === '3'
            ? oddsHistory(moments(fixture), (at) => winnerQuote(basketball, fixture)(companyId, at))
            : lineHistory(basketball, fixture, { companyId, market, num: 1 }, clock.now)
        return written(VqLqSbDetailSchema, {
          scheduleID: fixture.id,
          detailList: history.map(({ at, market, isClosed }) => {
            // The state is taken at the time of the change, not at the present, so each row shows
            // the score that stood when the odds moved.
            const { status, score } = basketball.state(fixture, at)
            return {
              happenTime: happenTime(fixture, at),
              score: status === BasketballStatus.notStarted ? '' : score.join('-'),
              ...values(market),
              matchTime: seconds(at),
              isClosed,
            }
          }),
        })
      }),
    ),
  ]
})
