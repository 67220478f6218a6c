import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import type { CurrentUser } from '#/core/contract/current_user_service.ts'
import { TimeService } from '#/core/service/time_service.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { Failure, Success } from '#/framework/vq/result.ts'
import { EventSubject, ValueSubject } from '#/framework/vq/subject.ts'
import type { IFollowedMatchStore } from '#/match/follow/followed_match_store.ts'
import { MatchAlerts } from '#/match/follow/match_alerts.ts'
import { MatchFollowService } from '#/match/follow/match_follow_service.ts'
import { SerialQueue } from '#/match/follow/serial_queue.ts'
import {
  createTestSport,
  lateReply,
  scheduleOf,
  type TestMatch,
  type TestSchedule,
} from '#/match/live/test_sport.ts'
import { FootballMatchStatus } from '#/match/type/football_match_status.ts'
import { NoAnswerError } from '#/platform/in_time.ts'

const { end } = FootballMatchStatus
const hour = 3_600_000
const hoursAgo = (hours: number) => new Date(Date.now() - hours * hour)

/** The phone's match store, the server and the user, all controlled by the test. */
class World {
  readonly phone = new Map<string, string>()
  readonly syncProgress = new ValueSubject(0)
  stored = new Map<number, TestMatch>()
  /** The matches that the server finds by id. */
  known = new Map<number, TestMatch>()
  readonly user = new ValueSubject<CurrentUser | undefined>({ isVip: false } as CurrentUser)
  readonly limit = new ValueSubject<number | undefined>(undefined)
  readonly calls: string[] = []
  readonly errors: unknown[] = []
  readonly logged: unknown[] = []
  fail: { store?: Error; read?: Error; server?: Error; alerts?: Failure; reply?: Failure } = {}
  fetchMs = 0
  /** How long a change of the alerts takes to reach the server. */
  requestMs = 10
  /** The matches that the server sends alerts for. */
  readonly alerted = new Set<number>()

  start() {
    const sport = createTestSport(this.phone)
    const service = new MatchFollowService<TestMatch, TestSchedule>({
      sportsType: SportsType.football,
      store: this.store,
      storage: sport.storage,
      storageKeys: {
        followedMatchCountWithDay: 'count',
        mixinInactiveScheduleIds: 'inactive',
        newPutDbScheduleIds: 'newPut',
        begunFollows: 'begun',
      },
      timeService: new TimeService(),
      logger: { d: () => {}, e: (_message, error) => this.logged.push(error) },
      currentUser: { user: this.user },
      appConfigService: { nonVipMaxFollowMatchCount: this.limit },
      alerts: new MatchAlerts({
        storage: sport.storage,
        storageKey: 'due',
        tellServer: async (id, isFollowed) => {
          this.calls.push(`${isFollowed ? 'follow' : 'unfollow'} ${id}`)
          await lateReply(this.requestMs, undefined)
          if (this.fail.alerts) return this.fail.alerts
          if (isFollowed) this.alerted.add(id)
          else this.alerted.delete(id)
          return this.fail.reply ?? new Success()
        },
      }),
      syncService: {
        progress: this.syncProgress,
        storeTurns: new SerialQueue(),
        updateToCloud: async (ids) => void this.calls.push(`cloud + ${ids}`),
        rememberUnfollow: async () => {},
        deleteFromCloud: async () => {},
      },
      liveService: sport.liveService,
    })
    service.errorController.subscribe((error) => this.errors.push(error))
    return { ...sport, service }
  }

  private readonly store: IFollowedMatchStore<TestMatch, TestSchedule> = {
    emptied: new EventSubject(),
    getAll: async () => {
      if (this.fail.read) throw this.fail.read
      return lateReply(5, [...this.stored.values()])
    },
    read: async (ids) => ids.flatMap((id) => scheduleOf(id, this.stored.get(id))),
    save: async (schedules) => {
      await lateReply(5, this.fail.store)
      return schedules.map(({ match }) => {
        const saved = { ...match, matchNo: this.stored.get(match.id)?.matchNo }
        this.stored.set(match.id, saved)
        return { match: { ...saved } }
      })
    },
    delete: async (ids) => {
      await lateReply(5, this.fail.store)
      for (const id of ids) this.stored.delete(id)
    },
    load: async (ids) => {
      this.calls.push(`load ${ids}`)
      await lateReply(this.fetchMs, this.fail.server)
      return ids.flatMap((id) => {
        const match = this.known.get(id)
        return match ? { match: { ...match } } : []
      })
    },
  }
}

let world: World
let app: ReturnType<World['start']>

const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms)
const rowIds = () => app.service.followedScheduleListController.value?.map(({ match }) => match.id)
const activeIds = () => app.service.followedScheduleIdsController.value
/** The matches with a lit star. */
const wantedIds = () => app.service.wantedScheduleIdsController.value
const allIds = () => app.service.allFollowedScheduleIdsController.value
const store = (...matches: TestMatch[]) => {
  for (const match of matches) world.stored.set(match.id, match)
}
const know = (...matches: TestMatch[]) => {
  for (const match of matches) world.known.set(match.id, match)
}
const match = (id: number, fields?: Partial<TestMatch>) => scheduleOf(id, fields).match

function hear<T>(subject: { subscribe(listener: (value: T) => void): unknown }): T[] {
  const heard: T[] = []
  subject.subscribe((value) => heard.push(value))
  return heard
}

async function restart() {
  app.service.dispose()
  app.dispose()
  app = world.start()
  await pass(200)
}

async function follow(id: number): Promise<boolean> {
  const outcome = app.service.followMatch(id)
  await pass(100)
  return outcome
}

async function unfollow(id: number, options?: { isNeedSyncToServer?: boolean }): Promise<boolean> {
  const outcome = app.service.unfollowMatch(id, options)
  await pass(100)
  return outcome
}

beforeEach(async () => {
  vi.useFakeTimers({ now: new Date('2024-03-03T12:00:00') })
  world = new World()
  know(...Array.from({ length: 60 }, (_, index) => match(index + 1)))
  app = world.start()
  await pass(200)
})
afterEach(() => {
  app.service.dispose()
  app.dispose()
  vi.useRealTimers()
})

describe('a follow', () => {
  test('tells the server, keeps the match and shows it', async () => {
    const followed = hear(app.service.matchFollowedController)
    expect(await follow(1)).toBe(true)
    expect(await follow(7)).toBe(true)
    expect(world.calls).toEqual(['follow 1', 'cloud + 1', 'load 7', 'follow 7', 'cloud + 7'])
    expect([rowIds(), activeIds(), allIds(), [...world.stored.keys()]]).toEqual(Array(4).fill([1, 7]))
    expect(followed.map((row) => row.match.id)).toEqual([1, 7])
  })

  test('tapped twice, or of a followed match, happens once', async () => {
    world.user.next(undefined)
    const taps = [app.service.followMatch(1), app.service.followMatch(1)]
    await pass(100)
    expect(await Promise.all([...taps, follow(1)])).toEqual([true, true, true])
    expect(rowIds()).toEqual([1])
    for (const id of [2, 3, 4, 5]) expect(await follow(id)).toBe(true)
  })

  test('taken back while the server works on it leaves nothing, and of many taps only the last is done', async () => {
    const taps = [app.service.followMatch(1)]
    await pass(5)
    expect(wantedIds()).toEqual([1])
    taps.push(app.service.unfollowMatch(1), app.service.followMatch(1), app.service.unfollowMatch(1))
    expect(wantedIds()).toEqual([])
    await pass(200)
    expect(await Promise.all(taps)).toEqual([true, false, false, true])
    expect([rowIds(), activeIds(), allIds(), [...world.stored.keys()]]).toEqual(Array(4).fill([]))
    expect(world.calls.filter((call) => !call.startsWith('cloud'))).toEqual(['follow 1', 'unfollow 1'])
  })

  test('without an answer holds up no other, goes out after 15 s, and the server is told to forget it', async () => {
    world.requestMs = 40_000
    const hanging = app.service.followMatch(1)
    await pass(5)
    world.requestMs = 10
    const others = [2, 7].map((id) => app.service.followMatch(id))
    await pass(200)
    expect([allIds(), ...world.alerted]).toEqual([[2, 7], 2, 7])
    expect(wantedIds()).toEqual([2, 7, 1])
    expect(await Promise.all(others)).toEqual([true, true])
    await pass(15_000)
    expect(await hanging).toBe(false)
    expect(wantedIds()).toEqual([2, 7])
    expect(world.errors).toEqual([expect.any(NoAnswerError)])
    // The follow reaches the server after the request that takes it back.
    await pass(24_800)
    expect(world.alerted).toContain(1)
    await pass(100)
    expect([...world.alerted]).toEqual([2, 7])
  })

  test('that may have reached the server is taken back there once the network is back', async () => {
    world.fail.reply = new Failure()
    const outcome = app.service.followMatch(1)
    await pass(15)
    world.fail.alerts = new Failure()
    await pass(100)
    expect([await outcome, ...world.alerted]).toEqual([false, 1])
    world.fail = {}
    await restart()
    expect([allIds(), ...world.alerted]).toEqual([[]])
  })

  test('under way when the app ends is followed at the next start, and so is an unfollow', async () => {
    await follow(2)
    world.requestMs = 5000
    void app.service.followMatch(1)
    void app.service.unfollowMatch(2)
    await pass(1000)
    world.requestMs = 10
    await restart()
    expect([allIds(), ...world.alerted]).toEqual([[1], 1])
  })

  test('that a sync brings during the start isn’t made a second time', async () => {
    app.service.dispose()
    app.dispose()
    app = world.start()
    void app.storage.put('due', { 1: true })
    await pass(200)
    expect(world.calls).toEqual([])
  })

  test('that a start without a network can’t finish is finished by the next one, or given up if nobody knows the match', async () => {
    world.requestMs = 5000
    for (const id of [7, 8]) void app.service.followMatch(id)
    await pass(1000)
    world.requestMs = 10
    world.fail.server = new Error('offline')
    await restart()
    world.fail = {}
    world.known.delete(8)
    await restart()
    world.calls.length = 0
    await restart()
    expect([allIds(), world.calls.filter((call) => call.startsWith('load'))]).toEqual([[7], ['load 7']])
  })

  test.each([
    ['taken back', false],
    ['that takes an unfollow back', true],
  ])('%s just before the app ends: the last tap counts', async (_, wasFollowed) => {
    const { service } = app
    const tapStar = () => void (wantedIds()!.includes(1) ? service.unfollowMatch(1) : service.followMatch(1))
    if (wasFollowed) await follow(1)
    world.requestMs = 5000
    tapStar()
    await pass(1000)
    tapStar()
    world.requestMs = 10
    await restart()
    expect([allIds(), ...world.alerted]).toEqual(wasFollowed ? [[1], 1] : [[]])
  })

  test('of an old match, taken back while it loads and then made again, outlives the next start', async () => {
    know(match(40, { status: end, matchTime: hoursAgo(30) }))
    world.fetchMs = 500
    void app.service.followMatch(40)
    await pass(200)
    void app.service.unfollowMatch(40)
    await pass(1000)
    void app.service.followMatch(40)
    await pass(1000)
    await restart()
    expect(allIds()).toEqual([40])
  })

  test('that was interrupted and now breaks the daily limit is refused once, not at every start', async () => {
    world.user.next(undefined)
    for (const id of [1, 2, 3, 4]) await follow(id)
    world.requestMs = 3000
    void app.service.followMatch(7)
    await pass(500)
    world.requestMs = 10
    world.fail.server = new Error('offline')
    await restart()
    world.fail = {}
    await follow(5)
    await restart()
    const start = world.start()
    const limits = hear(start.service.loginFollowLimitedController)
    await pass(200)
    start.service.dispose()
    start.dispose()
    expect(limits).toEqual([])
  })

  test('taken back while the match is being loaded is never made', async () => {
    world.fetchMs = 50
    const outcome = app.service.followMatch(7)
    await pass(10)
    await unfollow(7)
    expect([await outcome, world.calls]).toEqual([false, ['load 7']])
  })

  test('that was interrupted can be taken back before the followed matches are known', async () => {
    world.fetchMs = 5000
    void app.service.followMatch(7)
    await pass(1000)
    world.fetchMs = 0
    app.service.dispose()
    app.dispose()
    app = world.start()
    void app.service.followMatch(7)
    void app.service.unfollowMatch(7)
    await pass(200)
    expect(allIds()).toEqual([])
  })

  test('that fails while the match is being loaded isn’t made by the next start', async () => {
    know(match(5))
    world.fail.server = new Error('offline')
    expect(await follow(5)).toBe(false)
    world.fail = {}
    world.calls.length = 0
    await restart()
    await pass(200)
    expect([allIds(), world.calls]).toEqual([[], []])
  })

  test('of a match that nobody knows is refused', async () => {
    const notFound = hear(app.service.matchNotFoundController)
    expect(await follow(99)).toBe(false)
    expect(notFound).toEqual([99])
    expect(world.errors).toEqual([])
  })

  test.each([
    { fails: 'alerts', calls: ['follow 1', 'unfollow 1'] },
    { fails: 'store', calls: ['follow 1', 'unfollow 1'] },
  ] as const)('leaves nothing behind when the $fails fail', async ({ fails, calls }) => {
    const error = fails === 'alerts' ? new Failure() : new Error('disk full')
    world.user.next(undefined)
    world.fail = { [fails]: error }
    expect(await follow(1)).toBe(false)
    expect(world.errors).toEqual([error])
    expect(world.calls).toEqual(calls)
    expect(allIds()).toEqual([])
    world.fail = {}
    for (const id of [1, 2, 3, 4, 5]) expect(await follow(id)).toBe(true)
  })
})

describe('the daily limit', () => {
  test('without login is five of a sport; an unfollow makes room, and so does the next day', async () => {
    world.user.next(undefined)
    const limits = hear(app.service.loginFollowLimitedController)
    for (const id of [1, 2, 3, 4, 5]) await follow(id)
    const taps = [app.service.followMatch(6), app.service.followMatch(6)]
    await pass(100)
    expect(await Promise.all(taps)).toEqual([false, false])
    expect(limits).toEqual([5])
    await unfollow(60)
    expect(await follow(6)).toBe(false)
    await unfollow(5)
    expect(await follow(6)).toBe(true)
    expect(await follow(7)).toBe(false)
    await restart()
    expect(await follow(7)).toBe(false)
    vi.setSystemTime(new Date('2024-04-03T12:00:00'))
    expect(await follow(7)).toBe(true)
  })

  test('counts those on their way, which keep a place only if they succeed', async () => {
    world.user.next(undefined)
    for (const id of [1, 2, 3]) await follow(id)
    world.known.delete(9)
    const taps = [9, 4, 5, 6].map((id) => app.service.followMatch(id))
    await pass(200)
    expect(await Promise.all(taps)).toEqual([false, true, true, false])
    expect([...world.alerted]).toEqual([1, 2, 3, 4, 5])
    expect(world.calls).not.toContain('follow 6')
  })

  test.each([
    { limit: 20, isVip: false, counted: 20, refusedWith: [20] },
    { limit: undefined, isVip: false, counted: 30, refusedWith: [30] },
    { limit: undefined, isVip: false, counted: 29, refusedWith: [] },
    { limit: 20, isVip: true, counted: 20, refusedWith: [] },
  ])('of both sports together: $counted followed, limit $limit, VIP $isVip', async (given) => {
    world.limit.next(given.limit)
    world.user.next({ isVip: given.isVip } as CurrentUser)
    // The count of both sports as earlier versions stored it, without the date.
    app.storage.put('Match.allFollowedMatchCountWithDay', { day: 3, matchCount: given.counted })
    const limits = hear(app.service.vipFollowLimitedController)
    expect(await follow(1)).toBe(given.refusedWith.length === 0)
    expect(limits).toEqual(given.refusedWith)
  })
})

describe('an unfollow', () => {
  test.each([
    { isActive: true, isNeedSyncToServer: undefined, isTold: true },
    { isActive: true, isNeedSyncToServer: false, isTold: false },
    { isActive: false, isNeedSyncToServer: undefined, isTold: false },
    { isActive: false, isNeedSyncToServer: true, isTold: true },
  ])('active $isActive, sync $isNeedSyncToServer: the server hears of it: $isTold', async (given) => {
    store(match(8, { status: given.isActive ? 0 : end, matchTime: hoursAgo(11) }))
    await restart()
    const unfollowed = hear(app.service.matchUnfollowedController)
    expect(await unfollow(8, given)).toBe(true)
    expect(world.calls.includes('unfollow 8')).toBe(given.isTold)
    expect([allIds(), world.stored.size, unfollowed]).toEqual([[], 0, [8]])
  })

  test.each(['alerts', 'store'] as const)('that the %s refuse changes nothing', async (culprit) => {
    await follow(1)
    const error = culprit === 'alerts' ? new Failure() : new Error('disk full')
    world.fail = { [culprit]: error }
    expect(await unfollow(1)).toBe(false)
    expect(world.errors).toEqual([error])
    expect([rowIds(), allIds(), [...world.stored.keys()], [...world.alerted]]).toEqual(Array(4).fill([1]))
  })
})

describe('a reload', () => {
  beforeEach(async () => {
    store(match(1), match(8), match(9))
    await restart()
  })

  test('shows the rows of the live list first, then those of the server', () => {
    expect(rowIds()).toEqual([1, 8, 9])
    expect(world.calls).toEqual(['load 8,9'])
  })

  test('keeps what is followed and unfollowed meanwhile', async () => {
    world.fetchMs = 1000
    void app.service.loadData()
    await pass(500)
    await follow(2)
    world.fetchMs = 0
    await follow(3)
    await unfollow(8)
    await pass(1000)
    expect([rowIds(), activeIds()]).toEqual([
      [1, 2, 9, 3],
      [1, 9, 2, 3],
    ])
    expect([...world.stored.keys()]).toEqual([1, 9, 2, 3])
  })

  test('that is overtaken changes nothing', async () => {
    const goalsOf9 = () => app.service.followedScheduleListController.value?.at(-1)?.match.goals
    world.fetchMs = 3000
    void app.service.loadData()
    await pass(2)
    world.fetchMs = 0
    const late = [...world.known]
    know(match(9, { goals: 2 }))
    void app.service.loadData()
    await pass(100)
    expect(goalsOf9()).toBe(2)
    world.known = new Map(late)
    await pass(3000)
    expect(goalsOf9()).toBe(2)
  })

  test('forgets matches that the server no longer knows, but does not believe one empty reply', async () => {
    const unfollowed = hear(app.service.matchUnfollowedController)
    world.known.delete(8)
    void app.service.loadData()
    await pass(100)
    expect([rowIds(), allIds(), unfollowed]).toEqual([[1, 9], [1, 9], [8]])
    expect(world.stored.has(8)).toBe(false)

    world.known.delete(9)
    void app.service.loadData()
    await pass(1000)
    know(match(9))
    await pass(2000)
    expect(rowIds()).toEqual([1, 9])

    world.known.delete(9)
    void app.service.loadData()
    await pass(3000)
    expect([rowIds(), unfollowed]).toEqual([[1], [8, 9]])
  })

  test('fails with the server, and the rows stay', async () => {
    world.fail.server = new Error('offline')
    const load = expect(app.service.loadData()).rejects.toBe(world.fail.server)
    await pass(100)
    await load
    expect(rowIds()).toEqual([1, 8, 9])
  })

  test('that fails at the start shows what the phone keeps, and is repeated with the next live list', async () => {
    world.fail.server = new Error('offline')
    await restart()
    expect(rowIds()).toEqual([1, 8, 9])
    expect(app.service.loadFailureController.value).toBe(world.fail.server)
    world.fail = {}
    know(match(8, { goals: 2 }))
    void app.liveService.load()
    await pass(200)
    expect(app.service.followedScheduleListController.value?.map((row) => row.match.goals)).toEqual([0, 2, 0])
    expect(app.service.loadFailureController.value).toBeUndefined()
  })

  test('comes when the favourites of the cloud have arrived', async () => {
    store(match(10))
    world.syncProgress.next(0.5)
    await pass(100)
    expect(allIds()).toEqual([1, 8, 9])
    world.syncProgress.next(1)
    await pass(100)
    expect([rowIds(), allIds()]).toEqual([
      [1, 8, 9, 10],
      [1, 8, 9, 10],
    ])
  })

  test.each([
    { whose: 'of the cloud’s favourites', load: () => world.syncProgress.next(1) },
    { whose: 'that the user asked for', load: () => void app.service.loadData().catch(() => {}) },
  ])('$whose is repeated with the next live list when it failed', async ({ load }) => {
    know(match(8, { goals: 2 }))
    world.fail.server = new Error('offline')
    load()
    await pass(100)
    world.fail = {}
    void app.liveService.load()
    await pass(200)
    expect(app.service.followedScheduleListController.value?.[1]?.match.goals).toBe(2)
  })
})

describe('a match that is over', () => {
  test('moves into the history with a notice, and stays marked until the user has looked', async () => {
    await follow(1)
    const notices = hear(app.service.newPutScheduleIdsController)
    know(match(20, { status: end, matchTime: hoursAgo(11) }))
    expect(await follow(20)).toBe(true)
    expect(world.calls).not.toContain('follow 20')
    expect([rowIds(), activeIds(), allIds(), notices]).toEqual([[1], [1], [1, 20], [[20]]])

    await restart()
    expect(app.service.allNewPutScheduleIdsController.value).toEqual([20])
    expect(activeIds()).toEqual([1])
    app.service.setAllNewPutScheduleIds()
    await restart()
    expect(app.service.allNewPutScheduleIdsController.value).toEqual([])
  })

  test('comes back from the history when another list has it', async () => {
    const ended = match(20, { status: end, matchTime: hoursAgo(11) })
    know(ended)
    await follow(20)
    expect([rowIds(), app.service.allNewPutScheduleIdsController.value]).toEqual([[], [20]])
    app.server.list = async () => [{ match: ended }]
    app.liveService.setScheduleListType(1)
    await pass(200)
    expect([rowIds(), activeIds(), app.service.allNewPutScheduleIdsController.value]).toEqual([
      [20],
      [20],
      [],
    ])
  })

  test('is still announced when the app ended before it could be', async () => {
    store(match(1), match(20, { status: end, matchTime: hoursAgo(11) }))
    app.storage.putStringList('inactive', ['20', '21'])
    app.service.dispose()
    app.dispose()
    app = world.start()
    const notices = hear(app.service.newPutScheduleIdsController)
    await pass(200)
    expect(notices).toEqual([[20]])
    await unfollow(20)
    expect(app.service.allNewPutScheduleIdsController.value).toEqual([])
  })

  test.each([
    { started: 9, listType: 2, isListed: false, isActive: true },
    { started: 11, listType: 2, isListed: false, isActive: false },
    { started: 11, listType: 2, isListed: true, isActive: true },
    { started: 1, listType: 1, isListed: false, isActive: false },
    { started: 11, listType: 1, isListed: true, isActive: true },
  ])('$started h after its start, list type $listType, listed $isListed: active $isActive', async (given) => {
    app.liveService.setScheduleListType(given.listType)
    await pass(200)
    const ended = match(given.isListed ? 1 : 30, { status: end, matchTime: hoursAgo(given.started) })
    expect(await app.service.isActiveMatch(ended)).toBe(given.isActive)
  })

  test('waits for the live list of a hidden sport, all such matches together', async () => {
    app.sportsService.setCurrentSportsType(SportsType.basketball)
    const ended = Array.from({ length: 50 }, (_, index) =>
      match(100 + index, { status: end, matchTime: hoursAgo(index < 10 ? 2 : 20) }),
    )
    store(...ended)
    know(...ended)
    await restart()
    expect(allIds()).toHaveLength(50)
    expect(activeIds()).toBeUndefined()
    await pass(3000)
    expect(activeIds()).toHaveLength(10)
    expect(rowIds()).toHaveLength(10)
    expect(await app.service.isActiveMatch(match(1, { status: end, matchTime: hoursAgo(20) }))).toBe(false)
  })
})

describe('the row of a followed match', () => {
  test('moves with the live scores, and keeps what only the phone knows', async () => {
    store(match(1, { matchNo: 'A7' }))
    await restart()
    const shown = () => app.service.followedScheduleListController.value?.[0]?.match
    app.server.changes = async () => [{ id: 1, goals: 4 }]
    await pass(3000)
    expect(shown()).toMatchObject({ goals: 4, matchNo: 'A7' })

    app.server.list = async () => [scheduleOf(1, { goals: 5 })]
    app.server.changes = async () => []
    void app.liveService.load()
    await pass(200)
    expect(shown()).toMatchObject({ goals: 5, matchNo: 'A7' })
    expect(world.stored.get(1)?.goals).toBe(5)
  })

  test.each([
    ['that the open list still has', true],
    ['that the open list lacks', false],
  ])(
    'of yesterday’s match day %s is asked for every 30 s while it runs, and its goals are told',
    async (_, isListed) => {
      const yesterdays = {
        status: FootballMatchStatus.secondHalf,
        matchTime: new Date('2024-03-03T10:00:00'),
      }
      const todays = scheduleOf(2, { status: FootballMatchStatus.firstHalf })
      app.server.list = async () => [scheduleOf(1, yesterdays), todays]
      void app.liveService.load()
      await pass(200)
      await follow(1)
      await follow(2)
      if (!isListed) app.server.list = async () => [todays]
      know(match(1, yesterdays))
      void app.liveService.load()
      await pass(35_000)
      const told = hear(app.liveService.liveEventListController)
      const row = () =>
        app.service.followedScheduleListController.value?.find(({ match }) => match.id === 1)?.match
      for (const goals of [2, 3]) {
        know(match(1, { ...yesterdays, goals }))
        await pass(30_000)
        expect(row()?.goals).toBe(goals)
      }
      expect(new Set(told.flat()).size).toBe(2)
      expect(world.calls.at(-1)).toBe('load 1')
      for (const shown of [row(), app.liveService.scheduleOf(1)?.match]) if (shown) shown.status = end
      world.calls.length = 0
      await pass(60_000)
      expect(world.calls).toEqual([])
    },
  )
})

test('what has happened outside of the live list while the app was away is asked for, and is no news', async () => {
  const row = () => app.service.followedScheduleListController.value?.[0]?.match.goals
  store(match(8))
  world.fetchMs = 10_000
  await restart()
  const news = hear(app.liveService.liveEventListController)
  app.server.changes = async () => [{ id: 8, goals: 3 }]
  know(match(8, { goals: 3 }))
  await pass(5000)
  expect(row()).toBe(0)
  await pass(6000)
  expect(row()).toBe(3)
  expect(news.flat()).toEqual([])

  app.server.changes = async () => []
  know(match(8, { goals: 4 }))
  world.fetchMs = 0
  void app.liveService.load()
  await pass(200)
  expect(row()).toBe(4)
})

test('a match store that cannot be read keeps nobody waiting, and is read again', async () => {
  store(match(8))
  world.fail.read = new Error('no database')
  await restart()
  expect(world.logged).toContain(world.fail.read)
  await expect(app.service.loadData()).rejects.toBe(world.fail.read)
  expect([rowIds(), allIds()]).toEqual([undefined, []])
  expect(await follow(1)).toBe(true)
  world.fail = {}
  void app.liveService.load()
  await pass(200)
  expect([rowIds(), allIds()]).toEqual([
    [1, 8],
    [8, 1],
  ])
})
