/*
 * Drives RedDotService with a login token, a mocked fetch and fake time. Changing the token stands
 * for login and logout, pass moves the clock and lets answers arrive, and shown reads the current
 * list. The tests look mostly at answers that come at a bad moment: after a failure, a change of
 * user or a removal.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { RedDotModel } from '#/core/contract/red_dot_service.ts'
import { RedDotService } from '#/core/service/red_dot_service.ts'
import { RedDotType } from '#/core/type/red_dot_type.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'

const logger = { d: () => {}, e: vi.fn() }
const message = (num: number): RedDotModel => ({ type: RedDotType.message, num })
const guess: RedDotModel = { type: RedDotType.guessFollow, num: 1 }

let token: ValueSubject<string | undefined>
let service: RedDotService
const fetchRedDots = vi.fn<() => Promise<Result<RedDotModel[]>>>()
const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms)
const shown = () => service.redDotListController.value

beforeEach(() => {
  vi.useFakeTimers()
  // mockReset also drops one-time answers that an earlier test may have left unused, before the
  // usual answer is set.
  fetchRedDots.mockReset().mockImplementation(async () => new Success([message(1), guess]))
  token = new ValueSubject<string | undefined>()
  service = new RedDotService(token, fetchRedDots, logger)
})
afterEach(() => {
  // Ends the loop and the subscription, so a service doesn't live on into the next test.
  service.dispose()
  vi.useRealTimers()
})

test('are loaded at the login and then every minute, and disappear with the logout', async () => {
  // Two full intervals pass without a token, and the server is not asked.
  await pass(120_000)
  expect(fetchRedDots).not.toHaveBeenCalled()
  token.next('Ann')
  await pass(0)
  expect(shown()).toEqual([message(1), guess])
  await pass(59_000)
  // At 59 seconds there is still only the request from the login; the next second brings the one
  // of the interval.
  expect(fetchRedDots).toHaveBeenCalledTimes(1)
  await pass(1000)
  expect(fetchRedDots).toHaveBeenCalledTimes(2)
  service.clean(RedDotType.message)
  expect(shown()).toEqual([guess])
  token.next(undefined)
  await pass(0)
  expect(shown()).toEqual([])
})

test.each([
  { what: 'fails', answer: async () => new Failure() },
  { what: 'breaks', answer: () => Promise.reject(new Error('boom')) },
])('stay when a fetch $what, and the next one comes as usual', async ({ answer }) => {
  token.next('Ann')
  await pass(0)
  // Applies to one call only; the calls after it use the usual answer again.
  fetchRedDots.mockImplementationOnce(answer)
  await pass(60_000)
  expect(shown()).toEqual([message(1), guess])
  fetchRedDots.mockResolvedValue(new Success([message(5)]))
  await pass(60_000)
  expect(shown()).toEqual([message(5)])
})

test('of a user who logs out before they arrive are not shown to the next one', async () => {
  fetchRedDots.mockImplementation(async () => {
    // Read before the wait, so the answer belongs to the user who was logged in when the request
    // started, as with a real server.
    const user = token.value
    await new Promise((resolve) => setTimeout(resolve, 1000))
    return new Success([message(user === 'Ann' ? 1 : 2)])
  })
  const seen: RedDotModel[][] = []
  service.redDotListController.subscribe((redDots) => seen.push(redDots))
  token.next('Ann')
  await pass(500)
  token.next(undefined)
  token.next('Bob')
  await pass(3000)
  // The first empty list is the value at subscription and the second comes from the logout. Ann's
  // answer, due at 1000 ms, finds Bob's token and is dropped, so message(1) doesn't appear.
  expect(seen).toEqual([[], [], [message(2)]])
  expect(fetchRedDots).toHaveBeenCalledTimes(2)
})

test('an answer that was under way doesn’t bring back a dot that was removed meanwhile; the next one may', async () => {
  token.next('Ann')
  await pass(0)
  let answer = (_: Result<RedDotModel[]>) => {}
  // The promise runs its function at once, so answer is already the real resolve when it is called
  // below.
  fetchRedDots.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)))
  service.refresh()
  // The removal has to come after the request has started, because ask forgets earlier removals
  // when it begins.
  service.clean(RedDotType.message)
  answer(new Success([message(1), guess]))
  await pass(0)
  expect(shown()).toEqual([guess])
  service.refresh()
  await pass(0)
  // The second request was sent after the removal, so the server's word counts again and the
  // message dot returns.
  expect(shown()).toEqual([message(1), guess])
})

// Neither number is enough alone: kind 1 means different types in channels 1 and 2, and kind 6 has
// a type in channel 0 but none in channel 1.
test.each([
  { channel: 0, kind: 6, type: RedDotType.message },
  { channel: 1, kind: 1, type: RedDotType.guessFollow },
  { channel: 2, kind: 1, type: RedDotType.prospectFollow },
  { channel: 1, kind: 6, type: undefined },
])('channel $channel, kind $kind is $type', ({ channel, kind, type }) => {
  expect(RedDotType.of(channel, kind)).toBe(type)
})
