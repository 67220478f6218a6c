/*
 * Checks the analysis replies against other replies about the same matches: the lists, the match
 * headers, the odds files and the lottery's prices. A test builds a world whose clock stands at
 * one fixed evening, picks matches from its seasons, asks an endpoint for a file and compares the
 * decoded fields with those of a second reply. Expected values thus mostly come from the world
 * itself. The table of handicaps differs: it calls `settled` directly with a stub for the sport.
 * Fields of the caret-separated lists are found by position, so moving one there breaks these
 * tests.
 */
import { type DescMessage, fromBinary, type MessageShape } from '@bufbuild/protobuf'
import { expect, test } from 'vitest'
import {
  VqAnalysisPageSchema as BasketballPageSchema,
  LqJcOddsSchema,
} from '#/match_detail_basketball/protos/analysis_pb.ts'
import { VqAnalysisHeaderSchema } from '#/match_detail_basketball/protos/header_pb.ts'
import {
  VqAnalysisPageSchema,
  VqAnalysisRefreshPageSchema,
  VqNearMatchesSchema,
  VqVsMatchesSchema,
} from '#/match_detail_football/protos/analysis_pb.ts'
import { VqMatchProbabilityListSchema } from '#/match_detail_football/protos/match_probability_pb.ts'
import { type AnalysedSport, settled } from './analysis/analysed_sport.ts'
import basketballAnalysis from './endpoints/basketball_analysis.ts'
import basketballLists from './endpoints/basketball_lists.ts'
import footballAnalysis from './endpoints/football_analysis.ts'
import footballLists from './endpoints/football_lists.ts'
import footballOdds from './endpoints/football_odds.ts'
import matchHeaders from './endpoints/match_headers.ts'
import { type Fixture, minute, type Pair } from './season/calendar.ts'
import { isYouthLeague } from './season/football_competitions.ts'
import { comingMatches } from './season/history.ts'
import { LotteryGame } from './season/lottery.ts'
import { ask, askPayload } from './test_ask.ts'
import { createWorld, type World } from './world.ts'

const evening = Date.parse('2026-12-31T12:30:00Z')

/**
 * Each test calls this for itself, because some go on to move the clock or to start and end
 * matches. The clock has to be set before an endpoint is asked, or the reply would be for another
 * time than `evening`, which the tests use to pick their matches.
 */
function eveningWorld(): World {
  const world = createWorld({})
  world.clock.set(evening, 0)
  return world
}

/**
 * The folders come from the last digits of the id, read backwards: 1234567 reversed is 7654321,
 * which gives `76/54/1234567.txt`.
 */
function fileOf(id: number): string {
  const digits = [...String(id)].reverse().join('')
  return `${digits.slice(0, 2)}/${digits.slice(2, 4)}/${id}.txt`
}

/**
 * Headers are filed by the first digits instead, in their normal order: 1234567 gives
 * `1/23/1234567.txt`.
 */
const headerFileOf = (id: number) => `${String(id)[0]}/${String(id).slice(1, 3)}/${id}.txt`

/**
 * The schema has to fit the folder, as nothing in the reply is checked against the path. Only the
 * id of the match is used, so a row out of another reply would do as well as a fixture.
 */
const footballFile = async <T extends DescMessage>(
  world: World,
  schema: T,
  { id }: Pick<Fixture, 'id'>,
  folder = 'zqanalysis/cn',
): Promise<MessageShape<T>> =>
  fromBinary(schema, await askPayload(footballAnalysis(world), `/phone/txt/${folder}/${fileOf(id)}`, {}))

const basketballPage = async (world: World, { id }: Fixture) =>
  fromBinary(
    BasketballPageSchema,
    await askPayload(basketballAnalysis(world), `/phone/txt/lqanalysis/cn/${fileOf(id)}`, {}),
  )

/** Some of the day's league matches. Leagues whose tables name the league are left out. */
const leagueMatches = (matches: readonly Fixture[]) =>
  matches
    .filter(({ competition }) => competition.isHot && !competition.isCup && !competition.isUnkind)
    .filter((_, index) => index % 40 === 0)

/**
 * Records end with `!` or `$$`, depending on the list. The caret after the id keeps 123 from
 * matching a record that starts with 1234. Field 0 is the id itself, and a match that isn't in the
 * list makes the test throw here.
 */
const listed = (list: string | Uint8Array, { id }: Fixture) =>
  String(list)
    .split(/!|\$\$/)
    .find((it) => it.startsWith(`${id}^`))!
    .split('^')

test('A team stands where the lists say, in both sports', async () => {
  const world = eveningWorld()
  const { football, basketball } = world
  const footballList = await ask(footballLists(world), '/phone/schedule_0_0.txt', {})
  const basketballList = await ask(basketballLists(world), '/phone/lqscore/schedule_0_0.txt', {})
  const footballMatches = leagueMatches(football.live(evening))
  const basketballMatches = leagueMatches(basketball.live(evening))
  // Without this, an evening with no suitable match in one sport would skip its loop below and
  // pass with nothing compared.
  expect(Math.min(footballMatches.length, basketballMatches.length)).toBeGreaterThan(0)
  for (const fixture of footballMatches) {
    const { currentPoints } = await footballFile(world, VqAnalysisPageSchema, fixture)
    const ranks = [currentPoints?.homePoints, currentPoints?.awayPoints].map((team) => team?.points[0]?.rank)
    // Fields 19 and 20 hold the ranks of the home side and the guest; the end of `slice` is
    // exclusive. The list has text and the page has numbers, hence `String`. In basketball's list
    // the same pair stands at 31 and 32.
    expect(ranks.map(String)).toEqual(listed(footballList, fixture).slice(19, 21))
  }
  for (const fixture of basketballMatches) {
    const { currentPoints } = await basketballPage(world, fixture)
    const ranks = [currentPoints?.homePoints, currentPoints?.awayPoints].map((team) => team?.points[0]?.rank)
    expect(ranks.map(String)).toEqual(listed(basketballList, fixture).slice(31, 33))
  }
})

test("An old match's row tells what its own header does, in both sports", async () => {
  const world = eveningWorld()
  const [fixture] = leagueMatches(world.football.live(evening))
  const { vsMatches, nearMatches } = await footballFile(world, VqAnalysisPageSchema, fixture!)
  // Lower bounds on the data, so that the loop below has enough rows to be worth running.
  expect(vsMatches!.matches.length).toBeGreaterThan(20)
  expect(nearMatches!.homeMatches!.matches).toHaveLength(30)
  // Both kinds of rows are tried, meetings of the two teams and recent matches of the home team.
  // Each row's id leads to the header of that old match, which is asked for separately.
  for (const { id, homeTeam, awayTeam } of [...vsMatches!.matches, ...nearMatches!.homeMatches!.matches]) {
    const path = `/phone/txt/analysisheader/cn/${headerFileOf(id)}`
    const header = String(await ask(matchHeaders(world), path, {})).split('^')
    const row = [homeTeam!.name, awayTeam!.name, homeTeam!.score, awayTeam!.score]
    // A football header is text: names at 0 and 1, scores at 10 and 11, the home side first in
    // each pair. A row built with its sides swapped would fail here.
    expect(row.map(String)).toEqual([0, 1, 10, 11].map((field) => header[field]))
  }

  // Basketball's header is a protobuf message, not text, so it is decoded before the comparison.
  // The rows here are those of the away team, and in them the old match's own home side still
  // comes first.
  const [game] = leagueMatches(world.basketball.live(evening))
  const { nearMatches: games } = await basketballPage(world, game!)
  for (const { id, homeTeam, awayTeam } of games!.awayMatches!.matches) {
    const path = `/phone/txt/lqanalysisheader/${headerFileOf(id)}`
    const { detail } = fromBinary(
      VqAnalysisHeaderSchema,
      (await ask(matchHeaders(world), path, {})) as Uint8Array,
    )
    expect([homeTeam!.id, homeTeam!.score, awayTeam!.score]).toEqual([
      detail!.homeTeamID,
      detail!.homeScore,
      detail!.awayScore,
    ])
  }
})

test('A match counts once it is over, not while it runs, though its end is known', async () => {
  const world = eveningWorld()
  const { football, clock } = world
  // The match has to have kicked off before `evening`, so that at this time it can be running.
  const running = football
    .live(evening)
    .find(({ competition, startsAt }) => competition.isTop && !competition.isCup && startsAt < evening)!
  football.start(running, evening)
  // The page asked for is that of the home team's next match, since the running one would be at
  // the top of its recent matches as soon as it counted.
  const [next] = comingMatches(football, running.homeId, evening, evening, 1)
  // The team may be at home or away in its next match, so the side is looked up. The page is asked
  // for anew at each call, which lets the same function show the state before and after the end.
  const newest = async () =>
    (await footballFile(world, VqAnalysisPageSchema, next!)).nearMatches![
      next!.homeId === running.homeId ? 'homeMatches' : 'awayMatches'
    ]!.matches[0]!
  clock.set(evening + 10 * minute, 0)
  expect((await newest()).id).not.toBe(running.id)
  // Nothing but the end of the match lies between the two checks: the clock stays ten minutes past
  // `evening`, so time alone can't explain the new row.
  football.end(running, clock.now)
  expect((await newest()).id).toBe(running.id)
})

// The handicap is taken off the home side's lead of 1: a gift of 0.75 leaves 0.25, a win; 1 leaves
// 0, a draw; 1.25 leaves -0.25, a loss. A negative gift is one received, so -0.5 leaves 1.5. The
// guest's difference is the same with its sign turned. Quarter lines give plain wins and losses,
// with no halves.
test.each([
  { gave: 0.5, home: '赢', away: '输' },
  { gave: 0.75, home: '赢', away: '输' },
  { gave: 1, home: '走', away: '走' },
  { gave: 1.25, home: '输', away: '赢' },
  { gave: -0.5, home: '赢', away: '输' },
])('A home side that gave $gave and won 2:1 has $home, its guest $away', ({ gave, home, away }) => {
  // The stub has just what `settled` reads. `scores` returns one pair, and `settled` skips the
  // first, taking the final score from `resultOf` instead; so a single part comes out, at index 0.
  // Three goals against a total of 2.5 are over the line for both teams.
  const sport = {
    sport: { resultOf: () => ({ settled: [2, 1] }) },
    scores: () => [[2, 1] as Pair],
    lines: () => ({ handicap: gave, total: 2.5 }),
  } as unknown as AnalysedSport
  const match = { homeId: 1, awayId: 2, startsAt: 0 } as Fixture
  const results = [1, 2].map((teamId) => settled(sport, match, teamId, '0'))
  expect(results.map(({ letgoal, ou }) => [letgoal[0]!.result, ou[0]!.result])).toEqual([
    [home, '大'],
    [away, '大'],
  ])
  // Language '1' has to give the traditional form of the same word, while the calls above use '0',
  // the simplified one.
  const traditional = { 赢: '贏', 输: '輸', 走: '走' }[home]
  expect(settled(sport, match, 1, '1').letgoal[0]!.result).toBe(traditional)
})

test('The odds of old matches come for every row, but for youth leagues not at all', async () => {
  const world = eveningWorld()
  const live = world.football.live(evening)
  const [fixture] = leagueMatches(live)
  const { vsMatches, nearMatches } = await footballFile(world, VqAnalysisPageSchema, fixture!)
  const meetings = await footballFile(world, VqVsMatchesSchema, fixture!, 'zqanalysis_vsodds/hk')
  const recent = await footballFile(world, VqNearMatchesSchema, fixture!, 'zqanalysis_nearodds/hk')
  const ids = (rows: readonly { id: number }[]) => rows.map(({ id }) => id)
  // Equal ids in equal order: the odds come in a separate reply from the matches, so a missing or
  // moved row would put odds beside the wrong match.
  expect(ids(meetings.odds)).toEqual(ids(vsMatches!.matches))
  expect(ids(recent.awayMatches!.odds)).toEqual(ids(nearMatches!.awayMatches!.matches))

  const youth = live.find(({ competition }) => isYouthLeague(competition))!
  const path = `/phone/txt/zqanalysis_nearodds/cn/${fileOf(youth.id)}`
  expect(await ask(footballAnalysis(world), path, {})).toContain('404')
  // The page itself still exists for a youth league. It lacks the referee and the recommendation
  // but keeps its recent matches.
  const page = await footballFile(world, VqAnalysisPageSchema, youth)
  expect([page.referee, page.xinShuiRecommend]).toEqual([undefined, undefined])
  expect(page.nearMatches!.homeMatches!.matches.length).toBeGreaterThan(0)
})

test('The odds before a match are those of the lists, and the lottery has only its own matches', async () => {
  const world = eveningWorld()
  const { football, basketball } = world
  const coming = football.live(evening).filter(({ startsAt }) => startsAt > evening)
  const isInLottery = (fixture: Fixture) =>
    football.lottery.numberOf(fixture, LotteryGame.sports) !== undefined
  const chosen = coming.find(isInLottery)!
  const { sbOdds, jcOdds } = await footballFile(
    world,
    VqAnalysisRefreshPageSchema,
    chosen,
    'zqfreshanaly/big',
  )
  const { odds } = sbOdds!.sbOdds.find(({ kind }) => kind === 1)!
  const list = String(await ask(footballOdds(world), '/phone/goal3.xml', {}))
  // The comma after the id keeps a longer id from matching. Of the numbers in the record, the
  // first two are skipped; the next three are the line and the prices of home and away.
  const [, , line, home, away] = new RegExp(`<m>(${chosen.id},[^<]*)`).exec(list)![1]!.split(',').map(Number)
  // The line is carried in `drawOdds`. These message fields are 32-bit floats, so a price such as
  // 0.95 comes back slightly changed, and the expected number has to be rounded with `Math.fround`
  // in the same way.
  expect([odds!.drawOdds, odds!.homeOdds, odds!.awayOdds]).toEqual(
    [line, home, away].map((it) => Math.fround(it!)),
  )
  const lottery = String(await ask(footballOdds(world), '/phone/txt/odds_jc.txt', {}))
  // Field 0 is the id; 1 to 4 are the prices for a win, a draw and a loss, then the handicap that
  // the page has as `rf`.
  const prices = listed(lottery, chosen).slice(1, 5).map(Number)
  const { win, draw, lose } = jcOdds!.wlOdds!.live!
  expect([win, draw, lose, jcOdds!.sfOdds!.rf]).toEqual(prices.map(Math.fround))

  const other = coming.find((fixture) => !isInLottery(fixture) && fixture.competition.isHot)!
  const without = await footballFile(world, VqAnalysisRefreshPageSchema, other, 'zqfreshanaly/cn')
  expect(without.jcOdds).toBeUndefined()

  const game = basketball.live(evening).find((it) => basketball.lottery.numberOf(it, LotteryGame.sports))!
  const reply = await ask(basketballAnalysis(world), `/phone/txt/basketball/jcodds/${fileOf(game.id)}`, {})
  const { sfOdds, rfsfOdds } = fromBinary(LqJcOddsSchema, reply as Uint8Array)
  expect(sfOdds!.live!.win).toBeGreaterThan(1)
  // The line ends in a half, so no whole score can land on it. `Math.abs` is needed because `%`
  // keeps the sign: -5.5 % 1 is -0.5.
  expect(Math.abs(rfsfOdds!.live!.rf) % 1).toBe(0.5)
})

test('The shares of earlier results are those of the matches that stand below them', async () => {
  const world = eveningWorld()
  const [fixture] = leagueMatches(world.football.live(evening))
  const reply = await ask(footballAnalysis(world), `/phone/txt/football/percent/0/${fileOf(fixture!.id)}`, {})
  const { matchProbList } = fromBinary(VqMatchProbabilityListSchema, reply as Uint8Array)
  const { probabilityDatas } = await footballFile(
    world,
    VqAnalysisRefreshPageSchema,
    fixture!,
    'zqfreshanaly/cn',
  )
  // Both replies are flattened to one entry for each kind, company and type of odds, since they
  // nest these differently: the summary by company first, the lists by kind first.
  const summary = probabilityDatas!.dataList.flatMap(({ companyId, typeDatas }) =>
    typeDatas.map((data) => ({ companyId, ...data })),
  )
  const lists = matchProbList.flatMap(({ kind, probabilityDatas: datas }) =>
    datas.map((data) => ({ ...data, kind })),
  )
  // The loop below looks up each list in the summary; equal lengths also rule out summary entries
  // that no list accounts for.
  expect(lists).toHaveLength(summary.length)
  for (const { kind, companyId, oddsType, details, probStatistics } of lists) {
    const same = summary.find(
      (it) => it.kind === kind && it.companyId === companyId && it.oddsType === oddsType,
    )
    expect(same!.probStatistics).toEqual(probStatistics)
    for (const { countType, count, winScale, drawScale, lossScale } of probStatistics) {
      // `countType` 0 stands for the first 10 matches in the list, any other value for the first
      // 20. The length check below fails if fewer are listed than the share claims to count.
      const results = details.slice(0, countType === 0 ? 10 : 20).map(({ result }) => result)
      // Each result is one character, looked up in a string of the words that count alike, so one
      // function serves handicaps, totals and plain results. With 4 wins in 10 the share is 40.
      const shareOf = (words: string) =>
        Math.fround((results.filter((word) => words.includes(word)).length * 100) / results.length)
      expect(results).toHaveLength(count)
      expect([winScale, drawScale, lossScale]).toEqual([
        shareOf('赢大胜'),
        shareOf('走平'),
        shareOf('输小负'),
      ])
    }
  }
})
