/*
 * Mounts the author's page in a browser with stubbed services and checks the text that it shows
 * for different lists of plans. `open` builds the stubs around one fixed answer for the plans and
 * returns the plan service, so that a test can count its calls. The author loads in each case, so
 * the failing one shows that plans can fail without taking the header along.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import type { User } from '#/account/model/user.ts'
import { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import { type CurrentUser, ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { type FollowUserModel, IFollowUserService } from '#/core/contract/follow_user_service.ts'
import { IToastService } from '#/core/contract/toast_service.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { Paging } from '#/framework/vq/paging.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { EventSubject, ValueSubject } from '#/framework/vq/subject.ts'
import { AuthorHomePage } from '#/plan/author_home/author_home_page.tsx'
import type { PlanOfAuthorModel } from '#/plan/model/plan_models.ts'
import type { AuthorModel } from '#/plan/model/planner_models.ts'
import { IPlanRemoteService } from '#/plan/service/plan_remote_service.ts'
import { PeriodResultType } from '#/plan/type/period_result_type.ts'
import '#/ui/theme/theme.ts'

const { win, lose, draw } = PeriodResultType
const author: AuthorModel = {
  id: 12,
  name: '老王',
  records: [],
  recentResults: [win, lose, draw],
  isFocus: false,
}
/**
 * The period number doubles as the id, so the plans of one list need different numbers.
 */
const plan = (periodNum: number, isHistory: boolean): PlanOfAuthorModel => ({
  periodId: periodNum,
  periodNum,
  matchCount: 1,
  isOnSale: !isHistory,
  isHistory,
})

function open(plans: Result<Paging<PlanOfAuthorModel>>) {
  const service = {
    fetchAuthorInfo: vi.fn(async () => new Success(author)),
    fetchHistoryPlans: vi.fn(async () => plans),
    dispose() {},
  }
  mount(
    <div style={{ height: 800 }}>
      <AuthorHomePage authorId={12} />
    </div>,
    {
      services: servicesOf(
        [IPlanRemoteService, service],
        [ICurrentUserService, { user: new ValueSubject<CurrentUser | undefined>(undefined) }],
        [IUserLoginManager, { user: new ValueSubject<User | undefined>(undefined) }],
        [IFollowUserService, { followUserController: new EventSubject<FollowUserModel>() }],
        [IToastService, { show: () => () => {} }],
      ),
    },
  )
  return service
}

// The patterns follow the order of the page: for plans 9 and 8, the heading for sales with 9期1,
// then the heading for earlier plans with 8期1.
test.each<[string, PlanOfAuthorModel[], RegExp]>([
  ['plans of both kinds', [plan(9, false), plan(8, true)], /在售单9期1.*历史单8期1.*/],
  ['nothing on sale', [plan(8, true)], /在售单暂无数据历史单8期1/],
  ['no earlier plan', [plan(9, false)], /在售单9期1.*历史单暂无数据/],
  ['nothing at all', [], /计划单.*暂无数据/],
])('an author with %s', async (_, plans, text) => {
  const { fetchAuthorInfo } = open(new Success(new Paging(plans)))
  await expect.element(page.getByRole('tabpanel')).toHaveTextContent(text)
  // The results win, lose and draw become 红, 黑 and 走 in the order of the array, between the
  // captions 近 and 远.
  await expect.element(page.getByText(/^近红黑走远$/)).toBeVisible()
  expect(fetchAuthorInfo).toHaveBeenCalledOnce()
})

test('when an author’s plans can’t be loaded, the page doesn’t say that there are none', async () => {
  open(new Failure())
  await expect.element(page.getByRole('button', { name: '加载失败' })).toBeVisible()
  await expect.element(page.getByText('老王').first()).toBeVisible()
  // `elements()` doesn't wait. The count means something only because the lines above have waited
  // for the failure and the author to appear.
  expect(page.getByText('暂无数据').elements()).toHaveLength(0)
})
