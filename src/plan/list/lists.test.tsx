/*
 * Runs two list components in a real browser against a mocked plan service. One test changes the
 * filter while a request is still pending, the other hides and shows a list to make it reload.
 * Both control the order of answers through the mocks.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { IToastService } from '#/core/contract/toast_service.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { Paging } from '#/framework/vq/paging.ts'
import { type Result, Success } from '#/framework/vq/result.ts'
import { VisibleContext } from '#/framework/vq_router2/use_router.ts'
import { BoughtPlans } from '#/plan/list/bought_plans.tsx'
import { RankedAuthorsTab } from '#/plan/list/ranked_authors_tab.tsx'
import type { AuthorModel } from '#/plan/model/planner_models.ts'
import { IPlanRemoteService } from '#/plan/service/plan_remote_service.ts'
import { PlanBoughtFilter, RankFilter } from '#/plan/type/filters.ts'
import '#/ui/theme/theme.ts'

const fetchPlanRank = vi.fn<IPlanRemoteService['fetchPlanRank']>()
const fetchBoughtPlans = vi.fn<IPlanRemoteService['fetchBoughtPlans']>()
const services = servicesOf(
  [IToastService, { show: () => () => {} }],
  [IPlanRemoteService, { fetchPlanRank, fetchBoughtPlans, dispose() {} }],
)
/**
 * Authors share id 1 unless told otherwise, so in the ranking test both have the same key and only
 * their names tell them apart.
 */
const authorOf = (name: string, id = 1): AuthorModel => ({ id, name, records: [], isFocus: false })

// Also discards unused one-time answers, which would otherwise leak into the next test.
beforeEach(() => void vi.resetAllMocks())

test('a newly chosen ranking begins empty, and a late answer for the previous one is ignored', async () => {
  let answerLate: (authors: Result<AuthorModel[]>) => void = () => {}
  // The profit ranking stays pending until the test calls answerLate, while the other ranking is
  // answered at once.
  fetchPlanRank.mockImplementation((filter) =>
    filter === RankFilter.profit
      ? new Promise((resolve) => {
          answerLate = resolve
        })
      : Promise.resolve(new Success([authorOf('连红王')])),
  )
  mount(
    <div style={{ position: 'fixed', inset: 0, display: 'flex' }}>
      <RankedAuthorsTab />
    </div>,
    { services },
  )
  await userEvent.click(page.getByRole('radio', { name: '连红榜' }))
  await expect.element(page.getByText('连红王')).toBeVisible()
  // The profit view has been replaced by now, so its answer must change nothing.
  answerLate(new Success([authorOf('盈利王')]))
  // The text is the rank followed by the name, and the locator expects a single card.
  await expect.element(page.getByRole('article')).toHaveTextContent('1连红王')
})

test('a plan that was bought on another page is in the list when the user comes back', async () => {
  const pageOf = (names: string[]) =>
    new Success(new Paging(names.map((name, id) => ({ author: authorOf(name, id), plans: [] }))))
  // The first load gets one plan and the reload gets two, so '小李' can only appear if the list has
  // fetched again.
  fetchBoughtPlans.mockResolvedValueOnce(pageOf(['老王'])).mockResolvedValueOnce(pageOf(['小李', '老王']))
  // The list stays mounted throughout; only the context value changes, as when another page covers
  // it.
  const list = (isVisible: boolean) => (
    <VisibleContext value={isVisible}>
      <div style={{ position: 'fixed', inset: 0, display: 'flex' }}>
        {!isVisible && 'another page'}
        <BoughtPlans filter={PlanBoughtFilter.all} />
      </div>
    </VisibleContext>
  )
  const view = mount(list(true), { services })
  await expect.element(page.getByText('老王')).toBeVisible()
  view.show(list(false))
  // Waiting for this text ensures that the hidden state has been rendered before the list is shown
  // again.
  await expect.element(page.getByText('another page')).toBeVisible()
  view.show(list(true))
  await expect.element(page.getByText('小李')).toBeVisible()
})
