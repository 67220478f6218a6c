/*
 * Asks the schedule endpoints of a freshly created world for whole days and for the filter of the
 * live list, and decodes the binary answers. Most checks compare the server with itself: the
 * counts in a list of leagues must agree with the matches that a second question for the same day
 * returns. All tests share one world, and its clock decides which days are asked for.
 */
import { type DescMessage, fromBinary } from '@bufbuild/protobuf'
import { expect, test } from 'vitest'
import {
  BasketballDateLeaguesSchema,
  BasketballDateSchedulesSchema,
} from '#/match_score_basketball/protos/match_score_basketball_pb.ts'
import {
  ConditionFilterSchema,
  DateLeaguesSchema,
  DateSchedulesSchema,
} from '#/match_score_football/protos/match_score_football_pb.ts'
import schedule from './endpoints/schedule.ts'
import { askPayload } from './test_ask.ts'
import { createWorld } from './world.ts'

const world = createWorld({})
const endpoints = schedule(world)

/**
 * The schema must fit the query, since one path answers with leagues or with matches depending on
 * it. Values become strings, as they would be in a URL.
 */
async function ask<D extends DescMessage>(schema: D, path: string, query: Record<string, string | number>) {
  const texts = Object.fromEntries(Object.entries(query).map(([name, value]) => [name, String(value)]))
  return fromBinary(schema, await askPayload(endpoints, path, { query: texts }))
}

const dayLength = 86_400
/**
 * Counts whole calendar days from today. The calendar works in milliseconds and the query in
 * seconds, hence the division.
 */
const startOf = (sport: typeof world.football | typeof world.basketball, days: number) => {
  const { calendar } = sport
  return calendar.startOf(calendar.dayOf(world.clock.now) + days) / 1000
}

test.each([
  [-7, true],
  [7, false],
])('Football has its matches %i days from now, with the leagues of each lottery', async (days, isOver) => {
  const beginTime = startOf(world.football, days)
  const day = { beginTime, endTime: beginTime + dayLength, lang: 0, subversion: 4 }
  const path = '/phone/scheduleByDate.aspx'
  const { leaguesInKind } = await ask(DateLeaguesSchema, path, { ...day, leagueList: 1 })
  expect(leaguesInKind.map(({ kind }) => kind)).toEqual([0, 1, 2, 3])
  for (const { kind, leagues } of leaguesInKind) {
    const schedules = await ask(DateSchedulesSchema, path, { ...day, kind, companyid: 3 })
    const count = leagues.reduce((sum, league) => sum + league.count, 0)
    expect(schedules.matches).toHaveLength(count)
    // The lower bounds are indexed by kind, so kind 0 needs more than 800 matches and kind 2 more
    // than 30.
    expect(count).toBeGreaterThan([800, 10, 30, 60][kind]!)
    const leagueIds = new Set(schedules.leagues.map(({ id }) => id))
    expect(schedules.matches.every(({ leagueId }) => leagueIds.has(leagueId))).toBe(true)
    const priced = schedules.matches.filter(({ asian }) => asian)
    expect(priced.length).toBeGreaterThan(count / 2)
    expect(priced.every(({ homeTeam }) => homeTeam!.id !== 0)).toBe(true)
    expect(schedules.matches.some(({ matchState }) => matchState === -1)).toBe(isOver)
  }
  const jc = await ask(DateSchedulesSchema, path, { ...day, kind: 2, companyid: -1 })
  expect(jc.matches.every(({ jcWl, asian }) => jcWl && !asian)).toBe(true)
})

test('Basketball has its matches of a day, all or those of the lottery', async () => {
  const begintime = startOf(world.basketball, -1)
  const day = { begintime, endtime: begintime + dayLength, lang: 1, ver: 2 }
  const path = '/phone/basketball/lqschedulebydate.aspx'
  const { leagueList } = await ask(BasketballDateLeaguesSchema, path, { ...day, datatype: 1 })
  // One sum for each group of leagues. The order matters: the first is compared with all matches
  // of the day, the second with those of the lottery.
  const counts = leagueList.map(({ leagues }) => leagues.reduce((sum, { count }) => sum + count, 0))
  const { matches } = await ask(BasketballDateSchedulesSchema, path, { ...day, companyid: 3 })
  const lottery = await ask(BasketballDateSchedulesSchema, path, { ...day, companyid: -1, kind: 1 })
  expect([matches.length, lottery.matches.length]).toEqual(counts)
  expect(matches.length).toBeGreaterThan(50)
  expect(lottery.matches.every(({ jcRf, matchLotteryId }) => jcRf && matchLotteryId)).toBe(true)
})

test('Conditions are met by matches of the live list', async () => {
  const live = new Set(world.football.live(world.clock.now).map(({ id }) => id))
  const { itemFilters } = await ask(ConditionFilterSchema, '/Phone/RefreshAspx/MatchConditionFilter.aspx', {
    mt: 0,
  })
  // Ids are not made unique, so a match listed under several options counts several times.
  const ids = itemFilters.flatMap(({ options }) =>
    options.flatMap(({ matches }) => matches.map(({ id }) => id)),
  )
  // The check below is true for an empty list, so the length has to be tested as well.
  expect(ids.length).toBeGreaterThan(100)
  expect(ids.every((id) => live.has(id))).toBe(true)
})
