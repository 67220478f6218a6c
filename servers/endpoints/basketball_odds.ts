import { endpoints, get } from '../http/endpoint.ts'
import { type Reply, text, xml } from '../http/reply.ts'
import { records } from '../http/text_feed.ts'
import type { Fixture } from '../season/calendar.ts'
import { LotteryGame } from '../season/lottery.ts'
import { basketballOdds, hasListedOdds, type Odds } from '../season/odds.ts'

/** The odds for the live list: all odds of a bookmaker, or only those that changed lately. */
export default endpoints(({ basketball, clock }) => {
  const today = () => basketball.live(clock.now).filter(hasListedOdds)
  const inGame = () => basketball.liveInGame(LotteryGame.sports, clock.now)
  const oddsNow = (fixture: Fixture, bookmakerId: number) =>
    basketballOdds(basketball, fixture, bookmakerId, clock.now)
  const hasMoved = (bookmakerId: number) => (fixture: Fixture) =>
    JSON.stringify(oddsNow(fixture, bookmakerId)) !==
    JSON.stringify(basketballOdds(basketball, fixture, bookmakerId, clock.newsSince))

  /** The odds of these matches. `gap` empty fields stand between the odds on the total and those on the winner. */
  function document(fixtures: readonly Fixture[], bookmakerId: number, gap: number): Reply {
    const list = fixtures.map((fixture) => {
      const { handicap, total, result } = oddsNow(fixture, bookmakerId)
      const lines = [handicap.line, handicap.home, handicap.away, total.line, total.home, total.away]
      return `<m>${[fixture.id, ...lines, ...Array(gap).fill(''), result.home, result.away].join()}</m>`
    })
    return xml(`<c>${list.join('')}</c>`)
  }

  /** The lottery's odds in three sections: the winner, the handicap as points given to the home side, the total. */
  function lotteryOdds(fixtures: readonly Fixture[], before: string): Reply {
    const section = (values: (odds: Odds) => (number | undefined)[]) =>
      records(fixtures.map((fixture) => `${fixture.id}^${before}${values(oddsNow(fixture, 0)).join('^')}`))
    return text(
      [
        section(({ result }) => [result.home, result.away]),
        section(({ handicap }) => [handicap.home, handicap.away, -handicap.line!]),
        section(({ total }) => [total.home, total.away, total.line]),
      ].join('$'),
    )
  }

  return [
    get('txt', '/phone/odds/nbaGoal:id.xml', ({ params }) => document(today(), Number(params.id), 1)),
    get('txt', '/phone/odds/ch_nbaGoal:id.xml', ({ params }) =>
      document(today().filter(hasMoved(Number(params.id))), Number(params.id), 6),
    ),
    get('txt', '/phone/odds/odds_jc_lq.txt', () => lotteryOdds(inGame(), '^^^')),
    get('txt', '/phone/odds/oddsChange_jc_lq.txt', () => lotteryOdds(inGame().filter(hasMoved(0)), '')),
  ]
})
