/*
 * Checks, on a faked clock, when the live service asks its server for the list and for changes,
 * and what it then shows and announces. A fresh sport with its own server is built before each
 * test. A test swaps the server's `list` and `changes` functions, moves time on, and reads the
 * controllers or the recorded requests. The waits rest on the service's constants: a load gathers
 * for 100 ms before it sends, the reload check runs every second, and a list is stale after 11 s.
 * Waits add up within a test, so changing one shifts all later steps.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { LanguageType } from '#/core/type/language_type.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { Moment } from '#/framework/vq/moment.ts'
import { createTestSport, lateReply, scheduleOf, TestListType } from '#/match/live/test_sport.ts'

let sport: ReturnType<typeof createTestSport>

/**
 * The async form also lets promise callbacks run between the timers. A load needs both: first its
 * gathering timer, then the awaited reply.
 */
const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms)
const count = (kind: 'list' | 'changes') => sport.requests.filter((request) => request === kind).length
/**
 * `undefined` means that there is no list, while an empty array is a list without matches. The
 * tests tell the two apart.
 */
const shownIds = () => sport.liveService.scheduleListController.value?.map(({ match }) => match.id)
const goalsOf = (id: number) => sport.liveService.scheduleOf(id)?.match.goals

/** Counts the goals that are news from now on. */
function countGoals(): () => number {
  // An event stays in the published list for several emissions, so it is counted by identity,
  // once.
  const told = new Set<unknown>()
  sport.liveService.liveEventListController.subscribe((events) => {
    for (const event of events) if (event.changeTypes.has('goals')) told.add(event)
  })
  return () => told.size
}

beforeEach(() => {
  // The clock has to be faked before the sport is built, because the service's loop belongs to its
  // construction and must run on these timers.
  vi.useFakeTimers({ now: new Date('2024-03-01T12:00:00') })
  sport = createTestSport()
})
afterEach(() => {
  // Dispose while the timers are still faked, so that `clearTimeout` in the service meets the
  // timers it has set. Some tests have disposed of their sport already, so a second call must do
  // no harm.
  sport.dispose()
  vi.useRealTimers()
})

describe('reloads the whole list', () => {
  test('at the start, and then only when ten minutes have passed while changes keep coming', async () => {
    await pass(100)
    expect(shownIds()).toEqual([1, 2])
    expect(sport.liveService.scheduleListIdController.value).toBe('1')
    // The list came at 0.1 s and is exactly 600 s old now, but a reload needs more than 600. The
    // next check finds it older and sends 100 ms later, so two more seconds are enough.
    await pass(600_000)
    expect(count('list')).toBe(1)
    await pass(2000)
    expect(count('list')).toBe(2)
  })

  test('eleven seconds after the last change feed that answered', async () => {
    await pass(9500)
    sport.server.changes = () => Promise.reject(new Error('offline'))
    // The feed last answered at 9 s, so the list goes stale at 20 s. At 19.9 s nothing may have
    // been sent. By 21.1 s the next check and the 100 ms of gathering are over.
    await pass(10_400)
    expect(count('list')).toBe(1)
    await pass(1200)
    expect(count('list')).toBe(2)
  })

  test('of the shown sport only, and at once on return to a stale one', async () => {
    await pass(1000)
    sport.sportsService.setCurrentSportsType(SportsType.basketball)
    await pass(9000)
    sport.sportsService.setCurrentSportsType(SportsType.football)
    // The list is about 10 s old here, which is still fresh, so the return costs no request. No
    // changes were polled in the meantime either.
    await pass(200)
    expect(sport.requests).toEqual(['list'])
    sport.sportsService.setCurrentSportsType(SportsType.basketball)
    await pass(60_000)
    expect(sport.requests).toEqual(['list'])
    sport.sportsService.setCurrentSportsType(SportsType.football)
    // The switch wakes the loop, so the wait is just the 100 ms of gathering and not up to a
    // second for the next check.
    await pass(100)
    expect(count('list')).toBe(2)
  })

  // By the wall clock alone, the first case would give the list a negative age for years, yet it
  // must go stale after the usual 11 s. In the second case the clock jumps by a minute while the
  // timers stand still, so the next check has to notice it: 1000 ms plus 100 ms of gathering.
  test.each([
    { what: 'the clock was set back', change: () => vi.setSystemTime(new Date('2020-01-01')), ms: 12_000 },
    { what: 'the phone slept', change: () => vi.setSystemTime(Date.now() + 60_000), ms: 1100 },
  ])('also when $what', async ({ change, ms }) => {
    await pass(1000)
    sport.server.changes = () => Promise.reject(new Error('offline'))
    change()
    await pass(ms)
    expect(count('list')).toBe(2)
  })

  test('six seconds after a failure, and keeps the old one until then', async () => {
    const errors: unknown[] = []
    sport.liveService.errorController.subscribe((error) => errors.push(error))
    await pass(100)
    const offline = new Error('offline')
    sport.server.changes = () => Promise.reject(offline)
    sport.server.list = () => Promise.reject(offline)
    // The list from 0.1 s is stale at 11.1 s, and the reload goes out at 11.2 s and fails. The
    // failure is reported, but nothing is published.
    await pass(11_200)
    expect(errors).toEqual([offline])
    expect(shownIds()).toEqual([1, 2])
    // After the failure come the pause of 5 s, the check interval of 1 s and 100 ms of gathering.
    // The third request is therefore due at 17.3 s, and the two checks look at 17.2 s and 17.4 s.
    await pass(5900)
    expect(count('list')).toBe(2)
    await pass(200)
    expect(count('list')).toBe(3)
  })

  test('soon after an empty one, and believes only the third of those', async () => {
    await pass(100)
    const full = sport.server.list
    sport.server.list = async () => []
    void sport.liveService.load()
    await pass(1000)
    expect(shownIds(), 'one empty reply').toEqual([1, 2])
    sport.server.list = full
    // The empty reply came at 0.2 s. Once it is 5 s old, the next check loads again, although
    // changes keep the list fresh. The full reply sets the count of doubtful lists back to zero.
    await pass(7000)
    expect([shownIds(), count('list')]).toEqual([[1, 2], 3])

    sport.server.list = async () => []
    void sport.liveService.load()
    // Two empty replies have come by now, about 5 s apart, and the old list still stands. The
    // third makes the count reach `doubtfulListsUntilBelieved`, and the empty list is published.
    await pass(8000)
    expect(shownIds()).toEqual([1, 2])
    await pass(7000)
    expect([shownIds(), count('list')]).toEqual([[], 6])
    // A believed list is no longer doubtful, so the usual rules apply again. The feed keeps it
    // fresh, and no reload is due within the minute.
    await pass(60_000)
    expect(count('list'), 'believed').toBe(6)
  })

  test('soon after one that was cut short, which replaces no other', async () => {
    await pass(100)
    const full = sport.server.list
    // A list that broke off counts as doubtful even though it holds a match. Publishing it would
    // drop match 2 from the screen.
    sport.server.list = async () => [scheduleOf(1)]
    sport.server.isCutShort = true
    void sport.liveService.load()
    await pass(1000)
    expect([shownIds(), count('list')]).toEqual([[1, 2], 2])
    sport.server.list = full
    sport.server.isCutShort = false
    await pass(7000)
    expect([shownIds(), count('list')]).toEqual([[1, 2], 3])
    await pass(60_000)
    expect(count('list')).toBe(3)
  })

  test.each([
    { how: 'an empty one', ids: [] },
    { how: 'one that was cut short', ids: [1] },
  ])('soon after a start with $how', async ({ ids }) => {
    sport.dispose()
    sport = createTestSport()
    const full = sport.server.list
    // The first request waits 100 ms, so a reply that is set right after the sport is built still
    // counts for it. With no rows to protect, even a doubtful list is shown at once, and the
    // reload follows after about 5 s.
    sport.server.list = async () => ids.map((id) => scheduleOf(id))
    sport.server.isCutShort = ids.length > 0
    await pass(1000)
    expect(shownIds()).toEqual(ids)
    sport.server.list = full
    sport.server.isCutShort = false
    await pass(7000)
    expect(shownIds()).toEqual([1, 2])
  })

  test('in the new language, and not before a language is known', async () => {
    sport.dispose()
    sport = createTestSport()
    sport.languageType.next(undefined)
    const list = vi.spyOn(sport.server, 'list')
    await pass(5000)
    expect(list).not.toHaveBeenCalled()
    sport.languageType.next(LanguageType.mandarin)
    await pass(100)
    expect(list.mock.calls).toEqual([[LanguageType.mandarin, TestListType.hot]])
    sport.sportsService.setCurrentSportsType(SportsType.basketball)
    // The new language marks the list as stale, but no load starts while the other sport is shown.
    // On return the list is only 3 s old, and it is loaded anyway, because it has no fresh time
    // any more.
    sport.languageType.next(LanguageType.cantonese)
    await pass(3000)
    expect(count('list')).toBe(1)
    sport.sportsService.setCurrentSportsType(SportsType.football)
    await pass(100)
    expect(list.mock.calls.slice(1)).toEqual([[LanguageType.cantonese, TestListType.hot]])
  })
})

describe('loads that overlap', () => {
  test('within a moment fetch once, and all callers hear how that ended', async () => {
    await pass(1000)
    const offline = new Error('offline')
    sport.server.list = () => lateReply<never>(1000, offline)
    const errors: unknown[] = []
    const ended: number[] = []
    // The calls come at 1.0, 1.05 and 1.1 s. The first two find a newer load when their 100 ms are
    // over and pass its promise on. The last one sends at 1.2 s and fails at 2.2 s, so nobody has
    // heard at 2.15 s and everyone has at 2.25 s.
    for (const call of [1, 2, 3]) {
      void sport.liveService.load((error) => errors.push(error)).then(() => ended.push(call))
      await pass(50)
    }
    expect(count('list')).toBe(1)
    await pass(1000)
    expect(ended).toEqual([])
    await pass(100)
    expect(ended).toHaveLength(3)
    expect(errors).toEqual([offline, offline, offline])
    expect(count('list')).toBe(2)
  })

  test('show the newest list, whichever reply is late', async () => {
    sport.server.list = () => lateReply(3000, [scheduleOf(10)])
    await pass(200)
    sport.server.list = () => lateReply(1000, [scheduleOf(20)])
    void sport.liveService.load()
    // The second request goes out at 0.3 s and is answered at 1.3 s. The first reply arrives at
    // 3.1 s with a lower load number than the published one, so it is dropped.
    await pass(1200)
    expect(shownIds()).toEqual([20])
    await pass(3000)
    expect(shownIds()).toEqual([20])
  })

  test('still show an older reply while the newer one is awaited', async () => {
    sport.server.list = () => lateReply(1000, [scheduleOf(10)])
    await pass(200)
    sport.server.list = () => lateReply(5000, [scheduleOf(20)])
    void sport.liveService.load()
    // The older reply comes at 1.1 s. Nothing newer has been published by then, so it is better
    // than waiting until 5.3 s.
    await pass(1000)
    expect(shownIds()).toEqual([10])
  })

  test.each([
    { what: 'list type', change: () => sport.liveService.setScheduleListType(TestListType.all) },
    { what: 'language', change: () => sport.languageType.next(LanguageType.cantonese) },
  ])('never show the list of the $what before; who waits for it gets the next', async ({ change }) => {
    sport.server.list = () => lateReply(1000, [scheduleOf(10)])
    const seen: unknown[] = []
    const load = sport.liveService.load().then(() => seen.push(shownIds()))
    await pass(200)
    sport.server.list = () => lateReply(2000, [scheduleOf(20)])
    change()
    // The reply for the old choice comes at 1.1 s and is discarded. Its caller is handed on to the
    // load that the change has started, which is answered at 2.3 s.
    await pass(1500)
    expect(shownIds()).toBeUndefined()
    await pass(1000)
    await load
    expect(seen).toEqual([[20]])
    expect(count('list')).toBe(2)
  })
})

describe('a list type', () => {
  test('is stored, and clears the list until its own has come', async () => {
    await pass(1000)
    // This type is chosen already, so the call returns early and doesn't load or clear anything.
    sport.liveService.setScheduleListType(TestListType.hot)
    await pass(200)
    expect(count('list')).toBe(1)

    sport.server.list = () => lateReply(3000, [scheduleOf(30)])
    sport.liveService.setScheduleListType(TestListType.all)
    // The old list goes in the same call, before any time passes, so rows of the old type never
    // stand under the new one.
    expect(shownIds()).toBeUndefined()
    expect(sport.liveService.scheduleListIdController.value).toBeUndefined()
    await pass(3100)
    expect(shownIds()).toEqual([30])
    expect(count('list')).toBe(2)
    expect(sport.storage.getInt('listType')).toBe(TestListType.all)
  })

  test.each([
    { stored: TestListType.all, shown: TestListType.all },
    { stored: 99, shown: TestListType.hot },
    { stored: undefined, shown: TestListType.hot },
  ])('stored as $stored is $shown after a restart', ({ stored, shown }) => {
    // With `undefined`, the storage has no entry at all. For 99 the lookup finds no type, so the
    // default is used as well.
    const phone = new Map(stored ? [['listType', `int:${stored}`]] : [])
    const restarted = createTestSport(phone)
    expect(restarted.liveService.scheduleListTypeController.value).toBe(shown)
    restarted.dispose()
  })

  test('whose first load fails is asked for again, although changes keep coming', async () => {
    await pass(1000)
    sport.server.list = () => Promise.reject(new Error('offline'))
    sport.liveService.setScheduleListType(TestListType.all)
    await pass(200)
    sport.server.list = async () => [scheduleOf(30)]
    // Changes can't extend the freshness of a list that has none: `lastFresh` stays `undefined`
    // until a load succeeds. Otherwise the answering feed would hide that this list never came.
    await pass(8000)
    expect(shownIds()).toEqual([30])
  })
})

describe('changes', () => {
  test.each([
    { stored: 1, seconds: 3 },
    { stored: 5, seconds: 5 },
    { stored: 10, seconds: 6 },
  ])('with the interval $stored are asked for every $seconds s', async ({ stored, seconds }) => {
    sport.storage.putInt('interval', stored)
    await pass(3000)
    const before = count('changes')
    // Ten intervals are counted, for example 30 s at 3 s each. The stored values 1 and 10 show
    // that a very short or long setting isn't taken as it stands.
    await pass(seconds * 10_000)
    expect(count('changes') - before).toBe(10)
  })

  test('go into the matches in place; an event tells of each for six seconds', async () => {
    await pass(1000)
    const match = sport.liveService.scheduleOf(2)?.match
    const lists: unknown[] = []
    sport.liveService.scheduleListController.subscribe((list) => lists.push(list))
    // Match 1 is reported as it already stands, and 99 has no row, so neither makes an event.
    sport.server.changes = async () => [
      { id: 1, goals: 0 },
      { id: 2, goals: 3 },
      { id: 99, goals: 1 },
    ]
    await pass(2000)
    expect(match?.goals).toBe(3)
    const events = sport.liveService.liveEventListController.value
    expect(events.map(({ schedule, changeTypes }) => [schedule.match, [...changeTypes]])).toEqual([
      [match, ['goals']],
    ])
    // The event is from 3 s and lives until 9 s, so it is looked at just before and just after.
    // The list would be published again only at 13 s, which is why the subscriber has still seen a
    // single list.
    await pass(5900)
    expect(events[0]?.isExpired).toBe(false)
    await pass(200)
    expect(events[0]?.isExpired).toBe(true)
    expect(sport.liveService.liveEventListController.value).toEqual([])
    expect(lists).toHaveLength(1)
  })

  test('end by their own time, though the next ones come every three seconds', async () => {
    await pass(1000)
    const changed = () =>
      sport.liveService.liveEventListController.value.map(({ change }) => [change.id, change.goals])
    let goals = 0
    // The polls at 3, 6 and 9 s each bring one change. At 9.1 s the first event has ended and the
    // third has come, while the second is still there.
    sport.server.changes = async () => (++goals === 1 ? [{ id: 1, goals }] : [{ id: 2, goals }])
    await pass(2000)
    expect(changed()).toEqual([[1, 1]])
    await pass(5900)
    expect(changed()).toEqual([
      [1, 1],
      [2, 2],
    ])
    await pass(200)
    expect(changed()).toEqual([
      [2, 2],
      [2, 3],
    ])
  })

  test('reach a followed match whichever list is open, or none is there yet', async () => {
    await pass(1000)
    const [listed, elsewhere] = [scheduleOf(1), scheduleOf(99)]
    sport.liveService.setFollowed([listed, elsewhere])
    const changedRows = () => sport.liveService.liveEventListController.value.map(({ schedule }) => schedule)
    sport.server.changes = async () => [1, 98, 99].map((id) => ({ id, goals: 1 }))
    await pass(2000)
    expect(changedRows()).toEqual([sport.liveService.scheduleOf(1), elsewhere])
    // The followed copy of a listed match changes too, without an event of its own.
    expect([listed.match.goals, elsewhere.match.goals]).toEqual([1, 1])

    // This list never comes, so the followed row is the only one that can take the change.
    sport.server.list = () => new Promise(() => {})
    sport.liveService.setScheduleListType(TestListType.all)
    sport.server.changes = async () => [{ id: 99, goals: 2 }]
    await pass(14_000)
    expect([elsewhere.match.goals, shownIds()]).toEqual([2, undefined])
  })

  test('come in the app’s language, and a failure costs only its own poll, until the list is disposed', async () => {
    sport.languageType.next(LanguageType.cantonese)
    await pass(1000)
    const changes = vi.spyOn(sport.server, 'changes')
    // The first poll fails at 3 s, and the one at 6 s must still be sent and applied.
    changes.mockRejectedValueOnce(new Error('offline')).mockResolvedValue([{ id: 1, goals: 1 }])
    await pass(6000)
    expect(changes.mock.calls).toEqual([[LanguageType.cantonese], [LanguageType.cantonese]])
    expect(sport.liveService.scheduleOf(1)?.match).toMatchObject({
      goals: 1,
      language: LanguageType.cantonese,
    })
    sport.dispose()
    await pass(20_000)
    expect(changes).toHaveBeenCalledTimes(2)
  })

  test('that were asked for before the list came do not take its goals back', async () => {
    // The feed is asked at 3.0 s and answers at 5.0 s without the goal. The list with the goal
    // arrives at 3.55 s, after that request, so the late answer may be older than the row and is
    // skipped.
    await pass(2950)
    sport.server.changes = () => lateReply(2000, [{ id: 1, goals: 0 }])
    sport.server.list = () => lateReply(500, [scheduleOf(1, { goals: 1 })])
    void sport.liveService.load()
    await pass(2500)
    expect(goalsOf(1)).toBe(1)
    expect(sport.liveService.liveEventListController.value).toEqual([])
    sport.server.changes = async () => [{ id: 1, goals: 2 }]
    await pass(3000)
    expect(goalsOf(1)).toBe(2)
  })

  test('may also be told by a match that was asked for by its id; the older answer never counts', async () => {
    await pass(1000)
    const told = countGoals()
    const before = new Moment()
    await pass(100)
    const match = (goals: number) => scheduleOf(1, { goals }).match
    sport.liveService.takeMatches([match(1)], new Moment())
    // This request time is later than the list but earlier than the previous answer's. So it is
    // the time remembered for this match that turns it down, not the age of the list.
    sport.liveService.takeMatches([match(0)], before)
    sport.server.changes = async () => [{ id: 1, goals: 1 }]
    await pass(4000)
    expect([goalsOf(1), told()]).toEqual([1, 1])
  })

  describe('that a load has brought before them', () => {
    const events = () =>
      sport.liveService.liveEventListController.value.map(({ schedule, changeTypes }) => [
        schedule,
        ...changeTypes,
      ])
    // Match 99 is in the feed too. It has no row unless a test follows it, and then its goal
    // counts as well.
    const goal = () => {
      sport.server.list = async () => [scheduleOf(1, { goals: 1 })]
      sport.server.changes = async () => [1, 99].map((id) => ({ id, goals: 1 }))
    }

    test.each([
      ['the list', () => void sport.liveService.load()],
      ['another list', () => sport.liveService.setScheduleListType(TestListType.all)],
    ])('with %s are news, once', async (_what, load) => {
      await pass(4000)
      goal()
      load()
      await pass(1000)
      expect(events()).toEqual([])
      // The new row has the goal already, so the poll at 6 s changes nothing in it. The goal is
      // still news, because the replaced rows are kept for comparison.
      await pass(2000)
      expect(events()).toEqual([[sport.liveService.scheduleOf(1), 'goals']])
      // The polls at 9 and 12 s report the same goal again, and it must not be told a second time.
      await pass(6000)
      expect(events()).toEqual([])
    })

    test('are news also when the other sport was shown before', async () => {
      await pass(4000)
      sport.sportsService.setCurrentSportsType(SportsType.basketball)
      await pass(60_000)
      sport.sportsService.setCurrentSportsType(SportsType.football)
      // The feed has been answering regularly again for a while, so the earlier pause no longer
      // matters.
      await pass(20_000)
      goal()
      sport.liveService.setScheduleListType(TestListType.all)
      await pass(4000)
      expect(events()).toEqual([[sport.liveService.scheduleOf(1), 'goals']])
    })

    test.each([4000, 10_000])('are news also when another reload was %i ms before', async (beforeMs) => {
      await pass(4000)
      void sport.liveService.load()
      // The first reload replaces the rows without a goal in them. The second one, which brings
      // the goal, must still find something to compare with.
      await pass(beforeMs)
      goal()
      void sport.liveService.load()
      await pass(3500)
      expect(events()).toEqual([[sport.liveService.scheduleOf(1), 'goals']])
    })

    test('with a followed match are news', async () => {
      await pass(4000)
      sport.liveService.setFollowed([scheduleOf(99)])
      const row = scheduleOf(99, { goals: 1 })
      // This row holds another match object, so the old row is kept for comparison and the event
      // carries the new one.
      sport.liveService.setFollowed([row])
      sport.server.changes = async () => [{ id: 99, goals: 1 }]
      await pass(3000)
      expect(events()).toEqual([[row, 'goals']])
    })

    test.each([
      ['a copy replaces it', () => sport.liveService.setFollowed([scheduleOf(1)])],
      ['another list opens', () => sport.liveService.setScheduleListType(TestListType.all)],
    ])('are news once if the user follows the list’s own row and then %s', async (_what, change) => {
      await pass(4000)
      // The list and the followed rows now share one match object. Either change below keeps that
      // object as a replaced one while it is still a live row, and the goal must count once all
      // the same.
      sport.liveService.setFollowed([sport.liveService.scheduleOf(1)!])
      await pass(5000)
      sport.server.list = async () => [scheduleOf(2)]
      change()
      await pass(1000)
      sport.server.changes = async () => [{ id: 1, goals: 1 }]
      const told = countGoals()
      await pass(30_000)
      expect(told()).toBe(1)
    })

    test('after a pause are none', async () => {
      await pass(4000)
      sport.liveService.setFollowed([scheduleOf(99)])
      sport.sportsService.setCurrentSportsType(SportsType.basketball)
      await pass(60_000)
      goal()
      sport.sportsService.setCurrentSportsType(SportsType.football)
      await pass(200)
      // The goals fell in a minute without any answer. They are shown in the rows, but not
      // announced as if they had just happened.
      sport.liveService.setFollowed([scheduleOf(99, { goals: 1 })])
      await pass(6000)
      expect([goalsOf(1), events()]).toEqual([1, []])
    })
  })

  test.each([
    ['no news after an hour', 3_600_000, 0],
    ['news after half a minute', 30_000, 1],
  ])('are %s without any', async (_what, pauseMs, newsCount) => {
    await pass(4000)
    // Only the clock jumps; the timers stay where they were. The next poll therefore answers while
    // the reloaded list, which takes 3 s, is still on its way.
    vi.setSystemTime(Date.now() + pauseMs)
    sport.server.list = () => lateReply(3000, [scheduleOf(1, { goals: 1 })])
    sport.server.changes = async () => [{ id: 1, goals: 1 }]
    const told = countGoals()
    await pass(7000)
    expect([told(), goalsOf(1)]).toEqual([newsCount, 1])
    // Later changes are news as usual.
    sport.server.changes = async () => [{ id: 1, goals: 2 }]
    await pass(3000)
    expect(told()).toBe(newsCount + 1)
  })

  test('are told once, though a slow list takes a goal back', async () => {
    await pass(4000)
    // The list is requested at 4.1 s and arrives without the goal at 8.1 s. The poll at 6 s has
    // told the goal by then. The one at 9 s writes it into the new row again, which must not be
    // news.
    sport.server.list = () => lateReply(4000, [scheduleOf(1)])
    void sport.liveService.load()
    await pass(500)
    sport.server.changes = async () => [{ id: 1, goals: 1 }]
    const told = countGoals()
    await pass(12_000)
    expect([told(), goalsOf(1)]).toEqual([1, 1])
  })

  test('show the list again after ten quiet seconds, on a busy day after half a minute', async () => {
    await pass(1000)
    const first = sport.liveService.scheduleListController.value
    const shownAgain = () => sport.liveService.scheduleListController.value !== first
    let goals = 0
    // The count stops at 2, so the last real change is the one at 6 s and the quiet stretch ends
    // at 16 s. The list is compared by identity, since publishing again puts the same rows into a
    // new array.
    sport.server.changes = async () => [{ id: 1, goals: Math.min(++goals, 2) }]
    // The changes come at 3 s and 6 s.
    await pass(14_900)
    expect(shownAgain()).toBe(false)
    await pass(200)
    expect(shownAgain()).toBe(true)
    expect(shownIds()).toEqual([1, 2])

    const second = sport.liveService.scheduleListController.value
    // Now every poll brings a change, and ten quiet seconds never come. The limit of 30 s runs
    // from the first unpublished change, so it ends at 48 s, between the looks at 47.9 s and 48.1
    // s.
    sport.server.changes = async () => [{ id: 1, goals: ++goals }]
    // The first change comes at 18 s.
    await pass(31_800)
    expect(sport.liveService.scheduleListController.value).toBe(second)
    await pass(200)
    expect(sport.liveService.scheduleListController.value).not.toBe(second)
    // Publishing again uses the rows at hand and sends no request.
    expect(count('list')).toBe(1)
  })
})

describe('scores that stand still', () => {
  const since = () => sport.liveService.standsStillSince.value
  const refuse = () => Promise.reject(new Error('offline'))
  const hang = () => lateReply<never>(15_000, new Error('no answer'))

  test.each([
    ['fails', refuse],
    ['hangs', hang],
  ])('are told of after half a minute of a feed that %s, until the next answer', async (_how, answer) => {
    await pass(2900)
    // The list has to fail too, because a list that arrives counts as an answer just like changes
    // do.
    Object.assign(sport.server, { changes: answer, list: answer })
    // That is 0.1 s, when the first list came. Half a minute later is 30.1 s, which lies between
    // the looks at 29.9 s and 30.9 s.
    const lastAnswer = new Date(Date.now() - 2800)
    await pass(27_000)
    expect(since()).toBeUndefined()
    await pass(1000)
    expect(since()).toEqual(lastAnswer)
    sport.server.changes = async () => []
    // A hanging request takes 15 s to end, and the next poll follows 3 s later.
    await pass(18_000)
    expect(since()).toBeUndefined()
  })

  test('are no news while another sport is shown, nor while the whole list still comes', async () => {
    await pass(1000)
    sport.server.changes = refuse
    // The feed is silent, so the list goes stale and is loaded again and again. Each of these
    // replies is an answer, and the scores don't stand still.
    await pass(60_000)
    expect(since()).toBeUndefined()
    sport.server.list = refuse
    sport.sportsService.setCurrentSportsType(SportsType.basketball)
    await pass(60_000)
    expect(since()).toBeUndefined()
    // On return to football, the scores are a minute old.
    sport.sportsService.setCurrentSportsType(SportsType.football)
    // The return itself doesn't raise the notice, although the last answer is old. The service
    // first gets some seconds to reach the server, and the notice comes between 13 s and 16 s.
    await pass(13_000)
    expect(since()).toBeUndefined()
    await pass(3000)
    expect(since()).toBeDefined()
  })
})
