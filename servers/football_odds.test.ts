/*
 * Checks that the lists of odds, the histories of single prices and the results of earlier bets
 * agree with each other at chosen moments of a match. Each test starts a match, sets the clock,
 * reads the current price from one page and the history from another, and compares the two. The
 * histories come with the newest price first, so their first entry is held against the current
 * price and their last against the opening one.
 */
import { fromBinary } from '@bufbuild/protobuf'
import { expect, test } from 'vitest'
import { VqCornerDatasSchema, VqCornerOddsSchema } from '#/match_detail_football/protos/corner_odds_pb.ts'
import { VqCornerEventsSchema } from '#/match_detail_football/protos/live_pb.ts'
import { VqJcOddsDetailSchema } from '#/match_detail_football/protos/lottery_odds_pb.ts'
import {
  VqOddsDetailItem_VqEnumDetailType as Kind,
  VqLTSOddsDetailSchema,
} from '#/match_detail_football/protos/odds_detail_pb.ts'
import {
  VqMultiHandicapDetailPtoSchema,
  VqMultiHandicapPtoSchema,
} from '#/match_detail_football/protos/odds_pb.ts'
import footballControl from './endpoints/football_control.ts'
import footballMatch from './endpoints/football_match.ts'
import footballOdds from './endpoints/football_odds.ts'
import oddsChanges from './endpoints/football_odds_changes.ts'
import oddsLines from './endpoints/football_odds_lines.ts'
import otherOdds from './endpoints/football_odds_others.ts'
import oddsOnWinner from './endpoints/football_odds_winner.ts'
import { minute } from './season/calendar.ts'
import { LotteryGame } from './season/lottery.ts'
import { opensBefore } from './season/odds.ts'
import { ask, askPayload } from './test_ask.ts'
import { createWorld } from './world.ts'

const evening = Date.parse('2026-12-31T12:30:00Z')
/**
 * Rounds texts to 32-bit floats, as the messages store them, so that exact comparison works. A
 * missing field becomes NaN.
 */
const floats = (list: readonly (string | undefined)[]) => list.map((it) => Math.fround(Number(it)))

function startedMatch() {
  const world = createWorld({})
  const { football, clock } = world
  clock.set(evening, 0)
  // The match must also be in the sports lottery, because one of the tests reads its lottery odds.
  const fixture = football
    .live(evening)
    .find(
      (it) =>
        it.competition.isHot && !it.competition.isUnkind && football.lottery.numberOf(it, LotteryGame.sports),
    )!
  football.start(fixture, evening)
  const scheid = String(fixture.id)
  // In the lists, listed finds the record by its id at the start of the text or after ">" or "!",
  // and reads up to the next "<" or "!". This suits both the XML lists and the plain ones, which
  // differ in their separator.
  return {
    world,
    fixture,
    scheid,
    at: (minutes: number) => clock.set(evening + minutes * minute, 0),
    order: (query: Record<string, string>) => ask(footballControl(world), `/football/${scheid}`, { query }),
    /** The record of the match in a list of odds. */
    listed: async (path: string, separator: string) =>
      new RegExp(`(?<=^|>|!)${scheid}[^<!]*`)
        .exec(String(await ask(footballOdds(world), path, {})))![0]
        .split(separator),
    // The history of one market at a single bookmaker, newest first; isHalf '0' is the default.
    changes: async (oddsType: string, isHalf = '0') => {
      const query = { scheid, oddsType, isHalf, companyId: '3' }
      const body = await askPayload(oddsChanges(world), '/phone/AnalyOddsDetail.aspx', { query })
      return fromBinary(VqLTSOddsDetailSchema, body).list
    },
    lines: async (oddskind: string, half = '0') => {
      const query = { scheid, oddskind, half }
      const body = await askPayload(oddsLines(world), '/Phone/FBOddsData/MultiHandicap.aspx', { query })
      return fromBinary(VqMultiHandicapPtoSchema, body).companies
    },
    // Takes the id of a line that lines has returned.
    line: async (oddsId: number) => {
      const query = { scheid, oddsid: String(oddsId) }
      const body = await askPayload(oddsLines(world), '/Phone/FBOddsData/MultiHandicapDetail.aspx', { query })
      return fromBinary(VqMultiHandicapDetailPtoSchema, body).details
    },
  }
}

test('At any moment the newest price of a history is the one in the lists, also while the market is closed', async () => {
  const { at, order, listed, changes } = startedMatch()
  const closedAt: number[] = []
  // Moments before the match, in both halves and after the end, when the market is closed for
  // good.
  for (const minutes of [-100, -3, 20.4, 33.3, 50, 71.7, 90, 140]) {
    at(minutes)
    // Ordered just before the lists are read, so this moment falls into the time when the market
    // is closed.
    if (minutes === 33.3) await order({ what: 'goal' })
    const record = await listed('/phone/goal3.xml', ',')
    // The last field of a record tells whether the market is closed.
    const isClosed = record.at(-1) === '1'
    if (isClosed) closedAt.push(minutes)
    // For each market, the fields of the record that hold the home, draw and away values. In the
    // first two the middle value is the line, which the record puts before the prices, hence 3, 2,
    // 4.
    for (const [type, fields] of [
      ['1', [3, 2, 4]],
      ['2', [11, 10, 12]],
      ['4', [6, 7, 8]],
    ] as const) {
      const history = await changes(type)
      const { odds, ...newest } = history[0]!
      const prices = [odds!.homeOdds, odds!.drawOdds, odds!.awayOdds]
      // Minute and market are in both lists so that a failure tells where it happened.
      expect([minutes, type, newest.isClosed, ...prices]).toEqual([
        minutes,
        type,
        isClosed,
        ...floats(fields.map((field) => record[field])),
      ])
      // The newest price belongs to the time before the kick-off or to the running match, while
      // the oldest remains an early one.
      expect([newest.detailType, history.at(-1)!.detailType]).toEqual([
        minutes < 0 ? Kind.Live : Kind.Score,
        Kind.Early,
      ])
      const times = history.map(({ modifyTime }) => Number(modifyTime!.seconds))
      expect(times).toEqual([...times].sort((a, b) => b - a))
    }
  }
  // The market must be closed right after the goal and after the match, and open at 20.4. The
  // other moments may fall either way.
  expect(closedAt).toEqual(expect.arrayContaining([33.3, 140]))
  expect(closedAt).not.toContain(20.4)
})

test("Each line's history leads from the price that it opened with to the latest", async () => {
  const { world, fixture, at, lines, line } = startedMatch()
  // The first digit is the kind of odds, the second says whether they are for the first half: '10'
  // is kind 1 for the whole match.
  const markets = ['00', '10', '01', '11', '20', '30'] as const
  const all = async () => {
    const companies = await Promise.all(markets.map(([kind, half]) => lines(kind!, half)))
    return companies.flat().flatMap(({ details }) => details)
  }
  // At the moment when the odds open, the current prices are the opening prices, so they are noted
  // by id for later.
  world.clock.set(fixture.startsAt - opensBefore, 0)
  const opening = new Map((await all()).map((it) => [it.oddsId, [it.homeOdds, it.drawOdds, it.awayOdds]]))
  // Twice as long before the kick-off nothing has changed yet, and the history must still hold one
  // price.
  world.clock.set(fixture.startsAt - 2 * opensBefore, 0)
  expect(await line((await all())[0]!.oddsId)).toHaveLength(1)
  at(52)
  const details = await all()
  // A map holds each id once, so equal numbers mean that no id was repeated at the opening and
  // that the count of lines has stayed the same.
  expect(opening.size).toBe(details.length)
  for (const it of details) {
    const history = (await line(it.oddsId)).map(({ homeOdds, drawOdds, awayOdds }) => [
      homeOdds,
      drawOdds,
      awayOdds,
    ])
    // The first entry is the current price and the last one the price noted at the opening.
    expect([history[0], history.at(-1)]).toEqual([
      [it.homeOdds, it.drawOdds, it.awayOdds],
      opening.get(it.oddsId),
    ])
    expect([it.firstHomeOdds, it.firstDrawOdds, it.firstAwayOdds]).toEqual(opening.get(it.oddsId))
  }
})

test('The lottery pays what its list says, with and without a handicap', async () => {
  const { world, scheid, at, listed } = startedMatch()
  // Once before the match and once during it.
  for (const minutes of [-100, 30]) {
    at(minutes)
    // Fields 1 to 3 are the prices without a handicap; fields 4 to 7 are the handicap and its
    // three prices.
    const record = floats(await listed('/phone/txt/odds_jc.txt', '^'))
    for (const oddsType of ['0', '1']) {
      const query = { scheid, oddsType }
      const body = await askPayload(oddsChanges(world), '/phone/AnalyJcOddsDetail.aspx', { query })
      // The empty default turns a missing history into undefined values, so the comparison below
      // fails with a clear difference instead of an exception.
      const [{ rf, win, draw, lose } = {}] = fromBinary(VqJcOddsDetailSchema, body).jcOddsDetails
      // Type '0' is the bet with a handicap. Type '1' has none, so rf must be absent.
      expect([rf, win, draw, lose]).toEqual(
        oddsType === '0' ? record.slice(4, 8) : [undefined, ...record.slice(1, 4)],
      )
    }
  }
})

test('Every bookmaker’s odds on the winner are the latest ones in the history', async () => {
  const { world, scheid, at, listed } = startedMatch()
  at(40)
  const feed = oddsOnWinner(world)
  // The file is a script with one assignment. What stands between the equals sign and the last
  // semicolon is JSON.
  const [, rows] = /^var odds = (.*);$/.exec(String(await ask(feed, `/1x2/${scheid}.js`, {})))!
  const odds: (number | string | null)[][] = JSON.parse(rows!)
  expect(odds.length).toBeGreaterThan(140)
  expect(odds.every((row) => row.length === 17)).toBe(true)
  const crown = await listed('/phone/goal3.xml', ',')
  // The first row must show the same three prices as the general list, which has them in fields 6
  // to 8 as well.
  expect(odds[0]!.slice(6, 9)).toEqual(crown.slice(6, 9).map(Number))
  // The first 14 rows are enough here, as each needs a request of its own.
  for (const row of odds.slice(0, 14)) {
    const query = { ScheID: scheid, OddsID: String(row[2]) }
    const history = String(await ask(feed, '/phone/1x2EuroDetail.aspx', { query })).split('!')
    const [latest, first] = [history[0]!, history.at(-1)!].map((it) => it.split('^').map(Number))
    // Three columns from the given one, or undefined if the row has no price there. Columns 3 and
    // 9 begin the opening values, 6 and 12 the latest.
    const told = (from: number) => (row[from] === null ? undefined : row.slice(from, from + 3))
    // A row without a latest price hasn't changed since the opening, so the opening price has to
    // be the newest in the history.
    expect(latest!.slice(0, 3)).toEqual(told(6) ?? told(3))
    expect(latest!.slice(4, 7)).toEqual(told(12) ?? told(9))
    // Where the row gives no opening price there is nothing to compare, and any first entry will
    // do.
    expect(first!.slice(0, 3)).toEqual(told(3) ?? expect.anything())
    // With one digit of precision this accepts values less than 0.05 away from 0.93.
    expect(latest![3]).toBeCloseTo(0.93, 1)
  }
})

test("A team's last matches are settled against the corners that they really had", async () => {
  const { world, fixture, scheid, at } = startedMatch()
  at(40)
  const letters = new Set<string>()
  // Kind 1 settles a handicap on the corners, kind 2 the total number of corners.
  for (const kind of [1, 2]) {
    const path = `/phone/txt/lastcorners${kind}/cn/${scheid[0]}/${scheid.slice(1, 3)}/${scheid}.txt`
    const { homeTeam, awayTeam } = fromBinary(
      VqCornerDatasSchema,
      (await ask(otherOdds(world), path, {})) as Uint8Array,
    )
    for (const { teamId, dataList } of [homeTeam!, awayTeam!]) {
      expect(dataList.length).toBe(10)
      for (const match of dataList) {
        const query = { id: String(match.scheduleId) }
        // The corners are counted anew from the events of each earlier match, independently of the
        // score that the page shows.
        const events = await askPayload(footballMatch(world), '/phone/BigData/cornerOddsDetail.aspx', {
          query,
        })
        const { timeCorners } = fromBinary(VqCornerEventsSchema, events)
        const home = timeCorners.filter(({ isHome }) => isHome).length
        const away = timeCorners.length - home
        expect([match.homeTeam!.score, match.awayTeam!.score]).toEqual([home, away])
        const line = Number(match.panKou)
        // The line is given from the home side, so it is turned round for a team that played away.
        // With 6:4 and a line of 1.5 the home team is ahead by 0.5 and the away team behind by
        // 0.5.
        const ahead = match.homeTeam!.id === teamId ? home - away - line : away - home + line
        // The sign plus 1 picks the letter: lost, drawn or won, and under, drawn or over. Ten
        // corners against a line of 9.5 give index 2, "o".
        const expected = kind === 1 ? 'ldw'[Math.sign(ahead) + 1] : 'udo'[Math.sign(home + away - line) + 1]
        // The page writes the letters in both cases, and the result lies in the letter alone.
        expect(match.result.toLowerCase()).toBe(expected)
        letters.add(match.result)
      }
    }
  }
  // There are five different letters, so more than six entries can be reached only if both cases
  // occur.
  expect(letters.size).toBeGreaterThan(6)
  const query = { sid: scheid, kind: '2', lang: '0' }
  const body = await askPayload(otherOdds(world), '/phone/cornerdetail.aspx', { query })
  const { sche, detailList } = fromBinary(VqCornerOddsSchema, body)
  // The current match is checked too: its corners in the header and in the newest entry must be
  // those of its state at minute 40.
  const { corners } = world.football.state(fixture, world.clock.now)
  expect([sche!.homeCorner, sche!.awayCorner]).toEqual(corners)
  expect(detailList[0]!.score).toBe(corners.join('-'))
})
