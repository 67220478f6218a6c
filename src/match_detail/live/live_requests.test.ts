/*
 * Runs `LiveRequests` against a fake clock and scripted servers, and checks how often it asks and
 * which replies it hands on. `open` builds a match that a test can change under way, with two
 * requests whose `ask` and `take` are mocks. A test then calls `watch`, moves the clock with
 * `seconds` and compares counts, replies or states. Timers are faked before each test, because
 * `watch` must set its timers on the fake clock.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { IAppService } from '#/core/contract/app_service.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { EmptyFailure, EmptyLoading, HasContent } from '#/framework/vq/empty_state.ts'
import { ILogger } from '#/framework/vq/logger.ts'
import { servicesOf } from '#/framework/vq/mount.tsx'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import type { LivePhase } from '#/match_detail/live/live_request.ts'
import { LiveRequests } from '#/match_detail/live/live_requests.ts'

/**
 * The async variant also lets promises settle between timers, so a reply can set the next timer
 * within the same call. `seconds(0)` moves no time, but lets replies that are ready be handled.
 */
const seconds = (count: number) => vi.advanceTimersByTimeAsync(1000 * count)
const logged = vi.fn()

beforeEach(() => void vi.useFakeTimers())
afterEach(() => {
  vi.useRealTimers()
  // The mock is shared by the whole file, so without this the count of one test would leak into
  // the next.
  logged.mockReset()
})

/**
 * A match with two requests of a tab: the score and the players. The servers answer at once, unless a test says
 * otherwise.
 */
function open(phase: LivePhase) {
  // `LiveRequests` gets functions that read this object, so a test ends the match by a mere
  // assignment, without any event.
  const match = { phase, isFinal: true }
  const languageType = new ValueSubject<LanguageType | undefined>(LanguageType.mandarin)
  const live = new LiveRequests(servicesOf([IAppService, { languageType }], [ILogger, { e: logged }]), {
    phase: () => match.phase,
    isFinal: () => match.isFinal,
  })
  const add = (rhythm?: Parameters<typeof live.add>[2]) => {
    const ask = vi.fn<(language: LanguageType) => Promise<Result<string>>>(async () => new Success('news'))
    const take = vi.fn<(data: string) => void>()
    return { ask, take, request: live.add(ask, take, rhythm) }
  }
  return { match, languageType, live, add, score: add(), players: add() }
}

/** An answer that comes when the test calls `resolve`. */
function late() {
  // A promise runs its executor at once, so this placeholder has already been replaced when `late`
  // returns.
  let resolve = (_: string) => {}
  const promise = new Promise<Result<string>>((answer) => (resolve = (data) => answer(new Success(data))))
  return { promise, resolve: (data: string) => resolve(data) }
}
const never = () => new Promise<never>(() => {})
/**
 * A failed request is a value that the promise resolves to, not a rejection.
 */
const offline = async () => new Failure({ message: 'offline' })

// The counts include the first pass. During the match a pause of 4 s gives asks at 0, 4, … 128 s,
// which makes 33. Before it, a pause of 60 s gives 0, 60 and 120 s, which makes 3.
test.each<[LivePhase, number]>([
  ['before', 3],
  ['running', 33],
  ['over', 1],
])('%s the match asks %d times within 130 s, and at once when the user comes back', async (phase, times) => {
  const { live, score } = open(phase)
  const leave = live.watch()
  await seconds(130)
  expect(score.ask).toHaveBeenCalledTimes(times)
  expect(score.take).toHaveBeenCalledTimes(times)
  leave()
  live.watch()
  await seconds(0)
  expect(score.take).toHaveBeenCalledTimes(times + 1)
})

test('What has failed is asked for again until it comes, and what hangs holds up nothing', async () => {
  const { live, score, players } = open('before')
  score.ask.mockImplementation(offline)
  players.ask.mockImplementation(never)
  live.watch()
  // A failure is repeated after 4 s even before the match, so the asks come at 0, 4 and 8 s.
  await seconds(9)
  expect(score.ask).toHaveBeenCalledTimes(3)
  score.ask.mockResolvedValue(new Success('0:0'))
  // The ask at 12 s succeeds. From then on the long pause applies, so no fifth ask follows by 17
  // s.
  await seconds(8)
  expect(score.take.mock.calls).toEqual([['0:0']])
  expect(score.ask).toHaveBeenCalledTimes(4)
  // The request that hangs was given up for a second try.
  expect(players.ask).toHaveBeenCalledTimes(2)
})

test('After the end each asks once more, and on until the replies are final, but not for ever', async () => {
  const { live, match, score, players } = open('running')
  live.watch()
  await seconds(1)
  // This answer left the server before the end of the match.
  const early = late()
  // Serves the ask at 4 s, which is still open when the match ends at 5 s.
  players.ask.mockReturnValueOnce(early.promise)
  await seconds(4)
  match.phase = 'over'
  match.isFinal = false
  // `mockClear` forgets the calls but keeps the scripted replies, so the counts now start at the
  // end of the match.
  score.ask.mockClear()
  players.ask.mockClear()
  await seconds(3)
  early.resolve('last minute but one')
  await seconds(2)
  expect(score.ask).toHaveBeenCalledTimes(1)
  // The replies aren't final yet, so the asking goes on, but more slowly: two more in 60 s, where
  // the running match would have about 15.
  await seconds(60)
  expect(score.ask).toHaveBeenCalledTimes(3)

  match.phase = 'running'
  await seconds(4)
  match.phase = 'over'
  match.isFinal = true
  score.ask.mockClear()
  players.ask.mockClear()
  await seconds(60)
  expect([score, players].map(({ ask }) => ask.mock.calls.length)).toEqual([1, 1])
})

test('Nothing is sent while nobody looks; on return one pass comes at once, also when the match has ended meanwhile', async () => {
  const { live, match, score } = open('running')
  // Starts and stops in one go. The first ask is out by then, and no timer may be left to send a
  // second.
  live.watch()()
  await seconds(60)
  expect(score.ask).toHaveBeenCalledTimes(1)
  const leave = live.watch()
  await seconds(0)
  expect(score.ask).toHaveBeenCalledTimes(2)
  leave()
  match.phase = 'over'
  live.watch()
  await seconds(60)
  expect(score.ask).toHaveBeenCalledTimes(3)
})

test('A new language sends one pass, after the end too', async () => {
  const { live, languageType, score } = open('over')
  live.watch()
  await seconds(4)
  languageType.next(LanguageType.english)
  await seconds(20)
  // Each entry holds the arguments of one call, so this checks the number of passes as well as
  // their languages.
  expect(score.ask.mock.calls).toEqual([[LanguageType.mandarin], [LanguageType.english]])
})

test('Another choice is asked for at once, and late replies to the last one are dropped', async () => {
  const { live, score } = open('over')
  live.watch()
  await seconds(1)
  score.take.mockClear()
  const answers = [late(), late(), late()]
  // Each renewal takes the next queued promise. It isn't awaited, since the replies are given by
  // hand further down.
  for (const { promise } of answers) {
    score.ask.mockReturnValueOnce(promise)
    void score.request.renew()
  }
  // No time has passed since the renewals, so `renew` must call `ask` at once and not wait for the
  // one under way.
  expect(score.ask).toHaveBeenCalledTimes(4)
  // This reply arrives before the third, yet it is dropped: what counts is that a newer choice has
  // been asked for.
  answers[0]!.resolve('first bookmaker')
  answers[2]!.resolve('third bookmaker')
  await seconds(0)
  answers[1]!.resolve('second bookmaker')
  await seconds(30)
  expect(score.take.mock.calls).toEqual([['third bookmaker']])
  expect(score.ask).toHaveBeenCalledTimes(4)
})

test('After a tap on a failure, an earlier request that fails late says nothing about the new one', async () => {
  const { live, score } = open('running')
  // The ask at 0 s fails, the repeat at 4 s hangs, and so does the one that the tap sends at 5 s.
  score.ask.mockImplementationOnce(offline).mockImplementation(never)
  live.watch()
  await seconds(5)
  void score.request.renew()
  expect(score.ask).toHaveBeenCalledTimes(3)
  // It is now 14.5 s. The ask from 4 s has used up its 10 s, but the one from 5 s has until 15 s,
  // so the state must still be loading.
  await seconds(9.5)
  expect(score.request.state.value).toBeInstanceOf(EmptyLoading)
  await seconds(1)
  expect(score.request.state.value).toBeInstanceOf(EmptyFailure)
})

test('A reply that took too long still counts, unless a later one came first', async () => {
  const { live, score } = open('running')
  const [slow, slower] = [late(), late()]
  score.ask.mockReturnValueOnce(slow.promise).mockReturnValueOnce(slower.promise)
  live.watch()
  // The first ask has been given up by now. Its reply is still welcome because a repeat, unlike
  // `renew`, wants the same data.
  await seconds(12)
  slow.resolve('1')
  await seconds(20)
  expect(score.take.mock.calls.slice(0, 2)).toEqual([['1'], ['news']])
  score.take.mockClear()
  slower.resolve('2')
  await seconds(1)
  expect(score.take).not.toHaveBeenCalledWith('2')
})

test('The tab has failed when all has, loads after a tap, and keeps what came once', async () => {
  const { live, score, players } = open('running')
  const states: string[] = []
  // The subject hands its current value to a new subscriber, which gives the first `EmptyLoading`
  // in the list below.
  live.state.subscribe((state) => states.push(state.constructor.name))
  for (const { ask } of [score, players]) ask.mockImplementation(offline)
  live.watch()
  await seconds(9)
  expect(live.state.value).toEqual(new EmptyFailure('offline'))

  score.ask.mockResolvedValue(new Success('1:0'))
  expect(await live.refresh()).toEqual(new Failure({ message: 'offline' }))
  expect(score.request.state.value).toBeInstanceOf(HasContent)
  expect(players.request.state.value).toBeInstanceOf(EmptyFailure)
  score.ask.mockImplementation(offline)
  await seconds(9)
  expect(score.request.state.value).toBeInstanceOf(HasContent)
  // The failed repeats at 4 and 8 s add no entry; the second `EmptyLoading` comes from `refresh`.
  // The later failures don't show either, since content outranks them.
  expect(states).toEqual([EmptyLoading, EmptyFailure, EmptyLoading, HasContent].map((kind) => kind.name))
})

test('A reply that can’t be shown counts as a failure and is logged', async () => {
  const { live, score } = open('over')
  score.take.mockImplementationOnce(() => {
    throw new Error('Unknown status')
  })
  live.watch()
  await seconds(0)
  expect(score.request.state.value).toBeInstanceOf(EmptyFailure)
  expect(logged).toHaveBeenCalledTimes(1)
  // After the end a good reply would be the last. This one counts as failed, so another ask
  // follows after 4 s.
  await seconds(4)
  expect(score.request.state.value).toBeInstanceOf(HasContent)
})

test('A request has a pace of its own and can be done before the match is', async () => {
  const { live, add } = open('running')
  let isDone = false
  const hourly = add({ pauseMs: 60_000, isDone: () => isDone })
  live.watch()
  await seconds(61)
  expect(hourly.ask).toHaveBeenCalledTimes(2)
  isDone = true
  // At its own pace the request would have been sent at 120, 180 and 240 s.
  await seconds(200)
  expect(hourly.ask).toHaveBeenCalledTimes(2)
})

test('Before it has come at all, a slow request is repeated as often as any', async () => {
  const { live, add } = open('running')
  const { ask } = add({ pauseMs: 60_000 })
  ask.mockImplementationOnce(offline)
  live.watch()
  // The failed ask is repeated after 4 s instead of 60. Once that has succeeded, its own pause
  // applies, so nothing more is due by 55 s.
  await seconds(5)
  expect(ask).toHaveBeenCalledTimes(2)
  await seconds(50)
  expect(ask).toHaveBeenCalledTimes(2)
})

test('A request that nobody needs now keeps no tab waiting, is left out of a refresh and comes when it is woken', async () => {
  const { live, score, players, add } = open('running')
  let isDone = true
  const spare = add({ pauseMs: 60_000, isDone: () => isDone })
  for (const { ask } of [score, players]) ask.mockImplementation(offline)
  live.watch()
  // `spare` hasn't been asked and is still loading. `tellState` passes over requests that are
  // done, or this one would hide the failure of the others.
  await seconds(1)
  expect(live.state.value).toBeInstanceOf(EmptyFailure)
  await live.refresh()
  expect(spare.ask).not.toHaveBeenCalled()

  isDone = false
  // Waking twice in a row must send one ask, not two.
  spare.request.wake()
  spare.request.wake()
  await seconds(0)
  expect(spare.ask).toHaveBeenCalledTimes(1)
  expect(live.state.value).toBeInstanceOf(HasContent)
})
