/*
 * Checks the schedule endpoints of football and basketball teams against the simulated world that
 * serves them. Each test builds its own world with the clock set to one evening, sends query
 * strings straight to the endpoints through `ask`, and decodes the binary answers. The expected
 * values come from that same world's calendar and match state, so they follow its generated
 * matches instead of fixed ids. Paging is driven by the flags in the answers: a flag is a piece of
 * query string that the next request carries unchanged.
 */
import { type DescMessage, fromBinary, type MessageShape } from '@bufbuild/protobuf'
import { expect, test } from 'vitest'
import { VqLqTeamScheduleInfoSchema } from '#/match_detail_basketball/protos/team_pb.ts'
import { VqMyTeamScheduleSchema } from '#/match_detail_football/protos/team_pb.ts'
import teamSchedules from './endpoints/team_schedules.ts'
import { ask } from './test_ask.ts'
import { createWorld } from './world.ts'

/**
 * 12:30 UTC is 20:30 on 31 December at +08:00, the offset that bounds the years below. So 2026 is
 * still the current year, while a page that looks ahead can already reach into 2027.
 */
const evening = Date.parse('2026-12-31T12:30:00Z')

/** The schedules of football and basketball teams on an evening. Both have pages of the same form. */
function eveningWorld() {
  const world = createWorld({})
  world.clock.set(evening, 0)
  const endpoints = teamSchedules(world)
  // Binds a path and its schema first, so that each sport gets a loader that takes only a query
  // string, without a leading question mark. The type parameter ties the decoded message to the
  // schema passed in.
  const load =
    <T extends DescMessage>(path: string, schema: T) =>
    async (address: string): Promise<MessageShape<T>> => {
      const query = Object.fromEntries(new URLSearchParams(address))
      // The body is the message itself, so it is decoded with its own schema and not through
      // `askPayload`, which expects an envelope around it. The cast is needed because `ask` can
      // also give a string.
      return fromBinary(schema, (await ask(endpoints, path, { query })) as Uint8Array)
    }
  return {
    world,
    football: load('/bfmatch/api/team/schedules/v1', VqMyTeamScheduleSchema),
    basketball: load('/bfmatch/api/team/lq/schedules/v3', VqLqTeamScheduleInfoSchema),
  }
}

/**
 * Keeps the order of `matches`, so a comparison with its result checks the order of the ids as
 * well as their presence.
 */
const ownIds = (matches: readonly { id: number; homeId: number; awayId: number }[], teamId: number) =>
  matches.filter(({ homeId, awayId }) => homeId === teamId || awayId === teamId).map(({ id }) => id)

// The basketball cases add `state=2` to the first request only; the requests for further pages
// carry the flag in its place.
test.each([
  { sport: 'football' as const, year: 2026, state: '' },
  { sport: 'football' as const, year: 2024, state: '' },
  { sport: 'basketball' as const, year: 2026, state: '&state=2' },
  { sport: 'basketball' as const, year: 2024, state: '&state=2' },
])('The pages of $sport in $year hold every match of the year once', async ({ sport, year, state }) => {
  const { world, ...sports } = eveningWorld()
  const load = sports[sport]
  const { calendar } = world[sport]
  const [teamId] = calendar.competitions[0]!.teamIds
  const base = `lang=0&teamId=${teamId}&pageSize=20&year=${year}`
  const first = await load(base + state)
  const ids = first.scheduleInfos.map(({ scheduleId }) => scheduleId)
  // Walks back in time from the first page. Spreading a whole page into `unshift` keeps the order
  // inside it: [3, 4] put before [5, 6] gives [3, 4, 5, 6]. The loop ends at the first page
  // without a flag.
  for (let flag = first.prevPageFlag; flag; ) {
    const page = await load(`${base}&${flag}`)
    ids.unshift(...page.scheduleInfos.map(({ scheduleId }) => scheduleId))
    flag = page.prevPageFlag
  }
  // Starts again from the first page's own flag, since the loop above has moved on to the oldest
  // page. Later pages go to the end, so `ids` stays in one run from oldest to newest.
  for (let flag = first.nextPageFlag; flag; ) {
    const page = await load(`${base}&${flag}`)
    ids.push(...page.scheduleInfos.map(({ scheduleId }) => scheduleId))
    flag = page.nextPageFlag
  }
  // The year is cut at midnight at +08:00, so 2026 begins at 16:00 UTC on 31 December 2025. Bounds
  // in UTC would move matches of those eight hours into the wrong year.
  const all = calendar.between(
    Date.parse(`${year}-01-01T00:00+08:00`),
    Date.parse(`${year + 1}-01-01T00:00+08:00`),
  )
  // Comparing whole lists catches a match repeated at the seam of two pages, a skipped one and a
  // wrong order alike.
  expect(ids).toEqual(ownIds(all, teamId!))
  // Two empty lists would also be equal. More than 50 matches at 20 a page also need at least
  // three pages, so the flags have to be followed.
  expect(ids.length).toBeGreaterThan(50)
})

test('The first page has the last results and what comes next; a past year its newest results', async () => {
  const { world, football } = eveningWorld()
  const [teamId] = world.football.calendar.competitions[0]!.teamIds
  const { scheduleInfos, years, prevPageFlag } = await football(`lang=0&teamId=${teamId}`)
  // The seconds are a bigint, so they become a number before they are scaled to the milliseconds
  // of `evening`. The five `false` values must come first, which also proves that results stand
  // before coming matches. No page size is sent, so the 20 rows are the default.
  expect(scheduleInfos.map(({ matchTime }) => Number(matchTime!.seconds) * 1000 > evening)).toEqual([
    ...Array(5).fill(false),
    ...Array(15).fill(true),
  ])
  expect(years).toEqual([2027, 2026, 2025, 2024, 2023, 2022])
  // The flag names the oldest match on this page, and the page before it ends just ahead of that
  // id.
  expect(prevPageFlag).toBe(`before=${scheduleInfos[0]!.scheduleId}`)

  const past = await football(`lang=0&teamId=${teamId}&year=2022`)
  expect(past.scheduleInfos).toHaveLength(20)
  // The first page of a past year is its end, so nothing newer is left to ask for within that
  // year.
  expect(past.nextPageFlag).toBeUndefined()
})

test('A match that ends stands in both schedules with its score, and its lines with their results', async () => {
  const { world, football } = eveningWorld()
  // A match in play is needed: it has no results for its lines yet, and it can still be ended by
  // hand below.
  const match = world.football.live(evening).find((fixture) => {
    const { status } = world.football.state(fixture, evening)
    return status > 0
  })!
  // A function, because the schedules must be asked for twice, before and after the match ends.
  // The rows come in the order home team, away team, and both are about the same match.
  const rows = () =>
    Promise.all(
      [match.homeId, match.awayId].map(async (teamId) => {
        const { scheduleInfos } = await football(`lang=0&teamId=${teamId}`)
        return scheduleInfos.find(({ scheduleId }) => scheduleId === match.id)!
      }),
    )
  const [before] = await rows()
  expect(before).toMatchObject({ letGoal: { result: '' }, ou: { result: '' } })
  expect(before!.state).toBeGreaterThan(0)

  // Changes the world that the endpoints read, so the rows of the running match have to be loaded
  // before this. The goals are read after it, so that they are the final ones.
  world.football.end(match, evening)
  const { goals } = world.football.state(match, evening)
  const [home, away] = await rows()
  for (const row of [home!, away!]) {
    // The message holds scores as strings, hence the conversion. Both schedules give the home
    // score first, whichever team was asked about: 2-1 is [-1, '2', '1'] in each.
    expect([row.state, row.homeScore, row.guestScore]).toEqual([-1, ...goals.map(String)])
    expect(row.ou!.result).toMatch(/[大小走]/)
  }
  // The handicap result is told from the side of the schedule's own team, so one team's 赢 is the
  // other's 输, while 走 is the same for both. Any other result finds no entry here and gives
  // undefined, which fails the comparison with the away row.
  const opposite = { 赢: '输', 输: '赢', 走: '走' }[home!.letGoal!.result]
  expect(away!.letGoal!.result).toBe(opposite)
})
