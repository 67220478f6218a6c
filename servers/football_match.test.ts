/*
 * Checks the live pages of one football match against the state of the match and against each
 * other: statistics, odds, commentary, line-ups and earlier form. Each test starts its own match,
 * moves the clock to a minute, gives orders through the control endpoint and reads the pages that
 * result. The clock stands where it was last set, so an order takes effect at the minute chosen
 * before it.
 */
import { type DescMessage, fromBinary } from '@bufbuild/protobuf'
import { expect, test } from 'vitest'
import { PerLineupSchema } from '#/match_detail_football/protos/lineup_pb.ts'
import {
  VqTechStat_VqKind as Statistic,
  VqAirLiveFullSchema,
  VqCornerEventsSchema,
  VqTxtLiveSchema,
} from '#/match_detail_football/protos/live_pb.ts'
import footballControl from './endpoints/football_control.ts'
import footballMatch from './endpoints/football_match.ts'
import footballOdds from './endpoints/football_odds.ts'
import type { ServerRequest } from './http/request.ts'
import { minute } from './season/calendar.ts'
import { ask, askPayload } from './test_ask.ts'
import { createWorld } from './world.ts'

const evening = Date.parse('2026-12-31T12:30:00Z')

/** A match that began this evening, with requests for its data at any moment. */
function startedMatch() {
  // A world for each call, so orders in one test don't reach the next.
  const world = createWorld({})
  const { football, clock } = world
  clock.set(evening, 0)
  const fixture = football
    .live(evening)
    .find(({ competition }) => competition.isHot && !competition.isUnkind)!
  // Started exactly at the evening, which makes the minutes given to at count from the kick-off.
  football.start(fixture, evening)
  const { id } = fixture
  const request = (query: ServerRequest['query']) => ({ query, headers: { host: 'here' } })
  // For pages that answer with the message itself. The corners below come wrapped and go through
  // askPayload instead.
  const read = async <T extends DescMessage>(schema: T, path: string, query: ServerRequest['query'] = {}) =>
    fromBinary(schema, (await ask(footballMatch(world), path, request(query))) as Uint8Array)
  return {
    world,
    fixture,
    // Fractions are allowed: 21.1 is 21 minutes and 6 seconds after the kick-off.
    at: (minutes: number) => clock.set(evening + minutes * minute, 0),
    order: (query: ServerRequest['query']) => ask(footballControl(world), `/football/${id}`, { query }),
    live: (lang = '0') =>
      read(VqAirLiveFullSchema, '/phone/zq/airlive', { scheid: `${id}`, lang, panel: 'abcefghijkp0123' }),
    lineup: () => read(VqAirLiveFullSchema, '/phone/zq/airlive', { scheid: `${id}`, panel: 'dor' }),
    predicted: () => read(PerLineupSchema, '/bfmatch/api/info/fb/perlineup', { scheId: `${id}` }),
    corners: async () => {
      const path = '/phone/BigData/cornerOddsDetail.aspx'
      const body = await askPayload(footballMatch(world), path, request({ id: `${id}` }))
      return fromBinary(VqCornerEventsSchema, body).timeCorners
    },
    // The folders are the last four digits of the id backwards, two in each: an id ending in 5678
    // lies in 87/65.
    newestLines: (lang = '0') => {
      const [a, b, c, d] = [...`${id}`].reverse()
      return ask(
        footballMatch(world),
        `/phone/txt/football/txtlive/${lang}/${a}${b}/${c}${d}/${id}.txt`,
        request({}),
      )
    },
    // Asks for the lines that precede lastId, so a reader passes the id of the oldest line it
    // holds.
    olderLines: (lastId: number) =>
      read(VqTxtLiveSchema, '/bfmatch/api/info/fb/txtlive', { scheId: `${id}`, lastId: `${lastId}` }),
  }
}

test('At every moment of a match its statistics agree with what happened, and no number falls', async () => {
  const { world, fixture, at, order, live, corners } = startedMatch()
  let before = new Map<Statistic, readonly number[]>()
  // Fifteen moments from minute 3 to 129, which take in both halves and the time after the end.
  for (let minutes = 3; minutes < 130; minutes += 9) {
    at(minutes)
    // At the first five moments (3, 12, 21, 30 and 39) the away team gets a second yellow card, so
    // that the counts of cards have something to agree on.
    if (minutes < 40) await order({ what: 'secondYellow', side: 'away' })
    const { events, techStat, info } = await live()
    const state = world.football.state(fixture, world.clock.now)
    // Counts the events of the given kinds for each side; kind 0 is the home team and 1 the away
    // team, the same order as in the statistics.
    const happened = (...kinds: string[]) =>
      [0, 1].map(
        (side) =>
          events!.eventList.filter(({ kind, event }) => kind === side && kinds.includes(event.case!)).length,
      )
    const told = new Map(techStat!.itemList.map(({ kind, home, away }) => [kind, [home!.value, away!.value]]))
    expect(info!.stateCode).toBe(state.status)
    // Own goals are added to the side they are listed under, so that side is the one that gains
    // the goal.
    expect(happened('goalIn', 'penaltyKick', 'ownGoal')).toEqual(state.goals)
    expect(told.get(Statistic.YELLOW)).toEqual(happened('yellowCard'))
    // A second yellow card counts among the reds and not among the yellows above.
    expect(told.get(Statistic.RED)).toEqual(happened('redCard', 'doubleYellowToRed'))
    expect(told.get(Statistic.SUBST)).toEqual(happened('changePlayer'))
    // The corners come from a different page, which must lead to the same number for each side.
    const cornerCounts = [true, false].map(
      async (isHome) => (await corners()).filter((it) => it.isHome === isHome).length,
    )
    expect(told.get(Statistic.CORNER)).toEqual(await Promise.all(cornerCounts))
    // The defaults are there for the type checker. Possession is divided between the two teams, so
    // it must add up to 100.
    const [own = 0, other = 0] = told.get(Statistic.CONTROL_PERCENT)!
    expect(own + other).toBe(100)
    for (const [kind, values] of told) {
      // Possession is skipped because one side's share falls whenever the other's rises.
      if (kind === Statistic.CONTROL_PERCENT) continue
      // The kind is part of both values so that a failure names the statistic. At the first moment
      // there is nothing to compare with, and 0 stands in.
      expect([kind, values.every((value, side) => value >= (before.get(kind)?.[side] ?? 0))]).toEqual([
        kind,
        true,
      ])
    }
    // Kept for the next moment, which may not show less than this one.
    before = told
  }
})

test('What teams did before comes from their own matches', async () => {
  // Language '4' is English.
  const { last3TechStat, lastTechStat, jsq, allhalf } = await startedMatch().live('4')
  expect(last3TechStat!.itemList.map(({ name }) => name)).toEqual(
    lastTechStat!.itemList.map(({ name }) => name),
  )
  // Same names but different numbers. Equal tables would mean that the number of matches has no
  // effect.
  expect(last3TechStat).not.toEqual(lastTechStat)
  // The shares are texts such as "42.9%", and parseFloat stops at the sign. Each is rounded to one
  // decimal, so the sum may differ slightly from 100.
  const shares = jsq!.jsqList.map(({ jsqInfoHome }) =>
    jsqInfoHome.reduce((sum, { JQ }) => sum + Number.parseFloat(JQ), 0),
  )
  expect(shares.every((sum) => Math.abs(sum - 100) < 0.5)).toBe(true)
  // The half columns count the home team's matches at home and the away team's away, which are a
  // part of all their matches.
  for (const { halfHome, allHome, halfGuest, allGuest } of allhalf!.list) {
    expect([halfHome <= allHome, halfGuest <= allGuest]).toEqual([true, true])
  }
  // Each match falls into one pair of half-time and full-time result, so the sum over the list is
  // the number of matches counted.
  expect(allhalf!.list.reduce((sum, { allHome }) => sum + allHome, 0)).toBeGreaterThan(90)
})

test('A goal closes the odds for a minute; then new ones stand above them, which the lists show too', async () => {
  const { world, fixture, at, order, live } = startedMatch()
  at(20)
  // Returns the first list of the first market, after checking that no odds id appears twice in
  // any of the lists.
  const records = async () => {
    const { oddsRecords } = await live()
    const ids = oddsRecords!.odds.flatMap(({ oddsList }) =>
      oddsList.flatMap((list) => list.records.map((it) => it.oddsId)),
    )
    expect(new Set(ids).size).toBe(ids.length)
    return oddsRecords!.odds[0]!.oddsList[0]!.records
  }
  const before = await records()
  await order({ what: 'goal' })
  const closed = await records()
  // The goal puts one record on top and leaves those below with their ids.
  expect(closed.slice(1).map(({ oddsId }) => oddsId)).toEqual(before.map(({ oddsId }) => oddsId))
  // At 20 full minutes the 21st is running, hence "21'". An order without a side gives the goal to
  // the home team.
  expect(closed[0]).toMatchObject({ isClosed: true, endPlayTime: "21'", homeScore: before[0]!.homeScore + 1 })
  // 66 seconds after the goal, just past the minute for which the odds stay closed.
  at(21.1)
  const [open] = await records()
  expect(open!.isClosed).toBe(false)
  const listed = String(await ask(footballOdds(world), '/phone/goal3.xml', {}))
  // The match runs from the id to the next tag. The first two fields are skipped, then come the
  // line and the prices for home and away.
  const [, , line, home, away] = new RegExp(`<m>(${fixture.id},[^<]*)`)
    .exec(listed)![1]!
    .split(',')
    .map(Number)
  const { runOdds } = open!
  // The middle price, draw, holds the line in this market. The message stores 32-bit floats, so
  // the numbers from the text are rounded alike before comparing: 0.1 becomes 0.10000000149011612.
  expect([runOdds!.draw, runOdds!.home, runOdds!.away]).toEqual(
    [line, home, away].map((it) => Math.fround(it!)),
  )
})

test('The commentary can be read back to the kick-off, each line once, until it is switched off', async () => {
  const { at, order, newestLines, olderLines } = startedMatch()
  at(130)
  const newest = fromBinary(VqAirLiveFullSchema, (await newestLines()) as Uint8Array).txtLives!.txtLives
  const lines = [...newest]
  // Each round asks for what lies before the oldest line so far, and an empty page ends the loop.
  for (let page = newest; page.length > 0; ) {
    page = (await olderLines(lines.at(-1)!.liveId)).txtLives
    lines.push(...page)
  }
  const ids = lines.map(({ liveId }) => liveId)
  // Removing duplicates and sorting downwards must change nothing, so the ids fall strictly from
  // the newest line to the oldest.
  expect(ids).toEqual([...new Set(ids)].sort((a, b) => b - a))
  expect(ids.length).toBeGreaterThan(100)
  // The newest line tells of the end of the match, the oldest of its beginning.
  expect([lines[0]!.content, lines.at(-1)!.content]).toEqual([
    expect.stringMatching(/^全场比赛结束/),
    '比赛开始',
  ])
  const inEnglish = fromBinary(VqAirLiveFullSchema, (await newestLines('4')) as Uint8Array).txtLives!
  expect(inEnglish.txtLives[0]!.content).toMatch(/^Full time: \d+:\d+$/)
  // Once switched off, the page that answered before must be gone.
  await order({ commentary: 'off' })
  expect(await newestLines()).toContain('404')
})

// Each row names a state that can be ordered and the number of home players then found in the
// official line-up, the predicted one and the ratings. An empty official line-up still comes with
// ratings.
test.each([
  ['none', { official: 0, predicted: 0, ratings: 0 }],
  ['predicted', { official: 0, predicted: 11, ratings: 0 }],
  ['official', { official: 11, predicted: 0, ratings: 11 }],
  ['both', { official: 11, predicted: 11, ratings: 11 }],
  ['emptyOfficial', { official: 0, predicted: 11, ratings: 11 }],
  ['ratings', { official: 0, predicted: 0, ratings: 11 }],
])('Line-ups can be %s', async (lineup, expected) => {
  const { order, lineup: official, predicted } = startedMatch()
  await order({ lineup })
  const { lineup: known, lastMatchEval } = await official()
  // A line-up that is absent counts as 0, like an empty one. Ratings can include more than the
  // starters, so they are capped at 11.
  expect({
    official: known?.homePlayerList.length ?? 0,
    predicted: (await predicted()).homeLineup?.regularPlayers.length ?? 0,
    ratings: Math.min(lastMatchEval?.homeMarking.length ?? 0, 11),
  }).toEqual(expected)
})

test('A line-up fills its formation, and tells of each player what the timeline does', async () => {
  const { at, order, lineup, live } = startedMatch()
  // Late enough that both the substitution and the goal have a timeline behind them.
  at(75)
  await order({ what: 'change' })
  await order({ what: 'goal' })
  const { lineup: teams, playerTech } = await lineup()
  const lines = teams!.homePlayerList.map(({ siteY }) => siteY)
  // Counts the players in each line, in the order in which the lines first appear: 1, 2, 2, 2, 2,
  // 3, 3, 3, 3, 4, 4 gives 1-4-4-2. The goalkeeper is not part of the formation, so the 1 is put
  // in front of it.
  const sizes = [...new Set(lines)].map((line) => lines.filter((it) => it === line).length)
  expect(sizes.join('-')).toBe(`1-${teams!.homeFormation}`)
  const { eventList } = (await live()).events!
  // The ordered goal is the newest, so it is looked for from the end.
  const { event, time } = eventList.findLast((it) => it.event.case === 'goalIn')!
  const scorer = event.case === 'goalIn' ? event.value.player! : undefined
  const { events } = playerTech!.homeTeamDatas!.playerTechInfo.find((it) => it.playerId === scorer!.id)!
  // The timeline gives the minute as text, and parseInt takes the number in front. The player's
  // own last event must be that goal.
  expect(events.at(-1)).toMatchObject({ kind: 1, happentTime: Number.parseInt(time, 10) })
})
