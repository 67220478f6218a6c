/*
 * Runs the list of bookmakers in a real browser, inside the router, and follows a user through two
 * tasks: choosing bookmakers, and opening a history and going back. The mocked `source` replaces
 * the network, so each step sets the next reply before the action that loads it. `open` mounts the
 * page, and handing it the same container twice carries the stored choice from one match to
 * another.
 */
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { IToastService } from '#/core/contract/toast_service.ts'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { IStorage } from '#/framework/vq/storage.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { page as declarePage } from '#/framework/vq_router2/page.ts'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { RoutePageStack } from '#/framework/vq_router2/route_page_stack.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { RouterHost } from '#/framework/vq_router2/router_host.tsx'
import { route } from '#/framework/vq_router2/router_page.ts'
import { allPlaces, type OddsLook } from '#/match_detail/odds/odds_look.ts'
import { MatchDetailOpOddsBloc, type OpOddsSource } from '#/match_detail/odds/op_odds_bloc.ts'
import type { OpOddsDetailModel, OpOddsModel } from '#/match_detail/odds/op_odds_model.ts'
import { OpOddsWidget } from '#/match_detail/odds/op_odds_widget.tsx'

const look: OddsLook = { places: allPlaces }
/**
 * The latest home price depends on the id, so bookmaker 2 goes from 2.00 to 3.00. The away prices
 * of 0 are shown as "-".
 */
const companyOf = (id: number): OpOddsModel => ({
  ...{ companyId: id, companyName: `Bookmaker ${id}`, oddsId: id * 10, isMain: false, isExchange: false },
  ...{ firstHomeOdds: 2, firstDrawOdds: 3, firstAwayOdds: 0 },
  ...{ homeOdds: 1 + id, drawOdds: 3, awayOdds: 0 },
})
/**
 * Both ends are included: 1 to 3 gives three bookmakers.
 */
const companiesOf = (from: number, to: number) =>
  Array.from({ length: to - from + 1 }, (_, index) => companyOf(from + index))

const source = {
  companies: vi.fn<OpOddsSource['companies']>(),
  history: vi.fn<(oddsId: number) => Promise<Result<readonly OpOddsDetailModel[]>>>(),
}
const toast = vi.fn()

function Match() {
  const bloc = useBloc((it) => new MatchDetailOpOddsBloc(source, it.getRequired(IStorage), 'companies'))
  return (
    <div data-testid="scroller" style={{ height: 500, overflow: 'auto' }}>
      <OpOddsWidget bloc={bloc} look={look} />
    </div>
  )
}
PageRouter.register(route(declarePage()('Match'), Match))

/**
 * Each call sets up its own storage, so a choice made in one test doesn't reach the next.
 */
const services = () => servicesOf([IStorage, memoryStorage()], [IToastService, { show: toast }])

function open(container = services()) {
  // The router is shared by the whole module, so its path is set anew before each mount.
  router.setNewRoutePath(new RoutePageStack('/match'))
  const home = { homeLocation: '/match', loginPage: () => null, failure: () => null }
  return mount(<RouterHost isLoggedIn {...home} />, { services: container })
}

/**
 * Sorts the mounted rows by index, so the result doesn't depend on their order in the document.
 * Each row's name, titles and prices run together in one string.
 */
const rows = () =>
  [...document.querySelectorAll('[data-index]')]
    .toSorted((a, b) => Number(a.getAttribute('data-index')) - Number(b.getAttribute('data-index')))
    .map(({ textContent }) => textContent)

test('Chosen bookmakers are shown on every match, and one without them says so', async () => {
  source.companies.mockResolvedValue(new Failure({ message: 'Offline' }))
  const container = services()
  const { unmount } = open(container)
  await expect.element(page.getByText('Offline')).toBeVisible()
  // The reply must be in place before the tap on the error message, which loads again.
  source.companies.mockResolvedValue(companiesOf(1, 3))
  await userEvent.click(page.getByText('Offline'))
  // Three bookmakers and the three lines for highest, lowest and average.
  await expect.poll(rows).toHaveLength(6)

  // A double click must leave the chooser as usable as a single one would.
  await userEvent.dblClick(page.getByText('公司筛选'))
  await userEvent.click(page.getByText('全不选'))
  await userEvent.click(page.getByText('确认'))
  // Confirming without a ticked bookmaker only shows the message. The chooser stays open, as the
  // next step needs it.
  expect(toast).toHaveBeenCalledWith('至少选择一家公司', expect.anything())
  await userEvent.click(page.getByRole('button', { name: 'Bookmaker 2' }))
  await userEvent.click(page.getByText('确认'))
  // With one bookmaker left, the highest, lowest and average prices all equal its own.
  await expect
    .poll(rows)
    .toEqual([
      '最高值初2.003.00-即3.003.00-',
      '最低值初2.003.00-即3.003.00-',
      '1家平均值初2.003.00-即3.003.00-',
      'Bookmaker 2初2.003.00-即3.003.00-',
    ])
  unmount()

  // The stored choice is bookmaker 2, which this match lacks, so the list is empty and the chooser
  // counts 0.
  source.companies.mockResolvedValue(companiesOf(7, 9))
  open(container)
  await expect.element(page.getByText('暂无数据')).toBeVisible()
  await userEvent.click(page.getByText('公司筛选'))
  await expect.element(page.getByRole('status')).toHaveTextContent('0')
})

test('A history lies over the list, in sight wherever that is scrolled to, and back leaves the list in place', async () => {
  source.companies.mockResolvedValue(companiesOf(1, 150))
  source.history.mockResolvedValue(new Failure({ message: 'Offline' }))
  open()
  await userEvent.click(page.getByRole('button', { name: '主胜' }))
  const scroller = page.getByTestId('scroller').element()
  await expect.poll(() => rows().length).toBeGreaterThan(6)
  // Only the rows near the visible part are mounted, out of 153.
  expect(rows().length).toBeLessThan(40)
  scroller.scrollTop = scroller.scrollHeight
  await userEvent.click(page.getByText('Bookmaker 150'))
  // Read after the click, because the click itself may scroll the row into view.
  const { scrollTop } = scroller
  // Bookmaker 150 has the odds id 1500, and one tap must send one request.
  expect(source.history).toHaveBeenCalledExactlyOnceWith(1500)

  const change = { home: 2, middle: 3, away: 4, returnRate: 0.93, kellyHome: 1, kellyDraw: 0.9, kellyAway: 0 }
  // Months count from 0, so 4 is May and the row shows 05-01.
  source.history.mockResolvedValue(new Success([{ ...change, time: new Date(2026, 4, 1, 20, 30) }]))
  await userEvent.click(page.getByText('Offline'))
  const panel = page.getByRole('region', { name: 'Bookmaker 150数据变化' })
  await expect.element(panel.getByText('05-01')).toBeInViewport()
  // The three prices come first, then the return rate, the three Kelly figures with "-" for 0, the
  // day and the time.
  expect(panel.getByRole('row').last().element().textContent).toBe('2.003.004.000.931.000.90-05-0120:30')

  // A swipe beyond the end of the history moves the list too. Going back must restore the list's place.
  scroller.scrollTop = 0
  // Back must close the history and stay on the match page.
  router.back()
  await expect.element(panel).not.toBeInTheDocument()
  await expect.element(page.getByText('Bookmaker 150')).toBeInViewport()
  // The position is only close to the old one, since rows are measured when they are mounted.
  expect(scroller.scrollTop).toBeCloseTo(scrollTop, -1)
})
