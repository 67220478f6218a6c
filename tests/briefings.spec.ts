import { expect, type Page } from '@playwright/test'
import { decodeQR } from 'qr/decode.js'
import { test } from './journey.ts'
import { openApp } from './open_app.ts'

/** Reads the QR code on the picture that the user shares. Gives nothing if the picture has no code. */
async function readCode(page: Page): Promise<string | undefined> {
  await page.getByRole('button', { name: 'QQ' }).click()
  const picture = page.locator('img[src^="blob:"]')
  const { width, height, data } = await picture.evaluate(async (image: HTMLImageElement) => {
    await image.decode()
    const { naturalWidth: width, naturalHeight: height } = image
    const context = new OffscreenCanvas(width, height).getContext('2d')!
    context.drawImage(image, 0, 0)
    let bytes = ''
    for (const byte of context.getImageData(0, 0, width, height).data) bytes += String.fromCharCode(byte)
    // Sent as a list of numbers, the picture would take 10 s to arrive.
    return { width, height, data: btoa(bytes) }
  })
  await page.getByRole('button', { name: '取消' }).click()
  await expect(picture).toBeHidden()
  try {
    return decodeQR({ width, height, data: Buffer.from(data, 'base64') })
  } catch {
    return undefined
  }
}

test('a briefing is read in its match and shared as a picture, whose code opens it on another phone', async ({
  page,
  request,
}) => {
  await page.clock.install()
  await openApp(page)
  await page.getByRole('tab', { name: '凯朗猫' }).click()
  const card = page.getByRole('article').first()
  const title = await card.getByRole('button').first().textContent()
  await card.getByRole('button', { name: '分享' }).click()
  const address = await readCode(page)
  expect(await (await request.get(address!)).text()).toContain(title)

  await card.click()
  // Until the page has come, nothing in it can be clicked. Playwright would then scroll to the next tab in its search for
  // the button below.
  await page.getByRole('button', { name: '以浮窗显示' }).click({ trial: true })
  await page.request.post('/control/disturb?path=/member/GetShareUrl&how=hang')
  const asked = page.waitForRequest('**/GetShareUrl*')
  await page.locator('section').getByRole('button', { name: '分享' }).first().click()
  await asked
  await page.clock.runFor(15_000)
  expect(await readCode(page), 'without an answer there is none').toBeUndefined()
})
