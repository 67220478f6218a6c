/*
 * Checks when `AnalysisLoad` lets the tab open and what it keeps between loads. The page and the
 * odds are mocks whose answers come after a set delay, and fake timers move the clock, so the
 * moments can be compared exactly. `open` builds a load with its mocks, and a test must give these
 * their answers before it calls `fetchData`.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { IAppService } from '#/core/contract/app_service.ts'
import type { OpenControlModel } from '#/core/contract/open_control_model.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { EmptyFailure } from '#/framework/vq/empty_state.ts'
import { servicesOf } from '#/framework/vq/mount.tsx'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { wait } from '#/framework/vq/wait.ts'
import { AnalysisLoad } from '#/match_detail/analysis/analysis_load.ts'

// `void` drops the returned value, because vitest would take a function returned from `beforeEach`
// as a cleanup step.
beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

interface Message {
  readonly form?: string
  readonly meetings?: readonly string[]
}

/** An answer after `ms` milliseconds. Without a message it is a failure. */
const after = async (ms: number, message?: Message): Promise<Result<Message>> => {
  await wait(ms)
  // The copy matters: `withRest` writes the older fields into the reply it is given, which would
  // otherwise change the test's own object.
  return message ? new Success({ ...message }) : new Failure({ message: 'offline' })
}
/**
 * Marks a request without an answer. `answer` returns a pending promise for it and starts no
 * timer.
 */
const never = Number.POSITIVE_INFINITY

function open({ isOpenPreMatchOdds = true } = {}) {
  const openControl = new ValueSubject({ isOpenPreMatchOdds } as OpenControlModel)
  const page = vi.fn<(language: LanguageType) => Promise<Result<Message>>>()
  const odds = vi.fn<(language: LanguageType) => Promise<Result<Message>>>()
  const services = servicesOf(
    [IAppService, { languageType: new ValueSubject<LanguageType | undefined>(LanguageType.english) }],
    [IAppConfigService, { openControl }],
  )
  // As in the app, the odds hang on a switch and are whole, while the page may leave out fields
  // that are then taken from its last reply.
  const load = new AnalysisLoad<Message, Message>(services, {
    page: { ask: page },
    odds: { ask: odds, needs: 'isOpenPreMatchOdds', isWhole: true },
  })
  return { load, page, odds, openControl }
}

// A negative number is a failure after that time. When the odds hang, the page comes at 100 and
// the wait of 500 ms ends at 600. When they fail at 200, that wait is cut short and the tab opens
// at once.
test.each([
  { what: 'both come', page: 100, odds: 300, opensAt: 300, areOddsLate: false },
  { what: 'the odds come first', page: 300, odds: 100, opensAt: 300, areOddsLate: false },
  { what: 'the odds hang', page: 100, odds: never, opensAt: 600, areOddsLate: true },
  { what: 'the odds fail', page: 100, odds: -200, opensAt: 200, areOddsLate: false },
  { what: 'the page fails', page: -100, odds: 900, opensAt: 900, areOddsLate: false },
  { what: 'both fail', page: -100, odds: -200, opensAt: undefined, areOddsLate: false },
])('When $what, the tab opens after $opensAt ms', async ({ page, odds, opensAt, areOddsLate }) => {
  const { load, ...asked } = open()
  // The delay starts here and not when the request is sent. Both happen at the same fake time, so
  // the sums still hold.
  const answer = (ms: number) =>
    ms === never ? new Promise<never>(() => {}) : after(Math.abs(ms), ms > 0 ? {} : undefined)
  asked.page.mockReturnValue(answer(page))
  asked.odds.mockReturnValue(answer(odds))
  const start = Date.now()
  void load.fetchData()
  await vi.advanceTimersByTimeAsync(2000)
  const { value } = load.refreshTimeSubject
  // Without a publication `value` is undefined and stays so, which is what the last row expects.
  expect([value && value - start, load.areOddsLate]).toEqual([opensAt, areOddsLate])
  expect(
    [load.page.state.value, load.odds.state.value].map((state) => state instanceof EmptyFailure),
  ).toEqual([page < 0, odds < 0])
  expect(asked.page).toHaveBeenCalledWith(LanguageType.english)
})

test('Of two loads only the newer one tells, and what it lacks stays', async () => {
  const { load, page, odds } = open()
  odds.mockImplementation(() => after(0, { form: 'odds' }))
  page.mockReturnValueOnce(after(0, { form: 'first', meetings: ['old'] }))
  void load.fetchData()
  await vi.advanceTimersByTimeAsync(1)

  // The second load is sent later but answered first, at 100 ms. The reply that comes at 500 ms
  // must not replace it.
  page
    .mockReturnValueOnce(after(500, { form: 'overtaken' }))
    .mockReturnValueOnce(after(100, { form: 'new', meetings: [] }))
  const results = Promise.all([load.fetchData(), load.fetchData()])
  await vi.advanceTimersByTimeAsync(1000)
  expect((await results).every((result) => result instanceof Success)).toBe(true)
  // The empty `meetings` counts as absent, so the old list is kept. `form` is present and is
  // replaced.
  expect(load.page.content.value).toEqual({ form: 'new', meetings: ['old'] })

  // Odds that are no longer offered must not stay on the screen.
  page.mockReturnValueOnce(after(0))
  // The odds are whole, so an empty reply clears them, whereas the failed page keeps its last
  // content.
  odds.mockReturnValueOnce(after(0, {}))
  const failed = load.fetchData()
  await vi.advanceTimersByTimeAsync(1)
  expect(await failed).toBeInstanceOf(Failure)
  expect([load.page.content.value?.form, load.odds.content.value]).toEqual(['new', {}])
})

test('Odds that the servers have switched off are asked for once they are open', async () => {
  const { load, page, odds, openControl } = open({ isOpenPreMatchOdds: false })
  page.mockReturnValue(after(0, {}))
  odds.mockReturnValue(after(0, {}))
  void load.fetchData()
  await vi.advanceTimersByTimeAsync(1)
  // The tab opens with the page alone: closed odds are not loading, so there is nothing to wait
  // for.
  expect([load.refreshTimeSubject.hasValue, odds.mock.calls.length]).toEqual([true, 0])
  openControl.next({ isOpenPreMatchOdds: true } as OpenControlModel)
  await vi.advanceTimersByTimeAsync(1)
  // A second signal must not send the odds again, since they have content by now.
  openControl.next({ isOpenPreMatchOdds: true } as OpenControlModel)
  await vi.advanceTimersByTimeAsync(1)
  expect([load.odds.content.value, odds.mock.calls.length]).toEqual([{}, 1])
})

test('Closing the page during a load leaves nothing running', async () => {
  const { load, page, odds } = open()
  page.mockReturnValue(after(0, {}))
  odds.mockReturnValue(new Promise(() => {}))
  void load.fetchData()
  // The page is there and the odds are pending, so the timer that waits for the odds is running
  // when `dispose` is called.
  await vi.advanceTimersByTimeAsync(100)
  load.dispose()
  expect(vi.getTimerCount()).toBe(0)
})
