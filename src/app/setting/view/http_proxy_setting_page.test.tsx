/*
 * Runs the proxy page in a browser with the real manager and router, but with memory storage and a
 * fake toast. The single test saves a proxy, opens the page again to find it, and clears it by
 * saving an empty field. After both saves it compares the page's effect on the manager.
 */
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { settingRouter } from '#/app/setting/router.tsx'
import { HttpProxyManager, IHttpProxyManager } from '#/app/setting/service/http_proxy_manager.ts'
import { IToastService } from '#/core/contract/toast_service.ts'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { servicesOf } from '#/framework/vq/mount.tsx'
import { mountAt } from '#/framework/vq_router2/mount_at.tsx'
import { page as declarePage } from '#/framework/vq_router2/page.ts'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { route } from '#/framework/vq_router2/router_page.ts'

/**
 * A page to start from, so that the settings have something to close back to.
 */
const Feedback = declarePage()('Feedback')

test('A tester types a proxy, finds it again and clears it together with plain HTTP', async () => {
  const manager = new HttpProxyManager(memoryStorage(), { d: vi.fn(), e: vi.fn() })
  const toast = vi.fn()
  const services = servicesOf([IHttpProxyManager, manager], [IToastService, { show: toast }])
  PageRouter.register({ ...settingRouter, ...route(Feedback, () => 'feedback') })
  mountAt('/feedback', {
    services,
  })
  const input = page.getByRole('textbox')
  const open = () => void router.navigatePath('/httpproxysetting')

  open()
  await userEvent.fill(input, '192.168.10.60:8888')
  await userEvent.click(page.getByText('强制使用 HTTP 请求'))
  await userEvent.click(page.getByRole('button', { name: '设置' }))
  // The page closes after saving. Waiting for that also means that the next `open` builds it
  // afresh.
  await expect.element(input).not.toBeInTheDocument()
  expect([manager.httpProxy.value, manager.isForceHttp.value]).toEqual(['192.168.10.60:8888', true])
  expect(toast.mock.lastCall?.[0]).toBe('代理')

  open()
  // The new page has no memory of the typing. It takes the text from the manager.
  await expect.element(input).toHaveValue('192.168.10.60:8888')
  await userEvent.clear(input)
  // The field is empty now, so the same button clears the proxy, and plain HTTP is switched off
  // although its switch wasn't touched.
  await userEvent.click(page.getByRole('button', { name: '设置' }))
  await expect.element(input).not.toBeInTheDocument()
  expect([manager.httpProxy.value, manager.isForceHttp.value]).toEqual([undefined, false])
})
