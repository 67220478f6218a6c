/*
 * Checks that the football league, team and player pages tell the same story about a match, a
 * transfer and the draw of a cup. The first two tests call the endpoints directly on a world whose
 * clock stands at a fixed evening. The last one starts servers, moves their clock through a
 * control address and reads pages over HTTP. Where something changes, a test reads the pages,
 * makes the change and reads them again.
 */
import { type DescMessage, fromBinary, type MessageShape } from '@bufbuild/protobuf'
import { expect, test } from 'vitest'
import { ResponseProtoSchema } from '#/core/http/protos/response_pb.ts'
import { CupScheduleSchema } from '#/match_database_football/protos/cup_pb.ts'
import { LetgoalSchema } from '#/match_database_football/protos/line_records_pb.ts'
import { PlayerScheduleSchema } from '#/match_database_football/protos/player_schedule_pb.ts'
import { PointsSchema } from '#/match_database_football/protos/points_pb.ts'
import { LeagueScheduleSchema } from '#/match_database_football/protos/schedule_pb.ts'
import { ShooterListSchema } from '#/match_database_football/protos/scorers_pb.ts'
import { VqTeamSchedulesSchema, VqTeamTransferDetailSchema } from '#/match_detail_football/protos/team_pb.ts'
import footballLeague from './endpoints/football_league.ts'
import footballPlayers from './endpoints/football_players.ts'
import footballTeams from './endpoints/football_teams.ts'
import { minute } from './season/calendar.ts'
import { Football } from './season/football.ts'
import { footballTeamName } from './season/football_competitions.ts'
import { ask, askPayload } from './test_ask.ts'
import { startServers } from './test_servers.ts'
import { createWorld } from './world.ts'

/**
 * A fixed moment from which matches and seasons are chosen, so that the outcome doesn't hang on
 * the day of the run.
 */
const evening = Date.parse('2026-12-31T12:30:00Z')

/**
 * A world with the three groups of endpoints over it. The world is handed back together with load,
 * so a change that a test makes to football shows in the pages it loads next.
 */
function eveningWorld() {
  const world = createWorld({})
  world.clock.set(evening, 0)
  const endpoints = [footballLeague, footballTeams, footballPlayers].flatMap((make) => make(world))
  const load = async <T extends DescMessage>(
    schema: T,
    path: string,
    query: Record<string, string>,
  ): Promise<MessageShape<T>> => {
    // Addresses under /bfmatch answer with the message itself; on the others askPayload first
    // takes it out of the response around it.
    const isBare = path.startsWith('/bfmatch')
    // The language defaults to '0', but as query is spread last, a caller can override it.
    const body = await (isBare ? ask : askPayload)(endpoints, path, { query: { lang: '0', ...query } })
    return fromBinary(schema, body as Uint8Array)
  }
  return { ...world, load }
}

test('A match that is ended by order is on all pages of the league and its teams, and they agree', async () => {
  const { football, load } = eveningWorld()
  // It has to be a league match, as cups have no place in the table read below, and one with
  // status 0, since the test itself starts and ends it.
  const match = football
    .live(evening)
    .find((fixture) => !fixture.competition.isCup && football.state(fixture, evening).status === 0)!
  const { competition, homeId, awayId } = match
  const id = String(competition.id)
  const season = football.calendar.seasonName(competition, match.season)
  // Reads the table, the scorers, the handicap lines and both team pages as they stand now. The
  // comparisons between pages are made inside, so they hold both before and after the match is
  // ended.
  const seen = async () => {
    const table = await load(PointsSchema, '/Phone/FBDataBase/LeaguePoints.aspx', { sclassid: id, season })
    const scorers = await load(ShooterListSchema, '/Phone/FBDataBase/InfoShooterList.aspx', { id, season })
    const lines = await load(LetgoalSchema, '/info/leagueletgoal', { id, season })
    const teams = [homeId, awayId].map(async (teamId) => {
      const row = table.teamPoints.find((it) => it.teamId === teamId)!
      const path = '/phone/fbdatabase/teamleagueinfo.aspx'
      const page = await load(VqTeamSchedulesSchema, path, { teamid: String(teamId) })
      // The first entry of points is the team's whole record, which must equal its row in the
      // league table.
      const whole = page.points[0]!
      expect([whole.total, whole.win, whole.draw, whole.loss]).toEqual([
        row.total,
        row.win,
        row.draw,
        row.loss,
      ])
      // The team page gives the rank as text, the table as a number.
      expect(page.ranking.cn).toBe(String(row.rank))
      // The handicap page must count the same matches as the table, and the same wins against the
      // line as the team page.
      expect(lines.details.find((it) => it.teamId === teamId)).toMatchObject({
        total: row.total,
        win: whole.panKouWin,
      })
      return row
    })
    const [home, away] = await Promise.all(teams)
    return { home: home!, away: away!, scorers: scorers.details }
  }
  const before = await seen()

  // The start lies a minute back so that the goals fit between it and the end. They begin 30
  // seconds before the evening and are one millisecond apart, which gives each its own time and
  // keeps their order.
  football.start(match, evening - minute)
  // The best scorer so far has fewer goals than this. So one of these scorers leads the list.
  for (let goal = 0; goal < 120; goal++) football.add(match, evening - 30_000 + goal, 'penalty', true)
  football.end(match, evening)
  // The score is read back rather than assumed to be 120:0, and the pages are held against it.
  const [homeScore, awayScore] = football.resultOf(match)!.score

  const after = await seen()
  // One more match and one more win for the home team, which got the penalties. This also shows
  // that the match was not in the table before.
  expect(after.home).toMatchObject({
    total: before.home.total + 1,
    win: before.home.win + 1,
    getScore: before.home.getScore + homeScore,
  })
  // What the home team scored is what the away team conceded, so the home score appears here too.
  expect(after.away).toMatchObject({
    loss: before.away.loss + 1,
    lossScore: before.away.lossScore + homeScore,
  })
  // The list comes sorted, so its first entry must be a player of the home team.
  const [first] = after.scorers
  expect(first).toMatchObject({ rank: 1, teamId: homeId })

  // The page counts rounds from 1 and the calendar from 0: a match with round 3 is asked for as
  // '4'.
  const round = String(match.round + 1)
  const path = '/Phone/FBDataBase/LeagueSchedules.aspx'
  const { schedules } = await load(LeagueScheduleSchema, path, { sclassid: id, season, round })
  // An ended match has the state -1 in the schedule.
  expect(schedules.find((row) => row.id === match.id)).toMatchObject({ matchState: -1, homeScore, awayScore })
  const { matchList } = await load(PlayerScheduleSchema, '/bfmatch/api/info/fb/playerSchedule', {
    playerId: String(first!.playerId),
  })
  const ofPlayer = matchList.find(({ scheduleId }) => scheduleId === match.id)!
  // Each goal of this match was ordered as a penalty, so the player's goals must equal their
  // penalties.
  expect(ofPlayer).toMatchObject({ homeScore, guestScore: awayScore, goals: ofPlayer.penalty })
  // The calendar counts in milliseconds, the timestamps of the messages in seconds.
  const start = football.calendar.seasonStart(competition, match.season) / 1000
  // The player's list can hold other competitions and earlier seasons, which the scorers' total
  // leaves out, so they are dropped before adding up.
  const ofSeason = matchList.filter(
    ({ leagueId, matchTime }) => leagueId === competition.id && Number(matchTime!.seconds) >= start,
  )
  expect(first!.total).toBe(ofSeason.reduce((sum, { goals }) => sum + goals, 0))
})

test('A transfer is on the pages of both clubs and of the player', async () => {
  const { load } = eveningWorld()
  const transfersOf = async (teamId: number) => {
    const path = '/bfmatch/api/team/playerTransfer'
    const season = { teamId: String(teamId), season: '2026-2027' }
    return (await load(VqTeamTransferDetailSchema, path, season)).transferDetail
  }
  // This separate Football serves just to look up the team ids of the first competition; the pages
  // come from the world above.
  const teamIds = new Football().calendar.competitions[0]!.teamIds
  const all = (await Promise.all(teamIds.map(transfersOf))).flat()
  // Name and time together identify a transfer. Sorting is needed because the two clubs come up at
  // different places in the list of teams.
  const named = (type: number) =>
    all
      .filter(({ tranType }) => tranType === type)
      .map(({ playerName, transferTime }) => `${playerName} ${transferTime!.seconds}`)
      .sort()
  // Without this lower bound two empty lists would pass as equal.
  expect(named(1).length).toBeGreaterThan(20)
  // Types 1 and 2 are the two ends of a transfer, so each one found at one club must be found at
  // another club of the league.
  expect(named(1)).toEqual(named(2))
})

/** All addresses with data about one match. Some folders are named after its number. */
function pagesOf(id: number): string[] {
  // For the id 2345678 the folder is 2/34/2345678 and the reversed one 87/65/2345678, which takes
  // the last four digits backwards. An id needs at least four digits for this.
  const digits = String(id)
  const folder = `${digits[0]}/${digits.slice(1, 3)}/${id}`
  const reversed = `${digits.at(-1)}${digits.at(-2)}/${digits.at(-3)}${digits.at(-4)}/${id}`
  return [
    `/txt/phone/txt/analysisheader/cn/${folder}.txt`,
    `/txt/phone/zq/airlive?scheid=${id}&panel=abc`,
    `/txt/phone/zq/airlive?scheid=${id}&panel=d`,
    `/txt/phone/txt/zqanalysis/cn/${reversed}.txt`,
    `/txt/phone/txt/zqfreshanaly/cn/${reversed}.txt`,
    `/txt/phone/txt/football/percent/0/${reversed}.txt`,
    `/pcf/bfmatch/api/info/fb/perlineup?scheId=${id}`,
    `/pcf/phone/txt/lastcorners1/cn/${folder}.txt`,
    `/apk/phone/BigData/cornerOddsDetail.aspx?id=${id}`,
    `/apk/phone/cornerdetail.aspx?sid=${id}&kind=1`,
    `/apk/phone/AnalyOddsDetail.aspx?scheid=${id}&oddsType=1`,
    `/apk/phone/FBOddsData/MultiHandicap.aspx?scheid=${id}&oddskind=0`,
    `/apk/phone/FBOddsData/GeneralOdds.aspx?scheid=${id}`,
    `/apk/phone/FBOddsData/PenaltyCard.aspx?scheid=${id}`,
    `/txt/1x2/${id}.js`,
    `/m/Analy/Analysis2/${id}.htm`,
    `/api/chat/GetRoomsByMatchId?scheduleId=${id}&ballKind=1`,
  ]
}

test('Nobody is told who will play in a cup before its round is drawn, nor offered odds on it', async () => {
  // Real servers are used here, because the addresses below belong to several hosts, told apart by
  // the first part of the path.
  const base = await startServers(import.meta.env)
  // The servers keep their own clock, so each move has to be awaited before the next page is read.
  const setClock = (now: number) =>
    fetch(`${base}/control/clock?now=${new Date(now).toISOString()}`, { method: 'POST' })
  const { calendar } = new Football()
  const cup = calendar.competitions.find(({ id }) => id === 67)!
  const { season } = calendar.current(cup, evening)
  const [match] = calendar.round(cup, season, 7)
  const names = [match!.homeId, match!.awayId].map((id) => footballTeamName(id)[0])
  // A page may be absent before the draw, so 404 passes as well as 200. The address is given as
  // the message, to show which page failed.
  const load = async (address: string) => {
    const reply = await fetch(base + address)
    expect(reply.status, address).toBeOneOf([200, 404])
    // Raw bytes let the same search for a name work on text pages and on binary messages, where
    // names are stored as UTF-8.
    return Buffer.from(await reply.arrayBuffer())
  }
  const stage = async () => {
    const body = await load(`/apk/Phone/FBDataBase/CupInfo.aspx?id=67&groupid=3`)
    const { payload } = fromBinary(ResponseProtoSchema, body)
    return fromBinary(CupScheduleSchema, payload).schedules[0]!.sches
  }

  // The start of the day on which the match is played, when its teams must still be unknown.
  const eve = calendar.startOf(calendar.dayOf(match!.startsAt))
  await setClock(eve)
  // Before the draw both places of every pairing are open: the id is 0 and the name is the
  // placeholder.
  for (const { homeTeamId, awayTeam } of await stage()) expect([homeTeamId, awayTeam]).toEqual([0, '待定'])
  for (const address of pagesOf(match!.id)) {
    const body = await load(address)
    for (const name of names) expect(body.includes(name), `${name} in ${address}`).toBe(false)
  }
  const odds = async () => (await load('/txt/phone/goal3.xml')).includes(`<m>${match!.id},`)
  // Matches are separated by "!" and fields by "^"; fields 5 and 6 are the names of the two teams.
  const record = async () =>
    String(await load('/txt/phone/schedule_0_0.txt'))
      .split('!')
      .find((it) => it.startsWith(`${match!.id}^`))!
      .split('^')
  expect(await odds()).toBe(false)
  expect((await record()).slice(5, 7)).toEqual(['待定', '待定'])

  // A minute before kick-off every page must exist. That also proves the addresses right, so the
  // missing names earlier weren't the result of a mistyped path.
  await setClock(match!.startsAt - minute)
  for (const address of pagesOf(match!.id)) expect((await fetch(base + address)).status, address).toBe(200)
  expect(await odds()).toBe(true)
  expect((await record()).slice(5, 7)).toEqual(names)
  expect((await stage()).map(({ homeTeamId }) => homeTeamId)).toContain(match!.homeId)
})
