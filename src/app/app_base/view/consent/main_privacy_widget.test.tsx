/*
 * Plays the phone's part for the question about privacy: the tests call the callbacks of the web
 * view, press "back" and move the clock by hand. `beforeEach` installs the fakes, and mounting the
 * widget fills `policy` and `pressBack`, so neither can be used before `mount`. All web views
 * share one `load`, which the tests clear before they count.
 */
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { MainPrivacyWidget } from '#/app/app_base/view/consent/main_privacy_widget.tsx'
import { mount } from '#/framework/vq/mount.tsx'
import { lifeCycle } from '#/platform/life_cycle.ts'
import { replaceSide } from '#/platform/port.ts'
import { systemToast } from '#/platform/system_toast.ts'
import { type WebViewOptions, webViews } from '#/platform/web_view.ts'
import { installThemes } from '#/ui/theme/theme.ts'

const load = vi.fn()
const onAgree = vi.fn()
let policy: WebViewOptions
let pressBack: () => void
const agree = page.getByRole('button', { name: '已阅读并同意' })

beforeEach(() => {
  vi.clearAllMocks()
  // Only timeouts are faked, because the retry and the long wait are what the tests control.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  installThemes()
  const open = (options: WebViewOptions) => {
    // The view for links is opened with scripts off. Skipping it keeps `policy` on the view of the
    // policy itself.
    if (options.isScriptEnabled !== false) policy = options
    return { load, dispose() {} }
  }
  replaceSide(webViews, { open } as never)
  const onBack = (hear: () => void) => {
    // Keeps the listener that registered last, and the returned function removes nothing.
    pressBack = hear
    return () => {}
  }
  replaceSide(lifeCycle, { onBack, exit: vi.fn() } as never)
})
afterEach(() => vi.useRealTimers())

test('nobody can agree to a policy that has not loaded; it is tried again every second', async () => {
  const { unmount } = mount(<MainPrivacyWidget onAgree={onAgree} />)
  await expect.element(agree).toBeDisabled()
  load.mockClear()

  // Web views also report the end of a load that has failed.
  policy.onError!('offline')
  // One failed load, reported as two errors and an end. It must lead to a single retry and leave
  // the button disabled.
  policy.onError!('offline')
  policy.onPageFinished!()
  await expect.element(agree).toBeDisabled()
  vi.advanceTimersByTime(1000)
  expect(load).toHaveBeenCalledOnce()

  // An end with no error since the retry counts as loaded.
  policy.onPageFinished!()
  await expect.element(agree).toBeEnabled()
  // Two quick clicks may report only one agreement.
  await agree.dblClick()
  expect(onAgree).toHaveBeenCalledOnce()

  // The count stays at the one retry from above: an error just before the widget goes away must
  // not load again afterwards.
  policy.onError!('late')
  unmount()
  vi.advanceTimersByTime(5000)
  expect(load).toHaveBeenCalledOnce()
})

test('a user who waits in vain for the policy is told so, and can ask for it again', async () => {
  mount(<MainPrivacyWidget onAgree={onAgree} />)
  const retry = page.getByRole('button', { name: '重试' })
  await expect.element(agree).toBeDisabled()
  // The offer to retry comes after 8000 ms: at 7999 it is still absent, and one more brings it.
  vi.advanceTimersByTime(7999)
  await expect.element(retry).not.toBeInTheDocument()
  vi.advanceTimersByTime(1)
  load.mockClear()
  await retry.click()
  await expect.element(retry).not.toBeInTheDocument()
  expect(load).toHaveBeenCalled()
  policy.onPageFinished!()
  await expect.element(agree).toBeEnabled()
})

test('a link of the policy opens above the question, and "back" leaves the link only', async () => {
  mount(<MainPrivacyWidget onAgree={onAgree} />)
  await expect.element(agree).toBeVisible()
  // Until the policy has loaded, a navigation is taken for a redirect and may go on in the same
  // view. After that it is taken for a tapped link: the answer is false, and the other view loads
  // the address.
  expect(policy.onNavigationRequest!('https://redirect.example/')).toBe(true)
  policy.onPageFinished!()

  load.mockClear()
  expect(policy.onNavigationRequest!('https://link.example/')).toBe(false)
  await expect.poll(() => load.mock.lastCall).toEqual(['https://link.example/'])
  await expect.element(page.getByRole('button', { name: '返回' })).toBeVisible()
  pressBack()
  await expect.element(page.getByRole('button', { name: '返回' })).not.toBeInTheDocument()
  // With no link open, "back" changes nothing, and the question stays.
  pressBack()
  await expect.element(agree).toBeEnabled()
})

test('a user who declines on a phone that lets no app end itself is told to leave', async () => {
  const show = vi.fn(async () => {})
  replaceSide(systemToast, { show })
  // Takes the fake away again, since `beforeEach` doesn't replace this side.
  onTestFinished(() => replaceSide(systemToast, undefined))
  // The rejection stands for a phone on which an app can't end itself; the widget must answer it
  // with the toast.
  const exit = () => Promise.reject(new Error('not implemented'))
  replaceSide(lifeCycle, { onBack: () => () => {}, exit } as never)
  mount(<MainPrivacyWidget onAgree={onAgree} />)
  await page.getByRole('button', { name: '暂不使用' }).click()
  await expect.poll(() => show.mock.lastCall).toEqual(['如不同意，请直接退出应用'])
  expect(onAgree).not.toHaveBeenCalled()
})
