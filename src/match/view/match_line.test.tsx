import { expect, onTestFinished, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { ITimeService } from '#/core/contract/time_service.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { Moment } from '#/framework/vq/moment.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { VisibleContext } from '#/framework/vq_router2/use_router.ts'
import { LatestStates } from '#/match/live/latest_states.ts'
import { BasketballLatestStates, FootballLatestStates } from '#/match/service/live_service_keys.ts'
import { MatchLine, StateWord } from '#/match/view/match_line.tsx'
import type { ToldMatch } from '#/match/view/use_latest_state.ts'
import '#/ui/theme/theme.ts'

const { football, basketball } = SportsType
const now = new Date(2026, 9, 12, 19, 0)
const soon = new Date(2026, 9, 12, 19, 30)
const tomorrow = new Date(2026, 9, 13, 2, 0)
const begun = new Date(2026, 9, 12, 18, 10)
const yesterday = new Date(2026, 9, 11, 18, 10)

const running = { status: 1, homeScore: 2, awayScore: 1 }
const start = new Moment()
const twoMinutesAgo = Object.assign(new Moment(), { time: new Date(Date.now() - 130_000) })
/** The ids of each request. */
const asked: number[][] = []

/** The live list has the matches 1 and 2. */
const live = (isWanted: boolean) => ({
  isWanted,
  freshTimeOf: () => (isWanted ? start : twoMinutesAgo),
  standsStillSince: new ValueSubject<Date | undefined>(undefined),
  scheduleListController: new ValueSubject([]),
  liveEventListController: new ValueSubject([]),
  freshScheduleOf: (id: number) =>
    [
      { match: { id: 1, status: 3, homeScore: 3, awayScore: 0 } },
      { match: { id: 2, status: 0, homeScore: 0, awayScore: 0 } },
    ].find(({ match }) => match.id === id) as never,
})
/** The servers know the match 3. About the match 4, they have been silent for two minutes. */
class TestStates extends LatestStates {
  constructor(isWanted: boolean) {
    super({
      liveService: live(isWanted),
      logger: { d: () => {}, e: () => {} },
      remoteService: {
        async getScheduleList(_language: unknown, ids: readonly number[]) {
          asked.push(ids.toSorted((one, other) => one - other))
          const schedules = ids.includes(3) ? [{ match: { id: 3, ...running } }] : []
          return new Success({ schedules, unreadableIds: [] })
        },
      } as never,
    })
  }
  override get(id: number) {
    return id === 4 ? { state: running, unansweredSince: twoMinutesAgo } : super.get(id)
  }
}
const latestStates = new TestStates(true)
const services = servicesOf(
  [ITimeService, { now: () => now }],
  [FootballLatestStates, latestStates],
  [BasketballLatestStates, new TestStates(false)],
)
const show = (match: ToldMatch, home = '狼队', away = '伯恩利', width?: number) =>
  mount(
    <p style={{ width, font: '12px/16px sans-serif' }}>
      <MatchLine match={match} home={home} away={away} />
    </p>,
    { services },
  )
const line = () => page.getByRole('paragraph').element()

test.each<[string, ToldMatch, string]>([
  ['to come today', { matchTime: soon, matchState: 0 }, '19:30狼队 VS 伯恩利'],
  ['to come another day', { matchTime: tomorrow, matchState: 0 }, '10-13 02:00狼队 VS 伯恩利'],
  [
    'to come, with the 0:0 of an empty reply',
    { matchTime: soon, matchState: 0, homeScore: 0, awayScore: 0 },
    '19:30狼队 VS 伯恩利',
  ],
  ['running', { matchTime: begun, matchState: 1, homeScore: 1, awayScore: 0 }, '18:10狼队 1:0 伯恩利'],
  ['running, without a score', { matchTime: begun, matchState: 1 }, '18:10狼队 – 伯恩利'],
  ['over', { matchTime: begun, matchState: -1, homeScore: 0, awayScore: 0 }, '18:10狼队 0:0 伯恩利'],
  ['over, without a score', { matchTime: begun, matchState: -1 }, '18:10狼队 完 伯恩利'],
  ['over, without a state', { matchTime: begun, homeScore: 2, awayScore: 2 }, '18:10狼队 2:2 伯恩利'],
  ['off', { matchTime: begun, matchState: -14, homeScore: 0, awayScore: 0 }, '18:10狼队 推迟 伯恩利'],
  [
    'off, in basketball',
    { sportsType: basketball, matchTime: soon, matchState: -4 },
    '19:30狼队 取消 伯恩利',
  ],
  ['of no known state, to come', { matchTime: soon }, '19:30狼队 VS 伯恩利'],
  ['of no known state, begun', { matchTime: begun }, '18:10狼队 – 伯恩利'],
  [
    'of a state from a later version',
    { matchTime: begun, matchState: 77, homeScore: 1, awayScore: 0 },
    '18:10狼队 – 伯恩利',
  ],
  [
    'that has begun since it was loaded',
    { matchTime: begun, matchState: 0, homeScore: 0, awayScore: 0 },
    '18:10狼队 – 伯恩利',
  ],
  [
    'that the live list knows better',
    { scheduleId: 1, matchTime: begun, matchState: 0 },
    '18:10狼队 3:0 伯恩利',
  ],
  [
    'that isn’t over yet after all',
    { scheduleId: 1, matchTime: begun, matchState: -1, homeScore: 2, awayScore: 0 },
    '18:10狼队 3:0 伯恩利',
  ],
  ['that kicks off late', { scheduleId: 2, matchTime: begun }, '18:10狼队 VS 伯恩利'],
  [
    'of the sport whose live list rests',
    { sportsType: basketball, scheduleId: 1, matchTime: begun },
    '18:10狼队 – 伯恩利',
  ],
  ['that only the servers know', { scheduleId: 3, matchTime: begun }, '18:10狼队 2:1 伯恩利'],
  [
    'whose reply knows the result',
    { scheduleId: 3, matchTime: begun, matchState: -1, homeScore: 3, awayScore: 1 },
    '18:10狼队 3:1 伯恩利',
  ],
  [
    'that nobody has told about for two minutes',
    { scheduleId: 4, matchTime: begun, matchState: 1, homeScore: 1, awayScore: 1 },
    '18:10狼队 – 伯恩利',
  ],
])('a match %s', async (_, match, text) => {
  show({ sportsType: football, ...match })
  await expect.poll(() => line().textContent).toBe(text)
})

test('an answer of the servers shows', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout'] })
  onTestFinished(() => void vi.useRealTimers())
  show({ scheduleId: 13, matchTime: begun })
  await expect.poll(() => line().textContent).toBe('18:10狼队 – 伯恩利')
  latestStates.tell(13, { status: 1, homeScore: 0, awayScore: 2 })
  latestStates.news.next()
  await expect.poll(() => line().textContent).toBe('18:10狼队 0:2 伯恩利')
})

test('an answer counts that is newer than the open list', async () => {
  latestStates.tell(2, { status: 1, homeScore: 1, awayScore: 0 })
  show({ scheduleId: 2, matchTime: begun })
  await expect.poll(() => line().textContent).toBe('18:10狼队 1:0 伯恩利')
})

test('a row hears of news at once, but not while another page covers it', async () => {
  latestStates.tell(14, running)
  const row = (isVisible: boolean) => (
    <VisibleContext value={isVisible}>
      <MatchLine match={{ scheduleId: 14, matchTime: begun }} home="狼队" away="伯恩利" />
    </VisibleContext>
  )
  const hears = async () => {
    const read = vi.spyOn(latestStates, 'get').mockClear()
    latestStates.news.next()
    await new Promise((resolve) => setTimeout(resolve))
    return read.mock.calls.length > 0
  }
  const view = mount(row(true), { services })
  await expect.element(page.getByText('2:1')).toBeVisible()
  expect(await hears()).toBe(true)
  view.show(row(false))
  await expect.poll(hears).toBe(false)
})

test('the servers are asked only for matches in sight that may be running', async () => {
  asked.length = 0
  const services = servicesOf(
    [ITimeService, { now: () => now }],
    [FootballLatestStates, new TestStates(true)],
  )
  const matches: ToldMatch[] = [
    { scheduleId: 5, matchState: 1 },
    { scheduleId: 6, matchTime: begun },
    { scheduleId: 12, matchState: 0 },
    { scheduleId: 7, matchTime: begun, matchState: -1 },
    { scheduleId: 8, matchTime: begun, homeScore: 0, awayScore: 0 },
    { scheduleId: 9, matchTime: yesterday, matchState: 0 },
    { scheduleId: 10, matchTime: soon },
    // The live list has it.
    { scheduleId: 1, matchTime: begun },
    { scheduleId: 11, matchState: 1 },
  ]
  mount(
    <div role="feed" style={{ height: 200, overflow: 'auto' }}>
      {matches.map((match) => (
        <p key={match.scheduleId} style={{ marginBottom: match.scheduleId === 1 ? 400 : 0 }}>
          <MatchLine match={match} home="狼队" away="伯恩利" />
        </p>
      ))}
    </div>,
    { services },
  )
  await expect.poll(() => asked).toEqual([[5, 6, 12]])
  page.getByRole('feed').element().scrollTop = 1000
  await expect.poll(() => asked).toEqual([[5, 6, 12], [11]])
})

test.each([
  ['狼队', '伯恩利', 336, 1],
  ['尼日利亚星耀足球竞技俱乐部后备队', '诺西城法鲁溪联合竞技', 336, 2],
  ['Bexkodalle-Pavdaisle Athletic', '狼队', 336, 2],
  ['狼队', 'Bexkodalle-Pavdaisle Athletic', 170, 2],
  ['Bexkodalle-Pavdaisle Athletic', 'Wolverhampton Wanderers', 170, 2],
])('%s and %s leave room for each other and the score in %i pixels', async (home, away, width, lines) => {
  show({ matchTime: tomorrow, matchState: -1, homeScore: 112, awayScore: 108 }, home, away, width)
  const score = await page.getByText('112:108').findElement()
  const [first, second] = [home, away].map((name) => page.getByText(name, { exact: true }).element())
  const boxes = [first!, score, second!].map((part) => part.getBoundingClientRect())
  expect(line().getBoundingClientRect().height > 20 ? 2 : 1).toBe(lines)
  expect(boxes[0]!.right).toBeLessThanOrEqual(boxes[1]!.left)
  expect(boxes[1]!.right).toBeLessThanOrEqual(boxes[2]!.left)
  expect(boxes[2]!.right).toBeLessThanOrEqual(line().getBoundingClientRect().right)
  for (const name of [first!, second!])
    expect(name.clientWidth, `room for ${name.textContent}`).toBeGreaterThanOrEqual(
      Math.min(name.scrollWidth, 50),
    )
})

test.each<[string, ToldMatch, string]>([
  ['stays while the state is the same', { matchTime: begun, matchState: 1 }, '进行中'],
  ['makes room for the latest state', { scheduleId: 1, matchTime: begun, matchState: 0 }, '下'],
  ['goes when the state is no longer known', { matchTime: begun, matchState: 0 }, ''],
  ['goes when nobody confirms the state', { scheduleId: 4, matchTime: begun, matchState: 1 }, ''],
  ['isn’t repeated beside the word between the teams', { matchTime: begun, matchState: -14 }, ''],
])('the server’s word for the state %s', async (_, match, word) => {
  mount(
    <p>
      <StateWord match={match} text="进行中" />.
    </p>,
    { services },
  )
  await expect.poll(() => line().textContent).toBe(`${word}.`)
})
