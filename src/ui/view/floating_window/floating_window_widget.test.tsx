/*
 * Drives the widget of the floating windows in a real browser, together with the router and two
 * small pages. Each test starts at "/" with a fresh bloc that holds a parked news page and a
 * parked football match. The tests act through clicks, keys and drags, then look at the screen and
 * at the bloc's subjects.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { mount } from '#/framework/vq/mount.tsx'
import { type ArgumentsOf, page as declarePage } from '#/framework/vq_router2/page.ts'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { RoutePageStack } from '#/framework/vq_router2/route_page_stack.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { RouterHost } from '#/framework/vq_router2/router_host.tsx'
import { route } from '#/framework/vq_router2/router_page.ts'
import { FloatingWindowBloc } from '#/ui/view/floating_window/floating_window_bloc.ts'
import { FloatingWindowWidget } from '#/ui/view/floating_window/floating_window_widget.tsx'
import { MatchScoreFootballFloatingScore } from '#/ui/view/floating_window/match_floating_score.ts'
import { FloatingAside } from '#/ui/view_kit/floating_aside/floating_aside.tsx'

const Home = declarePage()('Home')
const News = declarePage()('News')

/**
 * A mock, so that a test can count how often the score in a window is drawn.
 */
const drawScore = vi.fn(({ match }: ArgumentsOf<typeof MatchScoreFootballFloatingScore>) => (
  <b>{`${match.homeName} 2:1`}</b>
))
// The padding on News leaves 140 pixels at the bottom for the aside. The folded windows stand 100
// pixels from the bottom by default, so the two would overlap if the aside did not move.
PageRouter.register({
  ...route(Home, () => <textarea />),
  ...route(News, () => (
    <div style={{ position: 'relative', height: '100vh', paddingTop: 'calc(100vh - 140px)' }}>
      <FloatingAside tab={0} className="">
        the news
      </FloatingAside>
    </div>
  )),
  ...route(MatchScoreFootballFloatingScore, drawScore),
})

const match = {
  sportsType: SportsType.football,
  scheduleId: 7,
  leagueId: 1,
  leagueName: '英超',
  matchTime: new Date(0),
  matchStatus: 1,
  homeName: 'Leeds',
  awayName: 'Hull',
}
/**
 * A locator looks its element up at each use, so this one stays valid while the stack disappears
 * and returns.
 */
const stack = page.getByRole('button', { name: '浮窗' })
let bloc: FloatingWindowBloc

beforeEach(async () => {
  bloc = new FloatingWindowBloc(memoryStorage(), { d: () => {}, e: () => {} })
  bloc.addFloatingWindow({ route: '/news', title: 'Transfers', image: '' }, () => {})
  bloc.addFloatingWindow({ route: '/match?id=7', title: '', image: '', match }, () => {})
  // The router is shared by all tests, so its location is set back before the host mounts. For the
  // same reason the function returned below closes the layer after each test.
  router.setNewRoutePath(new RoutePageStack('/'))
  const layer = router.showLayer(() => <FloatingWindowWidget bloc={bloc} />, { level: 'floating' })
  mount(
    <div style={{ position: 'fixed', inset: 0 }}>
      <RouterHost isLoggedIn loginPage={() => null} homeLocation="/home" failure={() => 'failure'} />
    </div>,
  )
  await expect.element(stack).toBeVisible()
  return () => layer.close()
})

test('the pages unfold into a list, which leads to them and folds by "back"', async () => {
  await userEvent.click(stack)
  await expect.element(page.getByText('Leeds 2:1')).toBeVisible()
  // Forgets the draws so far. From here until the list has folded, neither the new score nor the
  // folding may draw the match again.
  drawScore.mockClear()
  bloc.updateFloatingWindowMatch({ ...match, homeScore: 2 })
  router.back()
  await expect.element(stack).toBeVisible()
  expect(drawScore).not.toHaveBeenCalled()

  await userEvent.click(stack)
  await userEvent.click(page.getByText('Transfers'))
  await expect.element(page.getByText('the news')).toBeVisible()
  await userEvent.click(stack)
  // Each click removes the top window and the next one moves up, so `first()` closes both in turn.
  // The second click empties the list, which also folds it, while the page below stays open.
  for (const _ of [1, 2]) await userEvent.click(page.getByRole('button', { name: '关闭' }).first())
  await expect.element(stack).not.toBeInTheDocument()
  await expect.element(page.getByText('the news')).toBeVisible()
  expect(bloc.isUnfoldSubject.value).toBe(false)
})

test('what floats on a page itself moves to where the folded pages do not cover it', async () => {
  await userEvent.click(stack)
  await userEvent.click(page.getByText('Transfers'))
  await expect.element(stack).toBeVisible()
  const boxOf = (locator: typeof stack) => locator.element().getBoundingClientRect()
  // The aside moves some time after the page appears, so its place is polled until it ends above
  // the stack.
  await expect
    .poll(() => boxOf(page.getByText('the news')).bottom <= boxOf(stack).top, { timeout: 3000 })
    .toBe(true)
})

test('the folded pages are hidden while the user types', async () => {
  await userEvent.click(page.getByRole('textbox'))
  await expect.element(stack).not.toBeInTheDocument()
  // Tab takes the focus out of the text field, which brings the windows back.
  await userEvent.keyboard('{Tab}')
  await expect.element(stack).toBeVisible()
})

test('the folded pages can be dragged along the edge, as far as they stay on the screen', async () => {
  const screen = page.elementLocator(document.body)
  const dragTo = (y: number) => userEvent.dragAndDrop(stack, screen, { targetPosition: { x: 200, y } })
  // Drop positions count from the top left of the body, so it has to reach down to the bottom of
  // the screen.
  document.body.style.height = '100vh'
  const { innerHeight } = window
  // The numbers fit a stack 40 pixels high, held at its middle: dropped at 400, its lower edge is
  // at 420. The other two drops go too far and stop 10 pixels from the top (10 + 40 = 50) and from
  // the bottom.
  for (const [y, offset] of [
    [400, innerHeight - 420],
    [5, innerHeight - 50],
    [innerHeight - 2, 10],
  ] as const) {
    await dragTo(y)
    expect(bloc.offsetSubject.value).toBeCloseTo(offset, 0)
  }
  // A drag must not count as the tap that unfolds the list.
  expect(bloc.isUnfoldSubject.value).toBe(false)

  // An offset like this is left when the phone has been turned.
  bloc.setFloatingWindowOffset(5000)
  // The bloc keeps the 5000 as it is, so the limit has to be applied when the stack is drawn.
  await expect.poll(() => stack.element().getBoundingClientRect().top).toBe(10)
})
