/*
 * Runs the browser implementations of the ports in a real page, operating their dialogs through
 * accessible names as a person would. The ports are shared by the whole file and keep what earlier
 * tests did, such as registered apps, so the order of the tests can matter. Listeners, replaced
 * answers and page elements are undone through one list of functions after each test. Several
 * outcomes arrive later than the call that causes them, and those are polled for.
 */
import { encodeQR } from 'qr'
import { afterEach, describe, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { type SplashEvent, takuAdverts } from '#/platform/adverts.ts'
import { scanByCamera } from '#/platform/browser/code_scanner.ts'
import { http } from '#/platform/http.ts'
import { imagePicker } from '#/platform/image_picker.ts'
import { type LifeCycleState, lifeCycle } from '#/platform/life_cycle.ts'
import type { Stop } from '#/platform/listeners.ts'
import { packageInfo } from '#/platform/package_info.ts'
import { disturb } from '#/platform/port.ts'
import { push } from '#/platform/push.ts'
import { qq, weChat, weibo } from '#/platform/social_apps.ts'
import { type InstallEvent, updateInstaller } from '#/platform/update_installer.ts'
import { viewPicture } from '#/platform/view_picture.ts'

const button = (name: string | RegExp) => page.getByRole('button', { name })
const stops: Stop[] = []

afterEach(() => {
  // Taking everything out of the list while looping leaves it empty for the next test. This also
  // runs after a failed test, so its listeners and replaced answers don't reach the next one.
  for (const stop of stops.splice(0)) stop()
})

describe('a social login', () => {
  // Stands before the cases below, because they grant the permission and register the apps with
  // these same ports.
  test('of an app that has not made itself known is an error', async () => {
    await expect(qq.requestLogin({ scopes: [] })).rejects.toThrow('permission')
    await expect(weChat.requestLogin({ scopes: [], state: '' })).rejects.toThrow('know')
  })

  // Each row holds the button to press, then the fields expected from WeChat, QQ and Weibo, then
  // the code that all three share. For WeChat a refusal shows in the code alone, hence the empty
  // objects.
  test.each([
    ['Agree', { code: 'ling' }, { openId: 'ling' }, { userId: 'ling' }, 0],
    ['Refuse', {}, { message: 'The login was refused' }, { errorMessage: 'The login was refused' }, 1],
    ['Let it fail', {}, { message: 'QQ is out of reach' }, { errorMessage: 'Weibo is out of reach' }, 2],
  ])('answers what the person chose: %s', async (choice, ofWeChat, ofQQ, ofWeibo, code) => {
    const hear = vi.fn()
    // One function hears all three apps, so the order of its calls can be checked as well.
    stops.push(weChat.onResponse(hear), qq.onResponse(hear), weibo.onResponse(hear))
    const choose = async () => {
      await page.getByRole('textbox').fill('ling')
      await button(choice).click()
    }
    await weChat.registerApp('wechat-1')
    await weChat.requestLogin({ scopes: [], state: '' })
    await expect.element(page.getByText('wechat-1')).toBeVisible()
    await choose()
    await qq.setPermissionGranted(true)
    await qq.registerApp('qq-1')
    await qq.requestLogin({ scopes: [] })
    await choose()
    await weibo.registerApp({ appKey: 'weibo-1', redirectUrl: '', scopes: [] })
    await weibo.requestLogin({ appKey: 'weibo-1', scopes: [] })
    await choose()
    // Every call has one argument, so flattening gives a plain list of responses. The list must
    // have exactly three entries, while each response may have more fields than those named here.
    expect(hear.mock.calls.flat()).toMatchObject([
      { kind: 'login', errorCode: code, ...ofWeChat },
      { kind: 'login', returnCode: code, ...ofQQ },
      { kind: 'login', errorCode: code, ...ofWeibo },
    ])
  })
})

test('back reaches the newest listener only, then sends the app to the background; a notification brings it back', async () => {
  const heard: string[] = []
  const states: LifeCycleState[] = []
  // Kept to prove further down that going back never left the page.
  const address = location.href
  stops.push(lifeCycle.onStateChange((it) => states.push(it)))
  const stopPage = lifeCycle.onBack(() => heard.push('page'))
  const stopDialog = lifeCycle.onBack(() => heard.push('dialog'))
  history.back()
  await expect.poll(() => heard).toEqual(['dialog'])
  stopDialog()
  history.back()
  await expect.poll(() => heard).toEqual(['dialog', 'page'])
  // The second press comes before the page has answered the first one. It must not lead out of the app.
  history.back()
  history.back()
  // Skips the two entries that were checked before, so that just the answers to the quick double
  // press are compared.
  await expect.poll(() => heard.slice(2)).toEqual(['page', 'page'])
  expect(location.href).toBe(address)
  stopPage()
  // No listener is left now, so this press has to lead to the home screen.
  history.back()
  await expect.element(page.getByRole('dialog', { name: 'Home screen' })).toBeVisible()
  expect(states).toEqual(['paused'])

  const onTap = vi.fn()
  stops.push(push.onNotificationTapped(onTap))
  await globalThis.platformControl!.showNotification({
    title: 'Goal',
    text: '2 : 1',
    data: { payload: '{}' },
  })
  await button(/Goal/).click()
  // Compares all calls, which also proves that one tap is told exactly once.
  expect(onTap.mock.calls).toEqual([[{ payload: '{}' }]])
  await expect.poll(() => states).toEqual(['paused', 'resumed'])
})

test('an app whose home screen could not be loaded is still in front, and can leave later', async () => {
  const states: LifeCycleState[] = []
  // The second function restores getPackageInfo even if an expectation fails halfway. Otherwise
  // later tests would still get the "offline" error.
  stops.push(
    lifeCycle.onStateChange((it) => states.push(it)),
    () => disturb(packageInfo, 'getPackageInfo'),
  )
  disturb(packageInfo, 'getPackageInfo', { fail: new Error('offline') })
  await expect(lifeCycle.minimise()).rejects.toThrow('offline')
  // Sent by hand after the failed attempt. It must not produce any state, since the app never left
  // the front.
  document.dispatchEvent(new Event('visibilitychange'))
  expect(states).toEqual([])

  // Without a third argument, disturb lifts the failure set above.
  disturb(packageInfo, 'getPackageInfo')
  await lifeCycle.minimise()
  await button('Kairon').click()
  await expect.poll(() => states).toEqual(['paused', 'resumed'])
})

test('a splash advert must be loaded first, and tells when it shows and goes', async () => {
  const events: SplashEvent[] = []
  stops.push(takuAdverts.onSplashEvent((it) => events.push(it)))
  // This rejects before the placement is stored, so it adds no event and the splash still isn't
  // ready.
  await expect(takuAdverts.loadSplash('splash', { tolerateTimeout: 6000 })).rejects.toThrow('not initialised')
  await takuAdverts.initialise('app', 'key')
  // Nothing has been loaded yet, so this call resolves but tells "showFailed", the first event in
  // the list below.
  await takuAdverts.showSplash('splash')
  await takuAdverts.loadSplash('splash', { tolerateTimeout: 6000 })
  // Already true here, because loading stores the placement before it tells "loaded".
  expect(await takuAdverts.isSplashReady('splash')).toBe(true)
  await takuAdverts.showSplash('splash')
  await button(/Skip/).click()
  expect(events).toEqual(['showFailed', 'loaded', 'shown', 'closed'])
})

test('an update is downloaded, and installed when the person agrees', async () => {
  const events: InstallEvent[] = []
  const url = '/icon.svg'
  await updateInstaller.install({ url, fileName: 'kairon.apk' }, (it) => events.push(it))
  // The first installation still waits for the person's answer, so this second one gets
  // "alreadyRunning". Both calls end before the button is pressed, which shows that install
  // doesn't wait for the whole installation.
  await updateInstaller.install({ url, fileName: 'kairon.apk' }, (it) => events.push(it))
  await button('Install').click()
  // Leaves out the progress events, so the expectations don't depend on how many there are.
  const statuses = () => events.map((it) => it.status).filter((it) => it !== 'downloading')
  await expect.poll(statuses).toEqual(['alreadyRunning', 'installing', 'installationDone'])
  await updateInstaller.install({ url, fileName: 'kairon.apk' }, (it) => events.push(it))
  await updateInstaller.cancel()
  await expect.poll(() => statuses().at(-1)).toBe('cancelled')
})

/** The colours of some points along the middle of a picture, as red, green and blue. */
async function coloursOf(picture: Blob): Promise<string[]> {
  const bitmap = await createImageBitmap(picture)
  const context = new OffscreenCanvas(bitmap.width, bitmap.height).getContext('2d')!
  context.drawImage(bitmap, 0, 0)
  // Takes one pixel at half the height. In a picture 200 pixels wide, the parts 0.05, 0.5 and 0.95
  // are the columns 10, 100 and 190.
  const at = (part: number) =>
    context.getImageData(Math.floor(bitmap.width * part), Math.floor(bitmap.height / 2), 1, 1).data
  // Drops the fourth number of each pixel, its opacity, which leaves texts such as "0,128,0".
  return [0.05, 0.5, 0.95].map((part) => [...at(part)].slice(0, 3).join())
}

/**
 * Uses single quotes inside, because the text is also put into a src attribute with double quotes.
 */
const blueSquare = `<svg xmlns='http://www.w3.org/2000/svg'><rect width='90' height='90' fill='blue'/></svg>`

test.each([
  ['its own', `data:image/svg+xml,${blueSquare}`],
  ['those of a host that lets no page read them', 'https://pic.example/badge.svg'],
])('a view is drawn with the styles that it has where it lies, and with pictures: %s', async (_, address) => {
  const headers = { 'content-type': 'image/svg+xml' }
  // Answers any request through the http port with the blue square, so the second case needs no
  // network.
  disturb(http, 'send', {
    answer: { statusCode: 200, headers, body: new TextEncoder().encode(blueSquare) },
  })
  stops.push(() => disturb(http, 'send'))
  const holder = document.body.appendChild(document.createElement('div'))
  // The colour and the rule both depend on the element around the card. A copy of the card without
  // its computed styles would lose the green background.
  holder.innerHTML = `<style>.card-holder { --edge: rgb(0, 128, 0) } .card-holder .card { background: var(--edge) }</style>
    <div class="card-holder" style="position: fixed; left: -999px">
      <div class="card" style="width: 200px; height: 40px; display: flex; justify-content: center">
        <img src="${address}" width="40" height="40" alt="">
      </div>
    </div>`
  stops.push(() => holder.remove())
  // Waits for the picture where it can load. The address of the second case can't be shown by the
  // page itself, and that failure is expected.
  await holder
    .querySelector('img')!
    .decode()
    .catch(() => {})
  const png = await viewPicture.take(holder.querySelector<HTMLElement>('.card')!)
  // The picture takes the middle 40 of the card's 200 pixels, from 80 to 120. The points at 5% and
  // 95% therefore hit the green background, and the one at 50% hits the blue.
  expect(await coloursOf(new Blob([png]))).toEqual(['0,128,0', '0,0,255', '0,128,0'])
})

test('a picture is cropped to its middle unless the person moves it, white where it is transparent, or left alone', async () => {
  const canvas = new OffscreenCanvas(300, 100)
  const context = canvas.getContext('2d')!
  context.fillStyle = 'red'
  context.fillRect(0, 0, 300, 100)
  // Clears exactly the middle square, from 100 to 200. The default crop of a 300 by 100 picture
  // starts at (300 - 100) / 2 = 100, so it sees only transparent pixels and must come out white.
  // Any red would mean that it was off centre.
  context.clearRect(100, 0, 100, 100)
  const image = new File([await canvas.convertToBlob()], 'me.png')
  const texts = { cancel: 'Not now', done: 'Take it' }

  const cropping = imagePicker.crop(image, texts)
  await button('Take it').click()
  const cropped = await cropping
  expect(cropped).toMatchObject({ name: 'me.jpg', type: 'image/jpeg' })
  expect(await coloursOf(cropped!)).toEqual(['255,255,255', '255,255,255', '255,255,255'])

  const refusal = imagePicker.crop(image, texts)
  await button('Not now').click()
  expect(await refusal).toBeUndefined()
})

test('a code before the camera is read, also where the browser has no reader of its own', async () => {
  const picture = new Image()
  picture.src = `data:image/svg+xml,${encodeURIComponent(encodeQR('kairon#T1', 'svg'))}`
  await picture.decode()
  const canvas = document.createElement('canvas')
  const context = canvas.getContext('2d')!
  canvas.width = canvas.height = 400
  context.fillStyle = 'white'
  // Draws again and again so that the captured stream keeps getting new frames. The white margin
  // of 50 pixels sets the code off from its surroundings.
  const drawing = setInterval(() => {
    context.fillRect(0, 0, 400, 400)
    context.drawImage(picture, 50, 50, 300, 300)
  }, 50)
  const camera = canvas.captureStream()
  vi.spyOn(navigator.mediaDevices, 'getUserMedia').mockResolvedValue(camera)
  const hear = vi.fn()
  const stop = scanByCamera(document.body, hear)
  // The scanner's stop is called both below and after the test. The second call finds its timer,
  // camera and element already gone.
  stops.push(stop, () => clearInterval(drawing), vi.restoreAllMocks)
  // Looks at the latest call, not at their number, because a code that stays in view is told again
  // at every look.
  await expect.poll(() => hear.mock.lastCall).toEqual([['kairon#T1']])
  stop()
  expect(camera.getTracks().map((it) => it.readyState)).toEqual(['ended'])
})
