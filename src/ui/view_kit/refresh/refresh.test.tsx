/*
 * Drives the pull, content and paging views in a browser and checks what the user sees, how often
 * data was asked for and which messages were sent. The tests for content and lists give a view a
 * small bloc whose answers they control, mount it in a box of fixed height, and then act by
 * finger, mouse, scrolling or clock. Messages go to one shared mock, which is reset before each
 * test, so a count covers that test alone. Where waiting matters, the clock is faked and moved by
 * hand, and `VisibleContext` plays the page being covered or in sight.
 */
import type { ReactNode } from 'react'
import { afterEach, beforeEach, describe, expect, onTestFinished, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { type CurrentUser, ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { IToastService } from '#/core/contract/toast_service.ts'
import { HttpResponseException, LoginEndedException } from '#/core/http/http_errors.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { Paging } from '#/framework/vq/paging.ts'
import { Failure, Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { wait } from '#/framework/vq/wait.ts'
import { VisibleContext } from '#/framework/vq_router2/use_router.ts'
import { ContentBloc } from '#/framework/vq_rx_bloc/content_bloc.ts'
import { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'
import { RxPagingBloc } from '#/framework/vq_rx_bloc/rx_paging_bloc.ts'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'
import { EasyRefresh } from '#/ui/view_kit/refresh/easy_refresh.tsx'
import { PagingView } from '#/ui/view_kit/refresh/paging_view.tsx'
import { scrollerOf } from '#/ui/view_kit/refresh/scroller_of.ts'
import { pull } from '#/ui/view_kit/refresh/test_pull.ts'

/**
 * The distances and row heights in the tests depend on this height. A pull is damped in proportion
 * to the height of the scroller, and a list only loads on when its end is near the lower edge.
 */
const screen = (view: ReactNode) => <div style={{ height: 600 }}>{view}</div>
const prompt = vi.fn()
const services = servicesOf([IToastService, { show: prompt }])
// The `void` is needed: Vitest runs a function returned from `beforeEach` as a cleanup, and
// `mockReset` returns the mock, which is itself a function.
beforeEach(() => void prompt.mockReset())

// A failure can be returned as a value or thrown. The header has to say the same in both cases.
test.each([
  ['a success', async () => new Success(), '刷新完成'],
  ['a failure', async () => new Failure(), '刷新失败'],
  ['a thrown failure', () => Promise.reject(new Failure()), '刷新失败'],
])('the header tells of %s', async (_name, onRefresh, outcome) => {
  const refresh = vi.fn(onRefresh)
  mount(screen(<EasyRefresh onRefresh={refresh}>standings</EasyRefresh>))
  const content = page.getByText('standings')
  await expect.element(content).toBeVisible()

  // The content gives way less than the finger moves. In a scroller 600 high, `rubberBand` turns
  // 60 into about 31, short of the 70 that trigger a refresh. The 200 of the next pull become
  // about 93, which is enough.
  await pull(content.element(), 60)
  expect(refresh, 'pulled too little').not.toHaveBeenCalled()
  await pull(content.element(), 200)
  expect(refresh).toHaveBeenCalledOnce()
  await expect.element(page.getByText(outcome)).toBeVisible()
})

test('a second finger on the screen does not hold up the pull', async () => {
  const refresh = vi.fn()
  mount(screen(<EasyRefresh onRefresh={refresh}>standings</EasyRefresh>))
  const content = page.getByText('standings')
  await expect.element(content).toBeVisible()
  // The second `touchstart` carries two touches, and `watchPull` only begins a pull on one with a
  // single touch. If it began anew there, the lift would find no pull to release.
  await pull(content.element(), 200, true)
  expect(refresh).toHaveBeenCalledOnce()
})

test('a mouse pulls too, and then clicks nothing', async () => {
  const [refresh, open] = [vi.fn(), vi.fn()]
  mount(
    screen(
      <EasyRefresh onRefresh={refresh}>
        <button type="button" style={{ display: 'block', height: 500 }} onClick={open}>
          match
        </button>
      </EasyRefresh>,
    ),
  )
  const match = page.getByText('match')
  // The mouse goes down 380 pixels in ten steps, far beyond the slop below which it would count as
  // a click. It is also released over the button, so without the pointer capture in `watchPull`
  // the button would be clicked.
  await userEvent.dragAndDrop(match, match, {
    sourcePosition: { x: 20, y: 20 },
    targetPosition: { x: 20, y: 400 },
    steps: 10,
  })
  expect(refresh).toHaveBeenCalledOnce()
  expect(open).not.toHaveBeenCalled()
})

/** A bloc whose loads are answered by the test. */
class RankBloc extends RxContentBloc<string> {
  /**
   * Holds one resolver for each load, in the order of the loads, so its length is also the number
   * of loads begun. Resolving with a rejected promise makes the load fail.
   */
  readonly answers: ((rank: Promise<string>) => void)[] = []

  protected getContentData() {
    return new Promise<string>((resolve) => this.answers.push(resolve))
  }
}

test('a tap loads the content again after a failure; content that can’t be renewed stays', async () => {
  const bloc = new RankBloc()
  mount(screen(<ContentView bloc={bloc}>{(rank) => <p>{rank}</p>}</ContentView>), { services })
  // The first load is still unanswered here. A tap on the loading text must not start a second one
  // beside it.
  await userEvent.click(page.getByText('正在加载...'))
  expect(bloc.answers, 'loads once by itself').toHaveLength(1)

  bloc.answers[0]!(Promise.reject(new Failure({ message: 'offline' })))
  // With only the failure on screen, even a long pull starts no load. The tap below does.
  await pull(await page.getByText('offline').findElement(), 300)
  expect(bloc.answers).toHaveLength(1)
  await userEvent.click(page.getByText('offline'))
  bloc.answers[1]!(Promise.resolve('first'))
  await expect.element(page.getByText('first')).toBeVisible()

  // Forgets the report of the first failure, so that the check below can only be met by the failed
  // refresh.
  prompt.mockReset()
  await pull(page.getByText('first').element(), 200)
  // This third load was started by the pull. Its failure goes to a message, while the content that
  // was already there stays on screen.
  bloc.answers[2]!(Promise.reject(new Failure({ message: 'still offline' })))
  await vi.waitFor(() => expect(prompt).toHaveBeenCalledWith('still offline', expect.anything()))
  await expect.element(page.getByText('first')).toBeVisible()
})

test.each([true, false])(
  'a failed load is only reported while its page is in sight: %s',
  async (isVisible) => {
    const bloc = new RankBloc()
    const list = screen(<ContentView bloc={bloc}>{() => null}</ContentView>)
    mount(<VisibleContext value={isVisible}>{list}</VisibleContext>, { services })
    await expect.poll(() => bloc.answers).toHaveLength(1)
    bloc.answers[0]!(Promise.reject(new Failure({ message: 'offline' })))
    await expect.element(page.getByText('offline')).toBeVisible()
    // The view itself shows the failure in both cases. Only the extra message depends on whether
    // the page is in sight.
    expect(prompt).toHaveBeenCalledTimes(isVisible ? 1 : 0)
  },
)

/** A view with a rank, on a page that is either in sight or covered. */
const rankOf = (bloc: RankBloc, isVisible = true) => (
  <VisibleContext value={isVisible}>
    {!isVisible && 'covered'}
    {screen(<ContentView bloc={bloc}>{(rank) => <p>{rank}</p>}</ContentView>)}
  </VisibleContext>
)

test('a load that ends with the login begins again at once, and says nothing of its own', async () => {
  const bloc = new RankBloc()
  mount(rankOf(bloc), { services })
  await expect.poll(() => bloc.answers).toHaveLength(1)
  // The reason for the failure is wrapped in `error`. That alone makes the view load again without
  // a tap, and show the loading text in place of a failure.
  bloc.answers[0]!(Promise.reject(new Failure({ error: new LoginEndedException({ title: 'ended' }) })))
  await expect.poll(() => bloc.answers).toHaveLength(2)
  await expect.element(page.getByText('正在加载...')).toBeVisible()
  bloc.answers[1]!(Promise.resolve('first'))
  await expect.element(page.getByText('first')).toBeVisible()
  expect(prompt).not.toHaveBeenCalled()
})

describe('A failure that is all there is to see', () => {
  // Only these two are faked, so that the pauses between loads can be skipped. Rendering and
  // events go on in real time.
  beforeEach(() => void vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] }))
  afterEach(() => void vi.useRealTimers())

  // Fails the latest load and waits until its message is on screen. Only then has the view taken
  // in the failure, and the test may move the clock. The message must differ from the one before,
  // or the wait would end at once on the old text.
  async function answer(bloc: RankBloc, error: unknown, message: string) {
    bloc.answers.at(-1)!(Promise.reject(new Failure({ message, error })))
    await expect.element(page.getByText(message)).toBeVisible()
  }

  test('goes by itself once the servers or the network are back', async () => {
    const bloc = new RankBloc()
    mount(rankOf(bloc), { services })
    await expect.poll(() => bloc.answers).toHaveLength(1)
    await answer(bloc, new Error(), 'offline')
    // The first failure was reported. The loads that the view starts by itself from here on must
    // fail silently.
    prompt.mockReset()

    // The failure stays in sight while the content is asked for again, after growing pauses.
    for (const [index, seconds] of [10, 20, 40, 60, 60].entries()) {
      // The clock runs on a little while the test looks at the screen. So it first moves to just before the end of the
      // pause.
      vi.advanceTimersByTime((seconds - 3) * 1000)
      // In the first round, one load has begun and 7 of the 10 seconds are over, so there is still
      // one. The remaining 3 seconds bring the second.
      expect(bloc.answers).toHaveLength(index + 1)
      vi.advanceTimersByTime(3000)
      expect(bloc.answers).toHaveLength(index + 2)
      // `getByText` also finds parts of a text, so this matches the later messages such as
      // "offline 10, 0" too.
      await expect.element(page.getByText('offline')).toBeVisible()
      await answer(bloc, new Error(), `offline ${seconds}, ${index}`)
    }
    // The view has to ask again during this very event. Otherwise `at(-1)` on the next line would
    // pick the load that has already failed.
    window.dispatchEvent(new Event('online'))
    bloc.answers.at(-1)!(Promise.resolve('first'))
    await expect.element(page.getByText('first')).toBeVisible()
    expect(prompt).not.toHaveBeenCalled()
    vi.advanceTimersByTime(600_000)
    // One first load, five after the pauses and one from the `online` event make seven. After the
    // success, ten more minutes add none.
    expect(bloc.answers).toHaveLength(7)
  })

  test('stays when the server would refuse again, until the user taps, comes back or another one logs in', async () => {
    const bloc = new RankBloc()
    const user = new ValueSubject<CurrentUser | undefined>(undefined)
    const { show } = mount(rankOf(bloc), {
      services: servicesOf([IToastService, { show: prompt }], [ICurrentUserService, { user }]),
    })
    const expectLoads = (count: number) => expect.poll(() => bloc.answers).toHaveLength(count)
    await expectLoads(1)
    // An `HttpResponseException` means that the server did answer. Neither time nor a returning
    // network starts another load then, unlike after the plain `Error` in the test above.
    await answer(bloc, new HttpResponseException(), 'deleted')
    vi.advanceTimersByTime(600_000)
    window.dispatchEvent(new Event('online'))
    await expectLoads(1)

    show(rankOf(bloc, false))
    // Waits until the page is really drawn as covered. Without this, the view might never notice
    // that it was out of sight.
    await expect.element(page.getByText('covered')).toBeInTheDocument()
    show(rankOf(bloc))
    await expectLoads(2)
    await answer(bloc, new HttpResponseException(), 'still deleted')
    // A new value of `user` is enough to ask again, as another user may be allowed to see the
    // content.
    user.next({ userId: 1 } as CurrentUser)
    await expectLoads(3)
    await answer(bloc, new HttpResponseException(), 'deleted for all')
    await userEvent.click(page.getByText('deleted for all'))
    await expectLoads(4)
  })
})

class LeagueListBloc extends RxContentBloc<string[]> {
  private readonly leagues: string[]

  constructor(leagues: string[]) {
    super()
    this.leagues = leagues
  }

  protected async getContentData() {
    return new Success(this.leagues)
  }
}

test.each([
  { name: 'a list without entries', leagues: [], shown: '暂无数据' },
  { name: 'a list whose filter hides all', leagues: ['a'], isEmpty: true, shown: '暂无数据' },
  { name: 'a list of blocked people', leagues: ['a'], filter: () => false, shown: '暂无数据' },
  {
    name: 'a list with a blocked person',
    leagues: ['a', 'b'],
    // Keeps "b" and drops "a", so one of the two entries is left.
    filter: (it: string) => it > 'a',
    shown: '1 leagues',
  },
  { name: 'choices whose filter hides all', leagues: ['a'], isEmpty: true, isFixed: true, shown: '暂无数据' },
  { name: 'a page without choices', leagues: [], isFixed: true, shown: '0 leagues' },
])('$name says "$shown"', async ({ leagues, shown, ...props }) => {
  // With `isFixed`, an empty list still goes to the children, which print "0 leagues". Only
  // `isEmpty` brings up the text for no data there.
  const bloc = new LeagueListBloc(leagues)
  mount(
    screen(
      <ContentView bloc={bloc} {...props}>
        {({ length }) => `${length} leagues`}
      </ContentView>,
    ),
    { services },
  )
  await expect.element(page.getByText(shown)).toBeVisible()
})

class CommentListBloc extends RxPagingBloc<string> {
  readonly asked: (number | undefined)[] = []

  protected async getPagingData(pageIndex?: number) {
    this.asked.push(pageIndex)
    // The second request fails, whichever page it asks for. It is noted in `asked` before that, so
    // the repeated request shows up as a second 2.
    if (this.asked.length === 2) throw new Failure()
    return new Paging([`page ${pageIndex ?? 1}`], (pageIndex ?? 1) < 3 ? (pageIndex ?? 1) + 1 : undefined)
  }
}

test('a list loads on page by page when its end is near, and says when that fails and when there is no more', async () => {
  const bloc = new CommentListBloc()
  const comments = (items: readonly string[]) =>
    items.map((item) => (
      <p key={item} style={{ height: 550 }}>
        {item}
      </p>
    ))
  mount(screen(<PagingView bloc={bloc}>{comments}</PagingView>), { services })
  await userEvent.click(page.getByText('加载失败'))
  await expect.element(page.getByText('page 2')).toBeInTheDocument()
  await wait(100)
  // One row of 550 leaves the end of the list near, so page 2 was asked for unprompted, failed,
  // and was asked for again by the tap. With two rows the end lies 500 pixels below the edge, and
  // page 3 must wait.
  expect(bloc.asked, 'the end is out of sight again').toEqual([undefined, 2, 2])

  page.getByText('page 2').element().scrollIntoView()
  await expect.element(page.getByText(/没有更多数据.*更新于 \d\d:\d\d/)).toBeInTheDocument()
  expect(bloc.asked).toEqual([undefined, 2, 2, 3])
})

class NewsBloc extends RxPagingBloc<string> {
  /**
   * The mock counts a call before it runs it, so the first load gives "news 1". Failed loads and
   * those with a one-time answer count too, which leaves gaps in the numbers on screen.
   */
  readonly load = vi.fn(async () => new Paging([`news ${this.load.mock.calls.length}`]))

  protected getPagingData() {
    return this.load()
  }
}

test('a list that is old when it comes back into sight loads again at its top, until that succeeds', async () => {
  // `Date` and `performance` are faked as well, because the age of the list has to grow along with
  // the timers.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date', 'performance'] })
  const bloc = new NewsBloc()
  const onReload = vi.fn()
  const list = (isVisible: boolean) => (
    <VisibleContext value={isVisible}>
      {!isVisible && 'covered'}
      {screen(
        <PagingView bloc={bloc} onReload={onReload}>
          {([news]) => <p style={{ height: 3000 }}>{news}</p>}
        </PagingView>,
      )}
    </VisibleContext>
  )
  const { show } = mount(list(true), { services })
  const scroller = scrollerOf(await page.getByText('news 1').findElement())
  const pass = (minutes: number) => vi.advanceTimersByTimeAsync(minutes * 60_000)
  const leaveFor = async (minutes: number) => {
    show(list(false))
    await expect.element(page.getByText('covered')).toBeInTheDocument()
    await pass(minutes)
    show(list(true))
    await expect.element(page.getByText('covered')).not.toBeInTheDocument()
  }
  await leaveFor(25)
  await pass(60)
  expect(bloc.load, 'young, or in sight').toHaveBeenCalledOnce()

  scroller.scrollTop = 1000
  // The list is 86 minutes old when it comes back this time, after 25, 60 and 1. Now only the
  // scroll position holds back the load.
  await leaveFor(1)
  await pass(10)
  expect(bloc.load, 'while the user reads further down').toHaveBeenCalledOnce()
  // Has to be set before the scrolling, which starts the load that is meant to fail.
  bloc.load.mockRejectedValueOnce(new Failure({ message: 'offline' }))
  scroller.scrollTop = 0
  await expect.poll(() => bloc.load).toHaveBeenCalledTimes(2)
  await expect.element(page.getByText('news 1')).toBeVisible()
  await pass(1)
  // The second load failed, so the third one brings "news 3". It came within a minute and without
  // any action by the user.
  await expect.element(page.getByText('news 3')).toBeVisible()
  await pass(60)
  expect(bloc.load).toHaveBeenCalledTimes(3)
  // Called for the failed reload and for the successful one, but not for the first load.
  expect(onReload).toHaveBeenCalledTimes(2)
  expect(prompt).not.toHaveBeenCalled()
  vi.useRealTimers()
})

/** Shows the view, covers it for three hours and shows it again. */
async function comeBackLater(view: ReactNode, shown: string): Promise<void> {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date', 'performance'] })
  // Restores the real clock even if a check fails halfway, so that the next test does not start
  // with a stopped one.
  onTestFinished(() => void vi.useRealTimers())
  const seen = (isVisible: boolean) => (
    <VisibleContext value={isVisible}>
      {!isVisible && 'covered'}
      {screen(view)}
    </VisibleContext>
  )
  const { show } = mount(seen(true), { services })
  await expect.element(page.getByText(shown)).toBeVisible()
  show(seen(false))
  await expect.element(page.getByText('covered')).toBeInTheDocument()
  await vi.advanceTimersByTimeAsync(3 * 3_600_000)
  show(seen(true))
}

test('a list that was empty is loaded again too when it comes back into sight hours later', async () => {
  const bloc = new NewsBloc()
  // Only the first load is empty. The second falls back to the mock's own function and gives "news
  // 2".
  bloc.load.mockResolvedValueOnce(new Paging([]))
  await comeBackLater(<PagingView bloc={bloc}>{([news]) => news}</PagingView>, '暂无数据')
  await expect.element(page.getByText('news 2')).toBeVisible()
})

test('so is a table that can’t be pulled down', async () => {
  const load = vi.fn().mockResolvedValueOnce(new Success('round 1')).mockResolvedValue(new Success('round 2'))
  const table = (
    <ContentView bloc={new ContentBloc<string>(load)} isFixed isRenewed>
      {(round) => round}
    </ContentView>
  )
  await comeBackLater(table, 'round 1')
  await expect.element(page.getByText('round 2')).toBeVisible()
})

/** A list of three pages. The first two only have blocked entries. */
class BlockedListBloc extends RxPagingBloc<string> {
  readonly last: string

  constructor(last: string) {
    super()
    this.last = last
  }

  protected async getPagingData(pageIndex = 1) {
    // Pages 1 and 2 each name a next page, while page 3 names none and so ends the list. Nothing
    // is left of the first two after the filter, so the view has to go on by itself to reach
    // `last`.
    return new Paging([pageIndex < 3 ? 'blocked' : this.last], pageIndex < 3 ? pageIndex + 1 : undefined)
  }
}

test.each([
  { last: 'news', shown: 'news', hidden: '暂无数据' },
  { last: 'blocked', shown: '暂无数据', hidden: 'blocked' },
])('pages that a filter hides are passed over, until $shown shows', async ({ last, shown, hidden }) => {
  const bloc = new BlockedListBloc(last)
  const view = (
    <PagingView bloc={bloc} filter={(item) => item !== 'blocked'}>
      {(items) => items.map((item) => <p key={item}>{item}</p>)}
    </PagingView>
  )
  mount(screen(view), { services })
  await expect.element(page.getByText(shown)).toBeVisible()
  expect(page.getByText(hidden).elements()).toHaveLength(0)
})
