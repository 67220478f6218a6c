/*
 * Runs the score list in a real browser page behind the router, with a test server and services
 * that each test gets anew. The tests cover which rows are drawn again, what the star and a long
 * press do, and when rows may move or change their height. Tests change the server, the odds or
 * the order of the matches and then look at the page, so most checks wait for the result.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { mount } from '#/framework/vq/mount.tsx'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { wait } from '#/framework/vq/wait.ts'
import { page as declarePage } from '#/framework/vq_router2/page.ts'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { RouterHost } from '#/framework/vq_router2/router_host.tsx'
import { route } from '#/framework/vq_router2/router_page.ts'
import { FootballMatchStatus } from '#/match/type/football_match_status.ts'
import { ScoreList } from '#/match_score/list/score_list.tsx'
import { createTestSportList, scheduleOf } from '#/match_score/test_sport_list.tsx'
import { OddsType } from '#/pages/type/odds_type.ts'
import { middleOf } from '#/ui/view_kit/test_finger.ts'

const Scores = declarePage()('Scores')

/**
 * Called with the match's id each time a row is drawn.
 */
const drawn = vi.fn()
let world: ReturnType<typeof createTestSportList>
let showOrder: (ids: readonly number[]) => void

const row = (id: number) => page.getByText(`主队${id}`)
const star = (id: number) => row(id).getByRole('button')
const heightOf = (id: number) => (row(id).element() as HTMLElement).offsetHeight
const pinned = () => world.services.stick.stickedScheduleIdsController.value

/** The list has three matches of one league and one of another. */
beforeEach(async () => {
  world = createTestSportList()
  const running = { status: FootballMatchStatus.firstHalf, homeScore: 0, awayScore: 0 }
  const schedules = [1, 2, 3, 4].map((id) => scheduleOf(id, running, { id: id < 4 ? 36 : 8 }))
  world.server.list = async () => schedules
  const { Row } = world.sport
  const sport: typeof world.sport = {
    ...world.sport,
    // Calls the original row as a function, not as an element, so its hooks run as part of this
    // component and each drawing is counted.
    Row(props) {
      drawn(props.schedule.match.id)
      return Row(props)
    },
  }

  // A subject, so that a test can change the order without mounting again. The ids start at 1 and
  // the array at 0, hence the subtraction.
  const order = new ValueSubject<typeof schedules>(schedules)
  showOrder = (ids) => order.next(ids.map((id) => schedules[id - 1]!))
  PageRouter.register(
    route(Scores, () => (
      <div style={{ height: 600, overflowY: 'auto' }}>
        <p>elsewhere</p>
        <ScoreList sport={sport} items={useSubject(order)} />
      </div>
    )),
  )
  // The router is shared by the tests of this file. Only the first one navigates, or the pages
  // would pile up.
  if (router.stack.length === 0) void router.navigate(new Scores())
  mount(<RouterHost isLoggedIn loginPage={() => null} homeLocation="/scores" failure={() => null} />, {
    services: world.container,
  })
  await expect.element(row(4)).toBeVisible()
  // Vitest runs the returned function after each test.
  return () => world.dispose()
})

/**
 * Sends the event that browsers fire for a long press. It has to bubble, because it starts at the
 * name inside the row.
 */
async function longPress(id: number) {
  const element = row(id).element()
  const { x, y } = middleOf(element)
  element.dispatchEvent(new MouseEvent('contextmenu', { bubbles: true, clientX: x, clientY: y }))
}

test('a goal draws the row of its match alone', async () => {
  // The match is read from the loaded list below, so the list has to be there first. The calls are
  // cleared after that, so that the first drawing does not count.
  await expect.poll(() => world.services.live.scheduleListController.value).toBeDefined()
  drawn.mockClear()
  const { match } = world.services.live.scheduleOf(2)!
  world.server.changes = async () => [{ ...match, homeScore: 1 }]
  await expect.element(row(2), { timeout: 5000 }).toHaveTextContent('1:0')
  // A set, because the row may be drawn more than once. What matters is that no other id appears.
  expect(new Set(drawn.mock.calls.flat())).toEqual(new Set([2]))
})

test('the star follows a match, and takes that back', async () => {
  await userEvent.click(star(3))
  await expect.element(star(3)).toHaveTextContent('★')
  await userEvent.click(star(3))
  await expect.element(star(3)).toHaveTextContent('☆')
})

test('a long press offers to pin the match and to follow its league', async () => {
  await longPress(2)
  await userEvent.click(page.getByRole('button', { name: '置顶' }))
  expect(pinned()).toEqual([2])
  await longPress(2)
  await expect.element(page.getByRole('button', { name: '取消置顶' })).toBeVisible()

  await userEvent.click(page.getByRole('button', { name: '关注赛事' }).last())
  // Match 4 is in another league and stays out.
  await expect.poll(() => world.services.follow.wantedScheduleIdsController.value).toEqual([1, 2, 3])
})

test('rows stay where they are while a finger taps them, but not when it chooses something else', async () => {
  // Sorts by the place on screen, because the order of the elements in the document need not be
  // the visible one.
  const idsInOrder = () =>
    [1, 2, 3, 4].toSorted((one, other) => middleOf(row(one).element()).y - middleOf(row(other).element()).y)
  const height = heightOf(3)
  await userEvent.click(star(3))
  showOrder([3, 1, 2, 4])
  // Long enough for a wrong move to show, but still within the time for which the rows are held.
  // The star has changed by then, while order and height have not.
  await wait(200)
  await expect.element(star(3)).toHaveTextContent('★')
  expect([idsInOrder(), heightOf(3)]).toEqual([[1, 2, 3, 4], height])
  await expect.poll(idsInOrder).toEqual([3, 1, 2, 4])
  expect(heightOf(3)).toBeGreaterThan(height)

  await userEvent.click(star(3))
  // A tap outside the rows ends the hold, so the new order has to appear within 800 ms.
  await userEvent.click(page.getByText('elsewhere'))
  showOrder([4, 3, 2, 1])
  await expect.poll(idsInOrder, { timeout: 800 }).toEqual([4, 3, 2, 1])
})

test('late odds change the height of no row on screen before the list changes', async () => {
  const heights = () => [1, 2, 3, 4].map(heightOf)
  const { odds } = world.services
  const oddsOf = (scheduleId: number) => ({
    scheduleId,
    companyId: 3,
    oddsList: [{ oddsType: OddsType.asian, firstOdds: 0.9 }],
  })
  const show = async (...ids: number[]) => {
    // Replaces all odds, so matches that are not named have none.
    odds.scheduleOdds.next(new Map(ids.map((id) => [id, oddsOf(id)])))
    await wait(100)
  }
  // Without any odds yet, each row keeps room for them and is 80 pixels high. A row without that
  // line has 56.
  odds.scheduleOdds.next(undefined)
  await expect.poll(heights).toEqual([80, 80, 80, 80])
  await show(1)
  expect(heights()).toEqual([80, 80, 80, 80])
  // The new order lets each row decide again. Only match 1 has odds, so the others shrink. The
  // heights are listed by id, not by place.
  showOrder([2, 1, 3, 4])
  await expect.poll(heights).toEqual([80, 56, 56, 56])
  // Match 2 gets its odds after that decision and stays at 56 until the list changes again.
  await show(1, 2)
  expect(heights()).toEqual([80, 56, 56, 56])
})
