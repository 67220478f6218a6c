/*
 * Checks that basketball odds agree wherever they are told: in the lists, in the lines of a match
 * and in the histories of changes. A match is started by order at a fixed moment, and the tests
 * then only move the clock and ask again. Histories are read with the newest change first, so
 * their first entry is held against the current price and their last against the opening one.
 */
import { type DescMessage, fromBinary } from '@bufbuild/protobuf'
import { expect, test } from 'vitest'
import { VqLqSbDetailSchema } from '#/match_detail_basketball/protos/odds_detail_pb.ts'
import {
  VqEuroAllOddsSchema,
  VqEuroOddsDetailSchema,
  VqMultiHandicapSchema,
  VqMultiOddsDetailSchema,
} from '#/match_detail_basketball/protos/odds_pb.ts'
import basketballControl from './endpoints/basketball_control.ts'
import basketballOdds from './endpoints/basketball_odds.ts'
import oddsChanges from './endpoints/basketball_odds_changes.ts'
import type { ServerRequest } from './http/request.ts'
import { minute } from './season/calendar.ts'
import { opensBefore } from './season/odds.ts'
import { ask, askPayload } from './test_ask.ts'
import { createWorld } from './world.ts'

const evening = Date.parse('2026-12-31T12:30:00Z')

/**
 * Picks a hot match that hasn't begun and starts it at once, so minutes counted from "evening" are
 * minutes since the start.
 */
async function startedMatch() {
  const world = createWorld({})
  const { basketball, clock } = world
  clock.set(evening, 0)
  const fixture = basketball
    .live(evening)
    .find((it) => it.competition.isHot && basketball.state(it, evening).status === 0)!
  const id = String(fixture.id)
  await ask(basketballControl(world), `/basketball/${id}`, { query: { what: 'start' } })
  return {
    fixture,
    to: (time: number) => clock.set(time, 0),
    // Messages carry prices as 32-bit floats, while the list is text. Rounding the text's numbers
    // the same way makes them comparable: 0.85 becomes about 0.85000002 on both sides.
    listed: async () =>
      new RegExp(`<m>${id},([^<]*)`)
        .exec(String(await ask(basketballOdds(world), '/phone/odds/nbaGoal3.xml', {})))![1]!
        .split(',')
        .map((it) => Math.fround(Number(it))),
    // The match id goes under both names, "scheid" and "id"; a test's own query comes last and may
    // replace either.
    read: async <T extends DescMessage>(schema: T, path: string, query: ServerRequest['query'] = {}) =>
      fromBinary(schema, await askPayload(oddsChanges(world), path, { query: { scheid: id, id, ...query } })),
  }
}

test('At any moment the newest price of a basketball history is the one in the lists', async () => {
  const { to, listed, read } = await startedMatch()
  // One moment before the start, two during play and one after the end, when the odds must be
  // closed.
  for (const minutes of [-90, 10.3, 60, 200]) {
    to(evening + minutes * minute)
    const [line, over, under, total, more, less, , home, away] = await listed()
    const newest = async (oddsType: string) => {
      const query = { oddsType, isHalf: '0', asianCId: '3' }
      const { homeOdds, drawOdds, awayOdds, isClosed } = (
        await read(VqLqSbDetailSchema, '/phone/LqAnalyOddsDetail.aspx', query)
      ).detailList[0]!
      return [homeOdds, drawOdds, awayOdds, isClosed]
    }
    const isClosed = minutes === 200
    // The list puts a line before its two prices, the history puts it between them. The winner's
    // odds have no line, so 0 stands there.
    expect(await Promise.all(['1', '2', '3'].map(newest))).toEqual([
      [over, line, under, isClosed],
      [more, total, less, isClosed],
      [home, 0, away, isClosed],
    ])
  }
})

test('Lines on a whole basketball match, its half and its quarters lead from the opening price to the latest', async () => {
  const { fixture, to, read } = await startedMatch()
  const lines = async () => {
    const asked = [{ half: '0' }, { half: '1' }, { section: '1' }, { section: '4' }].map((part) =>
      read(VqMultiHandicapSchema, '/Phone/BBOddsData/MultiHandicap.aspx', { oddskind: '1', ...part }),
    )
    return (await Promise.all(asked)).map(({ companies }) => companies[0]!.details)
  }
  // The opening prices are read at the moment when the odds open, where the current price is still
  // the first one. Later these must come back as the first odds of the same lines.
  to(fixture.startsAt - opensBefore)
  const opening = (await lines()).flat().map(({ realOdds }) => realOdds)
  to(evening + 50 * minute)
  const parts = await lines()
  const totals = parts.map(([main]) => main!.firstOdds!.drawOdds)
  // A half should have about half the points of the match, and a quarter half of those. With
  // totals such as 220, 110 and 55 each step is a factor of 2, above the 1.8 asked for.
  expect(totals[0]).toBeGreaterThan(totals[1]! * 1.8)
  expect(totals[1]).toBeGreaterThan(totals[2]! * 1.8)
  // The lines of all four parts are flattened in the same order as the opening ones, so an index
  // means the same line in both. The line's own number is all that its history is asked by.
  for (const [index, { oddsId, firstOdds, realOdds }] of parts.flat().entries()) {
    const query = { oddskind: '1', oddsid: String(oddsId) }
    const path = '/phone/bboddsdata/multihandicapdetail.aspx'
    const { details } = await read(VqMultiOddsDetailSchema, path, query)
    expect([details[0]!.odds, details.at(-1)!.odds]).toEqual([realOdds, firstOdds])
    expect(firstOdds).toEqual(opening[index])
  }
  const { details } = await read(VqEuroAllOddsSchema, '/Phone/lq1x2.aspx')
  const { homeWin, awayWin, oddsId } = details[0]!
  const history = await read(VqEuroOddsDetailSchema, '/phone/bboddsdata/eurooddsdetail.aspx', {
    oddsid: String(oddsId),
  })
  expect(history.details[0]!.odds).toMatchObject({ homeOdds: homeWin, awayOdds: awayWin })
})
