/*
 * Answers two requests about a football match's odds on home, draw and away: a script with one row
 * per bookmaker, and a text feed with the changes of a single bookmaker. Both find the fixture,
 * collect its moments as of the clock's time and hand them to the odds module together with a
 * function that prices a bookmaker at a given time. What comes back is rounded and laid out by
 * position, so the order of the values is the format.
 */
import { chinaTime } from '../clock.ts'
import { endpoints, get } from '../http/endpoint.ts'
import { notFound, text } from '../http/reply.ts'
import { records } from '../http/text_feed.ts'
import { returnRate, winnerOddsIdOf, withWinnerOddsId } from '../odds/winner_bookmakers.ts'
import { allWinnerOdds, winnerOddsHistory } from '../odds/winner_odds.ts'
import type { Fixture } from '../season/calendar.ts'
import { footballOdds, type Market } from '../season/odds.ts'
import { footballMoments } from '../season/odds_history.ts'

/**
 * Rounds to two decimals: 1.8349 becomes 183.49, then 183, then 1.83.
 */
const rounded = (value: number) => Math.round(value * 100) / 100
/**
 * A missing market still fills three cells, so the columns after it keep their places.
 */
const prices = (market: Market | undefined) =>
  market ? [rounded(market.home), rounded(market.draw!), rounded(market.away)] : [null, null, null]

/** The odds of all bookmakers on the winner of a match, and how one of them has changed them. */
export default endpoints(({ football, clock }) => {
  // Takes the fixture first and returns the function that the odds module calls with a bookmaker
  // and a time.
  const quotes = (fixture: Fixture) => (bookmakerId: number, at: number) => {
    const { result, isClosed } = footballOdds(football, fixture, bookmakerId, at)
    return { market: result, isClosed }
  }

  return [
    get('txt', '/1x2/:id.js', ({ params }) => {
      const fixture = football.calendar.fixture(Number(params.id))
      if (!fixture) return notFound()
      const moments = footballMoments(football, fixture, clock.now)
      // A row has 17 cells: three for the bookmaker, four groups of three prices, and two flags
      // that are 1 or 0.
      const rows = allWinnerOdds(fixture, moments, quotes(fixture)).map(({ bookmaker, ...odds }) => [
        bookmaker.id,
        bookmaker.name,
        winnerOddsIdOf(bookmaker),
        ...prices(odds.first),
        ...prices(odds.latest),
        ...prices(odds.firstKelly),
        ...prices(odds.latestKelly),
        Number(bookmaker.kind === 'main'),
        Number(bookmaker.kind === 'exchange'),
      ])
      return text(`var odds = ${JSON.stringify(rows)};`)
    }),

    get('txt', '/phone/1x2EuroDetail.aspx', ({ query: { ScheID, OddsID } }) => {
      const fixture = football.calendar.fixture(Number(ScheID))
      // An unknown match leaves this undefined too, so the check below covers both cases.
      const bookmaker = fixture && withWinnerOddsId(fixture, OddsID)
      if (!bookmaker) return notFound()
      const moments = footballMoments(football, fixture, clock.now)
      // Each change becomes one record: three prices, the return rate, three Kelly values and the
      // time, joined by "^". The prices have two decimals even when they are round, so 2 is sent
      // as "2.00".
      const history = winnerOddsHistory(fixture, bookmaker, moments, quotes(fixture))
      return text(
        records(
          history.map(({ at, market, kelly }) =>
            [...prices(market), rounded(returnRate(market)), ...prices(kelly)]
              .map((value) => value!.toFixed(2))
              .concat(chinaTime(at))
              .join('^'),
          ),
        ),
      )
    }),
  ]
})
