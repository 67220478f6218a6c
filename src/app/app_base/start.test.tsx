/*
 * Starts the whole app once, with the proxy and HTTP sides of the platform replaced, and then
 * checks the first requests, the home tabs and the way out of an error. All tests share this one
 * running app, so each finds the language and theme that the one before it left.
 */
import { beforeAll, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { start } from '#/app/app_base/start.tsx'
import { IAppearanceService } from '#/core/contract/appearance_service.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { Ioc } from '#/framework/vq/object_container.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { http } from '#/platform/http.ts'
import { httpProxy } from '#/platform/http_proxy.ts'
import { replaceSide } from '#/platform/port.ts'

/**
 * The fakes write here in the order in which they are called.
 */
const network: string[] = []

/** Starts the app for a user who agreed to the privacy policy long ago. The servers never answer. */
beforeAll(async () => {
  // Both sides are replaced before `start`, which sets off the first requests itself.
  replaceSide(httpProxy, {
    getSystemProxy: async () => ({}),
    setOverride: async () => void network.push('proxy'),
  })
  replaceSide(http, {
    send() {
      network.push('request')
      return new Promise(() => {})
    },
  })
  // Written as the storage keeps it, with its prefix and the type before the value. Without this
  // entry `start` would show the question about privacy and wait for an answer that never comes.
  localStorage.setItem('kairon.AppBase.isAgreePrivacy', 'bool:true')
  history.replaceState(null, '', '/')
  await start(document.body.appendChild(document.createElement('div')))
})

test('the proxy is set before the first request', async () => {
  await expect.poll(() => network).toContain('request')
  // `indexOf` gives -1 if the proxy was never set, so 0 proves both that it was set and that it
  // came first.
  expect(network.indexOf('proxy')).toBe(0)
})

test('the home page stands before any server has answered, and follows the choice of language and theme at once', async () => {
  // `includeHidden`, because the welcome page still covers the home page.
  const cat = page.getByRole('tab', { name: /猫|貓/, includeHidden: true })
  await expect.element(cat).toHaveTextContent('凯朗猫')

  const appearance = Ioc.getRequired(IAppearanceService)
  appearance.setLanguageMode(LanguageType.cantonese)
  await expect.element(cat).toHaveTextContent('凱朗貓')

  const bar = cat.element().parentElement
  appearance.setThemeMode('dark')
  await expect.element(bar).toHaveStyle({ backgroundColor: 'rgb(18, 18, 18)' })
  appearance.setThemeMode('light')
  await expect.element(bar).toHaveStyle({ backgroundColor: 'rgb(255, 255, 255)' })
})

test('an error above all pages leaves a way to go on', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const scores = page.getByRole('tab', { name: '比分', includeHidden: true })
  await expect.element(scores).toBeInTheDocument()
  // Kept so that the test can put the working screen back.
  const screen = router.screen.value!
  // A screen with an undefined entry can't be drawn, and fails outside the boundaries of the
  // single pages.
  router.screen.next([undefined] as never)
  const retry = page.getByRole('button', { name: /重[试試]/ })
  await expect.element(retry).toBeVisible()
  await expect.element(scores).not.toBeInTheDocument()

  // The good screen must return before the click, or the retry would fail on the same broken
  // value.
  router.screen.next(screen)
  await retry.click()
  await expect.element(scores).toBeInTheDocument()
})
