/*
 * Checks the tables, schedules, cup stages and team pages of basketball against each other and
 * against the season model behind them. Each test makes a world of its own, sets its clock and
 * reads the endpoints as an app would, through text feeds split into fields or through decoded
 * messages. Tests then move the clock or give orders to a match and read again. Since the
 * endpoints hold the same world as the test, a change shows in the next reply.
 */
import { fromBinary } from '@bufbuild/protobuf'
import { expect, test } from 'vitest'
import { InfoCupPointSchema } from '#/match_database_basketball/protos/cup_pb.ts'
import { InfoPointSchema } from '#/match_database_basketball/protos/points_pb.ts'
import { VqLqTeamScheduleInfoSchema, VqTeamInfoSchema } from '#/match_detail_basketball/protos/team_pb.ts'
import { chinaTime } from './clock.ts'
import basketballLeague from './endpoints/basketball_league.ts'
import basketballTeams from './endpoints/basketball_teams.ts'
import teamSchedules from './endpoints/team_schedules.ts'
import { day, type Fixture, minute } from './season/calendar.ts'
import { basketballLines } from './season/odds.ts'
import { ask } from './test_ask.ts'
import { createWorld } from './world.ts'

/**
 * This is 20:30 in China, within the season 2026-2027 and after the end of 2025-2026, so tests can
 * ask for a running season and a finished one.
 */
const evening = Date.parse('2026-12-31T12:30:00Z')

function eveningWorld() {
  const world = createWorld({})
  world.clock.set(evening, 0)
  const endpoints = [basketballLeague, basketballTeams, teamSchedules].flatMap((make) => make(world))
  // The query is written as in an address and taken apart here, so each value reaches the endpoint
  // as a string.
  const load = (path: string, query: string) =>
    ask(endpoints, path, { query: Object.fromEntries(new URLSearchParams(query)) })
  /** A feed's fields, by section and record. */
  const feed = async (path: string, query: string) =>
    String(await load(path, query))
      .split('$$')
      .map((section) => section.split('!').map((record) => record.split('^')))
  const cup = async (query: string) =>
    fromBinary(InfoCupPointSchema, (await load('/phone/LqCupSaiCheng.aspx', query)) as Uint8Array).data!
  const points = async (query: string) =>
    fromBinary(InfoPointSchema, (await load('/phone/LqJifen.aspx', query)) as Uint8Array).data!
  // Reads the team page and the schedule together. Only the first page of the schedule is asked
  // for, so a match looked up there must be near enough to stand on it.
  const team = async (teamId: number) => {
    const page = await load('/bfmatch/api/team/lq/teamInfo/v1', `teamId=${teamId}`)
    const schedule = await load('/bfmatch/api/team/lq/schedules/v3', `teamId=${teamId}&pageIndex=0`)
    return {
      page: fromBinary(VqTeamInfoSchema, page as Uint8Array),
      schedule: fromBinary(VqLqTeamScheduleInfoSchema, schedule as Uint8Array).scheduleInfos,
    }
  }
  return { ...world, feed, cup, points, team }
}

// Reads the same figures before and after one match is played by order, so that the difference
// must be exactly that match.
test('A match that is ended by order is in all tables, figures and schedules at once, and they agree', async () => {
  const { basketball, feed, points, team: load } = eveningWorld()
  // The match must not have begun by itself; otherwise its result could already be in the figures
  // read first.
  const fixture = basketball.live(evening).find(({ competition, startsAt }) => {
    return competition.id === 1 && startsAt > evening
  })!
  const told = async ({ homeId, id, startsAt }: Fixture) => {
    // The feed wants the month as "2026-12", cut from the first six digits of the Chinese time, so
    // a match late in the evening by UTC falls into the right month.
    const month = chinaTime(startsAt).replace(/^(.{4})(..).*/, '$1-$2')
    const { pointHash } = await points('id=1&season=2026-2027')
    const row = pointHash.flatMap(({ detail }) => detail).find(({ teamId }) => teamId === homeId)!
    const [, , matches] = await feed('/phone/lqsaicheng2.aspx', `sclassid=1&season=2026-2027&m=${month}`)
    const [, teams] = await feed('/phone/lqteamcount.aspx', 'ID=1&season=2026-2027')
    const [, players] = await feed('/phone/LqPlayerTechnic.aspx', 'ID=1&Season=2026-2027&Type=1')
    const team = teams!.find((fields) => fields[13] === String(homeId))!
    // The team feed tells matches and an average, so the total is their product. Rounding in the
    // average is multiplied too, hence the tolerance when the totals are compared.
    return {
      win: row.win,
      loss: row.loss,
      played: Number(team[1]),
      points: Math.round(Number(team[1]) * Number(team[2])),
      best: Number(players![1]![3]),
      match: matches!.find((fields) => fields[6] === String(id))!.slice(1, 6),
    }
  }
  const before = await told(fixture)
  // An unplayed match must have state 0, and the table and the team figures must agree on how many
  // matches the team has played.
  expect(before.match[0]).toBe('0')
  expect(before.win + before.loss).toBe(before.played)

  // The order of these calls matters: the match has to run before points can be added, and it ends
  // at the very moment that is then asked about. Its times lie before the clock, which itself
  // stands still.
  basketball.start(fixture, evening - 60 * minute)
  // So many points settle that the home side wins and that the best player's figure rises,
  // whatever else happens in the match.
  basketball.score(fixture, evening - 50 * minute, 900, true)
  basketball.end(fixture, evening)
  const after = await told(fixture)
  const [home, away] = basketball.state(fixture, evening).score
  expect(after).toMatchObject({ win: before.win + 1, loss: before.loss, played: before.played + 1 })
  // State and score change, while the two team names between them must stay as they were.
  expect(after.match).toEqual(['-1', ...before.match.slice(1, 3), String(home), String(away)])
  // The total should grow by the home side's points in this match; less than five points of
  // difference are put down to the rounded average.
  expect(Math.abs(after.points - before.points - home)).toBeLessThan(5)
  expect(after.best).toBeGreaterThan(before.best)

  // Read again after the end, so that both teams' pages are held against the new table and not the
  // old one.
  const rows = (await points('id=1&season=2026-2027')).pointHash.flatMap(({ detail }) => detail)
  for (const teamId of [fixture.homeId, fixture.awayId]) {
    const { page, schedule } = await load(teamId)
    const { win, loss, rank } = rows.find((row) => row.teamId === teamId)!
    const [all] = page.points!.teamPointList[0]!.points
    expect(all).toMatchObject({ total: win + loss, win, loss, rank })
    expect(page.teamOrder).toBe(String(rank))
    expect(schedule.find(({ scheduleId }) => scheduleId === fixture.id)).toMatchObject({
      state: -1,
      homeScore: String(home),
      guestScore: String(away),
    })
  }
})

// Uses a finished season, in which the sums can't be disturbed by a running match.
test('Each conference counts its own places, and what all teams won the others lost', async () => {
  const { pointHash, pointSeason } = await eveningWorld().points('id=1&season=2025-2026')
  expect(pointSeason!.season[pointSeason!.selectedIndex]).toBe('2025-2026')
  expect(pointHash.map(({ teamLocationId, detail }) => [teamLocationId, detail.length])).toEqual([
    [1, 15],
    [2, 15],
  ])
  for (const { detail } of pointHash) {
    expect(detail.map(({ rank }) => rank)).toEqual(detail.map((_, index) => index + 1))
    // Games behind may only grow down the table. The sorted list is a copy, so the order received
    // is still there to compare with.
    expect(detail.map(({ winCha }) => winCha)).toEqual(
      detail.map(({ winCha }) => winCha).toSorted((a, b) => a - b),
    )
    // A match within a conference gives one win and one loss to the same group, so both sums must
    // be equal in each group by itself.
    const sum = (name: 'conferenceWin' | 'conferenceLoss') => detail.reduce((all, row) => all + row[name], 0)
    expect(sum('conferenceWin')).toBe(sum('conferenceLoss'))
  }
  const all = pointHash.flatMap(({ detail }) => detail)
  // Wins and losses cancel out only over both conferences together, since a team may beat one from
  // the other group.
  expect(all.reduce((sum, { win, loss }) => sum + win - loss, 0)).toBe(0)
})

test('A series tells as many wins as its matches have, and before it is drawn nobody plays in it', async () => {
  const { feed, clock } = eveningWorld()
  const stage = async (season: string, pid: number) => {
    const query = `sclassid=5&season=${season}&kind=2&pid=${pid}`
    const [, stages, series] = await feed('/phone/lqsaicheng2.aspx', query)
    // Only the stage asked for is marked: for pid 2 the fields are undefined, '1', undefined.
    expect(stages!.map((fields) => fields[3])).toEqual([1, 2, 3].map((id) => (id === pid ? '1' : undefined)))
    // The feed helper has already split at "!" and "^", but here series are parted by "|", which
    // must be split first. So the text is put together again and then taken apart in the right
    // order.
    const text = series!.map((fields) => fields.join('^')).join('!')
    return text.split('|').map((block) => block.split('!').map((record) => record.split('^')))
  }
  // The first record of a block holds the two teams and their wins, the others are its matches.
  // Counting the winners by name must give the wins told in the head.
  for (const [head, ...matches] of await stage('2025-2026', 1)) {
    const [first, second, ...wins] = head!
    const winners = matches.map(([, , home, away, homeScore, awayScore]) =>
      Number(homeScore) > Number(awayScore) ? home : away,
    )
    expect([first, second].map((name) => winners.filter((it) => it === name).length)).toEqual(
      wins.map(Number),
    )
    // A finished series ends with the fourth win, so the better side has exactly 4.
    expect(Math.max(...wins.map(Number))).toBe(4)
  }
  // Before the draw the head is one empty field, and the four matches that are sure to be played
  // show the words for "to be decided" in place of teams.
  for (const [head, ...matches] of await stage('2026-2027', 3)) {
    expect(head).toEqual([''])
    expect(matches.map((fields) => fields.slice(1, 6))).toEqual(Array(4).fill(['0', '待定', '待定', '', '']))
  }
  // In the middle of a series, its fifth match isn't certain yet.
  clock.set(evening - 85 * day, 0)
  // The head is taken off the count. Four matches are certain from the start, and all seven can't
  // be listed while the series is still open.
  const running = await stage('2025-2026', 3)
  expect(running[0]!.length - 1).toBeGreaterThanOrEqual(4)
  expect(running[0]!.length - 1).toBeLessThan(7)
})

test('A cup names the teams of a stage once it is drawn', async () => {
  const { basketball, clock, cup } = eveningWorld()
  const { calendar } = basketball
  const competition = calendar.competitions[8]!
  const { season } = calendar.current(competition, evening)
  const [quarter] = calendar.round(competition, season, 6)
  const name = calendar.seasonName(competition, season)
  // Moves the shared clock before asking, as the reply depends on the moment. It also checks that
  // names are sent for the teams of drawn matches, and none at all while the ids are 0.
  const teamsAt = async (now: number) => {
    clock.set(now, 0)
    const { pointHash, language } = await cup(`id=9&season=${name}&groupID=2`)
    const ids = pointHash[0]!.scheduleDetail.flatMap(({ homeTeamId, awayTeamId }) => [homeTeamId, awayTeamId])
    expect(Object.keys(language!.team)).toEqual(
      ids.some(Boolean) ? expect.arrayContaining(ids.map(String)) : [],
    )
    return ids
  }
  // Four matches with two sides each give eight ids: all 0 before the draw, and eight different
  // teams after it.
  expect(await teamsAt(quarter!.startsAt - 10 * day)).toEqual(Array(8).fill(0))
  expect(new Set(await teamsAt(quarter!.startsAt + day)).size).toBe(8)
})

test("A team's record is held against the lines that stand in the lists", async () => {
  const { team, basketball } = eveningWorld()
  const teamId = 130
  const { page } = await team(teamId)
  const [all] = page.points!.teamPointList[0]!.panLu
  const league = basketball.calendar.competitions[1]!
  const { season } = basketball.calendar.current(league, evening)
  const own = basketball.ended
    .of(league, season, evening)
    .filter(({ homeId, awayId }) => homeId === teamId || awayId === teamId)
  // The line is taken from the home side's margin, and the sign turns it for an away team. At 100
  // to 95 with a line of 3.5 the rest is 1.5: the home side beat the line, the away side with -1.5
  // didn't.
  const beaten = own.filter((fixture) => {
    const [home, away] = basketball.resultOf(fixture)!.score
    return (home - away - basketballLines(fixture).handicap) * (fixture.homeId === teamId ? 1 : -1) > 0
  })
  // Whatever wasn't beaten counts as lost, so the test expects no third outcome in the record.
  expect(all).toMatchObject({ win: beaten.length, loss: own.length - beaten.length })
})
