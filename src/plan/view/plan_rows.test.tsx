/*
 * Mounts the plan rows in a real browser page and checks the text of one row, then what the taps
 * on a whole card open. Navigation is replaced by a spy, so taps are recorded and no page changes.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { ITimeService } from '#/core/contract/time_service.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import type { PlanModel, SimpleMatchModel } from '#/plan/model/plan_models.ts'
import { PlanMatchStatus } from '#/plan/type/plan_match_status.ts'
import { AuthorPlanWidget } from '#/plan/view/author_plan_widget.tsx'
import { PlanItemWidget } from '#/plan/view/plan_item_widget.tsx'
import '#/ui/theme/theme.ts'

const navigate = vi.spyOn(router, 'navigate')
// The reset also drops the resolved value, so it is set again each time. `void` matters: Vitest
// runs a function returned from `beforeEach` as cleanup, and the spy is a function.
beforeEach(() => void navigate.mockReset().mockResolvedValue(undefined))

const services = servicesOf([ITimeService, { now: () => new Date() }])
const match: SimpleMatchModel = {
  sportsType: SportsType.football,
  matchState: 1,
  scheduleId: 9,
  homeName: '狼队',
  homeScore: 2,
  awayName: '伯恩利',
  awayScore: 1,
}
/**
 * `values` comes last, so a case can override any default, even with undefined as in `match:
 * undefined`.
 */
const plan = (periodId: number, values: Partial<PlanModel> = {}): PlanModel => ({
  periodId,
  periodNum: 12,
  matchCount: 3,
  matchStatus: PlanMatchStatus.haveMatch,
  match,
  isOnSale: true,
  ...values,
})

// A score needs a state that is known and both numbers; otherwise a dash stands between the teams.
test.each<[string, Partial<PlanModel>, string]>([
  ['in play', {}, '狼队 2:1 伯恩利'],
  ['before the start', { match: { ...match, matchState: 0 } }, '狼队 VS 伯恩利'],
  ['in an unknown state', { match: { ...match, matchState: 77 } }, '狼队 – 伯恩利'],
  ['without a score', { match: { ...match, awayScore: undefined } }, '狼队 – 伯恩利'],
  [
    'of basketball at half time',
    { match: { ...match, sportsType: SportsType.basketball, matchState: 50 } },
    '狼队 2:1 伯恩利',
  ],
  ['that isn’t known yet', { match: undefined }, '即将更新 敬请留意'],
  ['to come', { matchStatus: PlanMatchStatus.notHaveMatch }, '即将更新 敬请留意'],
])('a plan on a match %s', async (_, values, line) => {
  mount(<PlanItemWidget plan={plan(1, values)} />, { services })
  // The parts follow each other without spaces: issue 12, then 3 matches, then the line of the
  // case.
  await expect.element(page.getByRole('button')).toHaveTextContent(`12期3${line}`)
})

test('a card has three plans at most, and a tap opens the plan or the author under it', async () => {
  const author = { id: 5, name: '老王', records: [], isFocus: false }
  mount(<AuthorPlanWidget model={{ author, plans: [1, 2, 3, 4].map((id) => plan(id)) }} />, { services })
  const rows = page.getByRole('button', { name: '12期' })
  // This waits until the rows are drawn. The count after it reads the page once and doesn't retry.
  await expect.element(rows.first()).toBeVisible()
  expect(rows.elements()).toHaveLength(3)
  await userEvent.click(rows.nth(1))
  await userEvent.click(page.getByText('老王'))
  // The corner of the card lies outside the rows and the author, so the tap reaches the link
  // beneath them, which opens the first plan.
  await userEvent.click(page.getByRole('article'), { position: { x: 3, y: 3 } })
  expect(navigate.mock.calls.map(([opened]) => ({ ...(opened as object) }))).toEqual([
    { planId: 2 },
    { authorId: 5 },
    { planId: 1 },
  ])
})
