/*
 * Opens the confirmation page first with a ticket that is missing from `scannedTickets` and then
 * with one that was added. The button that allows the login may exist only in the second case, and
 * must send exactly that ticket. The page runs at its real route, with stubs for the services.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { IAccountRemoteService } from '#/account/service/account_remote_service.ts'
import { IToastService } from '#/core/contract/toast_service.ts'
import { servicesOf } from '#/framework/vq/mount.tsx'
import { Success } from '#/framework/vq/result.ts'
import { mountAt } from '#/framework/vq_router2/mount_at.tsx'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { route } from '#/framework/vq_router2/router_page.ts'
import { ScanLoginConfirm } from '#/member/routes.ts'
import { ScanLoginConfirmPage } from '#/member/view/scan_login/scan_login_confirm_page.tsx'
import { scannedTickets } from '#/member/view/scan_login/scanned_tickets.ts'

// `mountAt` and `router.navigate` reach the page by its route, so it has to be registered before
// the test runs.
PageRouter.register(route(ScanLoginConfirm, ScanLoginConfirmPage))

test('only a computer whose code was scanned can be allowed to log in', async () => {
  const scanLoginConfirm = vi.fn(async () => new Success(undefined))
  const services = servicesOf(
    [IAccountRemoteService, { scanLoginConfirm }],
    [IToastService, { show: () => () => {} }],
  )
  const allow = page.getByRole('button', { name: '允许登录' })
  scannedTickets.add('scanned')
  mountAt('/scanloginconfirm?ticket=fromalink', { services })
  await expect.element(page.getByText('扫描电脑上的二维码')).toBeVisible()
  // The line above has waited for the hint, so the button isn't missing merely because nothing has
  // been drawn yet.
  await expect.element(allow).not.toBeInTheDocument()
  void router.navigate(new ScanLoginConfirm({ ticket: 'scanned' }))
  await allow.click()
  expect(scanLoginConfirm).toHaveBeenCalledWith('scanned')
})
