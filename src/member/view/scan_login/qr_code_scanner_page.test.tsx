/*
 * Checks the scanner page with a replaced camera and a refused permission. The test feeds in codes
 * by hand and awaits the result of `router.navigate`, which is the code that the page returns.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { mountAt } from '#/framework/vq_router2/mount_at.tsx'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { route } from '#/framework/vq_router2/router_page.ts'
import { QrCodeScanner } from '#/member/routes.ts'
import { QrCodeScannerPage } from '#/member/view/scan_login/qr_code_scanner_page.tsx'
import { codeScanner } from '#/platform/code_scanner.ts'
import { permissions } from '#/platform/permissions.ts'
import { disturb, replaceSide } from '#/platform/port.ts'

PageRouter.register(route(QrCodeScanner, ({ prefix }) => <QrCodeScannerPage prefix={prefix} />))

test('the page returns the first code that fits, and says so if it may not use the camera', async () => {
  // Holds the page's callback once `scan` has been called, so the test can play the camera.
  let hear: (texts: string[]) => void = () => {}
  const stop = vi.fn()
  replaceSide(codeScanner, {
    scan(_, onCodes) {
      hear = onCodes
      return stop
    },
  })
  disturb(permissions, 'request', { answer: false })
  mountAt('/')
  const answer = router.navigate(new QrCodeScanner({ prefix: 'kairon' }))
  await expect.element(page.getByRole('alert')).toHaveTextContent('允许使用相机')
  // Neither text fits: the second contains the prefix, but not at its start. Scanning must go on.
  hear(['https://example.com', 'T1#kairon'])
  expect(stop).not.toHaveBeenCalled()
  // The first text is skipped and two others fit; the earlier one is returned, and the scan is
  // stopped exactly once.
  hear(['https://example.com', 'kairon#T1', 'kairon#T2'])
  expect(await answer).toBe('kairon#T1')
  await vi.waitFor(() => expect(stop).toHaveBeenCalledOnce())
})
