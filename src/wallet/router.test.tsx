import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import type { User } from '#/account/model/user.ts'
import { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { Paging } from '#/framework/vq/paging.ts'
import { Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { LoadingBoundary } from '#/framework/vq_router2/lazy_screen.tsx'
import { getPath } from '#/framework/vq_router2/router_page.ts'
import { walletRouter } from '#/wallet/router.tsx'
import { MoneyExchangeRecord } from '#/wallet/routes.ts'
import { IWalletService } from '#/wallet/service/wallet_service.ts'

test('an open page shows nothing of the former user once another has logged in', async () => {
  const user = new ValueSubject<User | undefined>({ userId: 1 } as User)
  const fetchMoneyExchangeRecord: IWalletService['fetchMoneyExchangeRecord'] = async () =>
    new Success(new Paging([{ oprTime: new Date(0), qiuBi: 100, state: `of ${user.value?.userId}` }]))
  const services = servicesOf([IUserLoginManager, { user }], [IWalletService, { fetchMoneyExchangeRecord }])
  const screen = walletRouter[getPath(MoneyExchangeRecord)]!.builder(new MoneyExchangeRecord() as never)
  mount(
    <div style={{ height: 500 }}>
      <LoadingBoundary>{screen}</LoadingBoundary>
    </div>,
    { services },
  )
  await expect.element(page.getByText('of 1')).toBeVisible()
  user.next({ userId: 2 } as User)
  await expect.element(page.getByText('of 2')).toBeVisible()
  expect(page.getByText('of 1').elements()).toHaveLength(0)
})
