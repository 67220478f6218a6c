/*
 * Writes odds as short text records, in XML for bookmakers and in plain text for two lottery
 * games. Each kind of record comes from a function of a match and a moment. The full lists call it
 * for now, and the lists of changes also call it for clock.newsSince and compare, so both always
 * have the same format.
 */
import { endpoints, get } from '../http/endpoint.ts'
import { type Reply, text, xml } from '../http/reply.ts'
import { records } from '../http/text_feed.ts'
import type { Fixture } from '../season/calendar.ts'
import { LotteryGame } from '../season/lottery.ts'
import { footballOdds, hasListedOdds, lotteryOdds } from '../season/odds.ts'

/** The odds for the live list: all odds of a bookmaker, or only those that changed lately. */
export default endpoints(({ football, clock }) => {
  // The bookmaker is given first, which leaves a function of match and moment that fits ToRecord
  // like those of the lottery.
  const bookmakerRecord = (bookmakerId: number) => (fixture: Fixture, at: number) => {
    const { handicap, result, total, isClosed } = footballOdds(football, fixture, bookmakerId, at)
    // One flag for the whole bookmaker fills the last three fields alike.
    const closed = isClosed ? 1 : 0
    return [
      ...[fixture.id, bookmakerId, handicap.line, handicap.home, handicap.away, 0],
      ...[result.home, result.draw, result.away, 0],
      ...[total.line, total.home, total.away, ''],
      ...[closed, closed, closed],
    ].join()
  }

  const sportsRecord = (fixture: Fixture, at: number) => {
    const { result, handicap } = lotteryOdds(fixture, at)
    const { line, home, draw, away } = handicap
    return [fixture.id, result.home, result.draw, result.away, line, home, draw, away].join('^')
  }

  // The single game sends only the handicap odds, without the plain result that sportsRecord puts
  // first.
  const singleRecord = (fixture: Fixture, at: number) => {
    const { line, home, draw, away } = lotteryOdds(fixture, at).handicap
    return [fixture.id, line, home, draw, away].join('^')
  }

  type ToRecord = (fixture: Fixture, at: number) => string
  const all = (fixtures: readonly Fixture[], toRecord: ToRecord) =>
    fixtures.map((fixture) => toRecord(fixture, clock.now))
  // Compares the finished texts, so a change in any field sends the whole record again. A price
  // that went from 0.90 to 0.95 and back between the two moments leaves equal texts and isn't
  // sent.
  const moved = (fixtures: readonly Fixture[], toRecord: ToRecord) =>
    fixtures.flatMap((fixture) => {
      const record = toRecord(fixture, clock.now)
      return record === toRecord(fixture, clock.newsSince) ? [] : record
    })

  // This is a function because the live matches depend on the clock and must be looked up again at
  // each request.
  const today = () => football.live(clock.now).filter(hasListedOdds)
  const inGame = (game: number) => football.liveInGame(game, clock.now)
  const document = (list: readonly string[]): Reply =>
    xml(`<c>${list.map((record) => `<m>${record}</m>`).join('')}</c>`)

  return [
    get('txt', '/phone/goal:id.xml', ({ params }) =>
      document(all(today(), bookmakerRecord(Number(params.id)))),
    ),
    get('txt', '/phone/ch_goal:id.xml', ({ params }) =>
      document(moved(today(), bookmakerRecord(Number(params.id)))),
    ),
    get('txt', '/phone/txt/odds_jc.txt', () => text(records(all(inGame(LotteryGame.sports), sportsRecord)))),
    get('txt', '/phone/txt/change_jc.txt', () =>
      text(records(moved(inGame(LotteryGame.sports), sportsRecord))),
    ),
    get('txt', '/phone/odds/odds_beidan.txt', () =>
      text(records(all(inGame(LotteryGame.single), singleRecord))),
    ),
    get('txt', '/phone/odds/oddschange_beidan.txt', () =>
      text(records(moved(inGame(LotteryGame.single), singleRecord))),
    ),
  ]
})
