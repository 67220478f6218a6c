import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { IToastService } from '#/core/contract/toast_service.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { RouterHost } from '#/framework/vq_router2/router_host.tsx'
import { showPlanRuleDialog } from '#/plan/home/plan_rule_dialog.tsx'
import type { PlanRuleModel } from '#/plan/model/plan_models.ts'
import { IPlanRemoteService } from '#/plan/service/plan_remote_service.ts'
import '#/ui/theme/theme.ts'

test('a tap loads the rules again after a failure, and the user swipes from one rule to the next', async () => {
  const fetchPlanRules = vi.fn<() => Promise<Result<PlanRuleModel[]>>>()
  fetchPlanRules.mockResolvedValueOnce(new Failure())
  fetchPlanRules.mockResolvedValue(
    new Success([
      { title: '一期#三场#', content: '第#一页' },
      { title: '价格', content: '第二页' },
    ]),
  )
  mount(<RouterHost isLoggedIn loginPage={() => null} homeLocation="/" failure={() => null} />, {
    services: servicesOf(
      [IPlanRemoteService, { fetchPlanRules, dispose() {} }],
      [IToastService, { show: () => () => {} }],
    ),
  })
  void showPlanRuleDialog()
  await userEvent.click(page.getByRole('button', { name: '加载失败' }))

  const first = page.getByRole('heading', { name: '一期三场' })
  const last = page.getByRole('heading', { name: '价格' })
  await expect.element(first).toBeVisible()
  await expect.element(page.getByText('第#一页')).toBeVisible()
  await expect.element(last).not.toBeInViewport()
  const track = first.element().closest('section')!.parentElement!.parentElement!
  track.scrollLeft = track.scrollWidth
  await expect.element(last).toBeInViewport()
  await expect.element(first).not.toBeInViewport()
  expect(track.children).toHaveLength(2)
})
