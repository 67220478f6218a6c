/*
 * Runs the sharing flow in a browser, with fakes for the apps, the phone's share sheet, the toasts
 * and the web, while the router, the panel and the scaling of pictures are real. The fakes and one
 * Share instance are common to all tests, so calls are cleared and ports replaced before each one.
 * Where the panel opens, a test starts the share without awaiting it, clicks a button and only
 * then awaits the promise, which stays pending until the panel closes.
 */
import { Capacitor } from '@capacitor/core'
import { beforeAll, beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { Share } from '#/account/share/share.tsx'
import type { IAppService } from '#/core/contract/app_service.ts'
import { mount } from '#/framework/vq/mount.tsx'
import { RoutePageStack } from '#/framework/vq_router2/route_page_stack.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { RouterHost } from '#/framework/vq_router2/router_host.tsx'
import { http } from '#/platform/http.ts'
import { disturb, replaceSide } from '#/platform/port.ts'
import { sharing } from '#/platform/sharing.ts'
import { qq, WeChatScene, weChat } from '#/platform/social_apps.ts'
import { viewPicture } from '#/platform/view_picture.ts'
import { installThemes } from '#/ui/theme/theme.ts'

const show = vi.fn()
const isInstalled = vi.fn(async () => true)
/**
 * Stands in for both WeChat and QQ, so a recorded call doesn't tell which of them was meant. Only
 * the scene argument, which WeChat calls have, does.
 */
const app = { isInstalled, shareLink: vi.fn(), shareText: vi.fn(), shareImage: vi.fn() }
const system = { shareText: vi.fn(), shareImage: vi.fn() }
/**
 * Share asks for this through a function at every call, so a test can switch it after the instance
 * was built.
 */
let isGooglePlay = false
const share = new Share(
  { isGooglePlayChannel: () => isGooglePlay } as IAppService,
  { show },
  { d() {}, e() {} },
)

beforeAll(() => installThemes())
beforeEach(() => {
  // Forgets the recorded calls but keeps the implementations, so isInstalled still answers true.
  vi.clearAllMocks()
  isGooglePlay = false
  replaceSide(weChat, app as never)
  replaceSide(qq, app as never)
  replaceSide(sharing, system)
  router.setNewRoutePath(new RoutePageStack('/'))
  mount(
    <div style={{ position: 'fixed', inset: 0 }}>
      <RouterHost isLoggedIn={false} loginPage={() => null} homeLocation="/" failure={() => null} />
    </div>,
  )
})

/** Chooses in the newest panel, since an earlier one may still be sliding out. */
const choose = (name: string) => page.getByRole('button', { name }).last().click()
/**
 * The token holds an encoded plus sign and has another parameter behind it. The whole value must
 * go, while the question mark has to stay for a=1.
 */
const address = 'https://api.kairon.example/news/1.html?app_token=my%2Btoken&a=1'
const shared = 'https://api.kairon.example/news/1.html?a=1'

// Without a description, a space separates title and address. With one, both gaps become two bars,
// and the token must vanish from the description as well.
test.each([
  [undefined, `Title ${shared}`],
  [`more at ${address}`, `Title || more at ${shared} || ${shared}`],
])(
  'a store that wants the phone’s own share sheet gets one text (description %j)',
  async (description, text) => {
    isGooglePlay = true
    await share.shareLink(address, 'Title', { description })
    expect(system.shareText.mock.calls).toEqual([[text]])
  },
)

test('a link reaches the chosen app with a small picture, and without the user’s token', async () => {
  const canvas = new OffscreenCanvas(1200, 800)
  const noise = new ImageData(1200, 800)
  // Noise hardly compresses, which makes the size check below a hard one. The shift leaves the top
  // 8 of 32 bits, a value from 0 to 255.
  for (let i = 0; i < noise.data.length; i++) noise.data[i] = (i * 2654435761) >>> 24
  canvas.getContext('2d')!.putImageData(noise, 0, 0)
  const cover = new Uint8Array(await (await canvas.convertToBlob()).arrayBuffer())
  const send = vi.fn(async () => ({ statusCode: 200, reasonPhrase: '', headers: {}, body: cover }))
  replaceSide(http, { send })

  const done = share.shareLink(address, 'Title', { coverUrl: 'https://pic.example/1.png' })
  await choose('朋友圈')
  await done
  const [link, scene] = app.shareLink.mock.lastCall!
  expect(link).toMatchObject({ url: shared, title: 'Title' })
  expect(scene).toBe(WeChatScene.moments)
  const thumbnail = await createImageBitmap(new Blob([link.thumbnail]))
  // The longer side shrinks from 1200 to 150, an eighth, so 800 becomes 100.
  expect([thumbnail.width, thumbnail.height]).toEqual([150, 100])
  expect(link.thumbnail.length).toBeLessThan(32 * 1024)
  expect(show).not.toHaveBeenCalled()
})

test('a cover that doesn’t load keeps nobody from sharing', async () => {
  replaceSide(http, { send: () => Promise.reject(new Error('offline')) })
  const done = share.shareLink(address, 'Title', { coverUrl: 'https://pic.example/1.png' })
  await choose('微信好友')
  await done
  // The failed download leaves the thumbnail undefined. This matcher treats undefined members as
  // absent, so neither the thumbnail nor the description is listed.
  expect(app.shareLink).toHaveBeenCalledExactlyOnceWith({ url: shared, title: 'Title' }, WeChatScene.chat)
})

// Both WeChat targets name the app in the message, not the target that was chosen.
test.each([
  ['微信好友', '微信未安装'],
  ['朋友圈', '微信未安装'],
  ['QQ', 'QQ未安装'],
])('%s without its app', async (target, message) => {
  isInstalled.mockResolvedValueOnce(false)
  const done = share.shareText('A')
  await choose(target)
  await done
  expect(show.mock.calls).toEqual([[message]])
  expect(app.shareText).not.toHaveBeenCalled()
})

test.each([
  { reached: ['WeChat'], targets: ['微信好友', '朋友圈'] },
  { reached: ['QQ'], targets: ['QQ'] },
  { reached: [], targets: [] },
])('a phone whose shell reaches $reached offers $targets', async ({ reached, targets }) => {
  vi.spyOn(Capacitor, 'isNativePlatform').mockReturnValue(true)
  vi.spyOn(Capacitor, 'isPluginAvailable').mockImplementation((name) => reached.includes(name))
  // Clearing mocks before each test doesn't undo spies, so without this the later tests would see
  // the same pretended phone.
  onTestFinished(() => void vi.restoreAllMocks())
  const done = share.shareText('A')
  if (targets.length > 0) {
    await expect.element(page.getByRole('dialog')).toBeVisible()
    const buttons = page.getByRole('dialog').getByRole('button').elements()
    // The close button has only an icon and a label, so its text is empty and the filter drops it.
    expect(buttons.map((button) => button.textContent).filter(Boolean)).toEqual(targets)
    await choose('关闭')
  }
  await done
  // Without a reachable app the text goes straight to the share sheet. Otherwise the panel was
  // closed without a choice, and nothing is shared.
  expect(system.shareText).toHaveBeenCalledTimes(targets.length > 0 ? 0 : 1)
})

test('the user is told when an app refuses, but not when they cancel', async () => {
  app.shareText.mockRejectedValueOnce(new Error('refused'))
  const refused = share.shareText('A')
  await choose('QQ')
  await refused
  expect(show.mock.calls).toEqual([['分享失败']])

  const closed = share.shareText('A')
  await choose('关闭')
  await closed
  expect(app.shareText).toHaveBeenCalledOnce()
  // Still the one message from the refusal above, so closing the panel added none.
  expect(show).toHaveBeenCalledOnce()
})

test('a view becomes a picture; when that fails nothing stays over the screen', async () => {
  const card = <p style={{ width: 335, height: 100, background: 'white' }}>3 : 1</p>
  const done = share.shareImageFromWidget(card)
  await choose('QQ')
  await done
  const picture = await createImageBitmap(new Blob([app.shareImage.mock.lastCall![0]]))
  // The card is 335 CSS pixels wide. On a screen with 2 device pixels for each of them, the least
  // density of 3 applies: 1005 / 3 = 335.
  expect(picture.width / Math.max(devicePixelRatio, 3)).toBe(335)

  disturb(viewPicture, 'take', { fail: new Error('too large') })
  // The picture is taken before the panel opens, so this call ends without a click.
  await share.shareImageFromWidget(card)
  disturb(viewPicture, 'take')
  expect(show.mock.calls).toEqual([['分享失败']])
  // Only the page itself is left, without a loading layer or a panel on top.
  expect(router.screen.value).toHaveLength(1)
  await expect.element(page.getByText('3 : 1')).not.toBeInTheDocument()
})
