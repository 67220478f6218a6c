import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import type { OpenControlModel } from '#/core/contract/open_control_model.ts'
import { CouponProject } from '#/core/type/coupon_project.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { MyCouponPage } from '#/wallet/coupon/my_coupon_page.tsx'
import { IWalletService } from '#/wallet/service/wallet_service.ts'

const { forum, vip, prospect } = CouponProject

test('coupons have tabs for open features, as soon as the switches have come', async () => {
  const openControl = new ValueSubject({} as OpenControlModel)
  const getCoupons = vi.fn<IWalletService['getCoupons']>(async () => new Success([]))
  const titles = new Map([
    [vip, '会员'],
    [forum, '球吧'],
    [prospect, '前瞻'],
  ])
  const services = servicesOf(
    [IAppConfigService, { openControl, isConfigured: true }],
    [IWalletService, { getCoupons, getCouponProjects: async () => new Success(titles) }],
  )
  mount(
    <div style={{ height: 600 }}>
      <MyCouponPage />
    </div>,
    { services },
  )
  await expect.element(page.getByText('暂无数据')).toBeVisible()
  expect(getCoupons).not.toHaveBeenCalled()

  openControl.next({ isOpenForumChannel: true, isOpenVip: true } as OpenControlModel)
  const tabs = () => page.getByRole('tab').elements()
  await expect.poll(() => tabs().map((tab) => tab.textContent)).toEqual(['全部', '会员', '球吧'])
  await vi.waitFor(() => expect(getCoupons.mock.lastCall?.[0]).toEqual([vip, forum]))
  await page.getByRole('tab', { name: '球吧' }).click()
  await vi.waitFor(() => expect(getCoupons.mock.lastCall?.[0]).toEqual([forum]))
})
