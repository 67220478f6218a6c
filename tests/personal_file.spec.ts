import { expect, type Page } from '@playwright/test'
import { test } from './journey.ts'
import { openLoggedIn } from './log_in.ts'

const press = (page: Page, name: string) => page.getByRole('button', { name }).click()

async function openOwnTab(page: Page): Promise<void> {
  await openLoggedIn(page, '/')
  await page.getByRole('tab', { name: '我的' }).click()
}

test('what users change about themselves shows on the tab 我的, also after a restart', async ({ page }) => {
  await openOwnTab(page)
  const picture = page.locator('header img')
  const formerPicture = await picture.getAttribute('src')
  await press(page, '林间晚风')

  await press(page, '头像')
  const chooser = page.waitForEvent('filechooser')
  await page.getByRole('option', { name: '从相册中选取' }).click()
  const buffer = await page.screenshot()
  await (await chooser).setFiles({ name: 'face.png', mimeType: 'image/png', buffer })
  await press(page, '确认')
  await expect(page.getByText('头像已修改')).toBeVisible()

  await press(page, '昵称')
  await page.getByRole('textbox').fill('晚风')
  await press(page, '提交')
  await press(page, '确认')
  await press(page, '修改个人简介')
  await page.getByRole('textbox').fill('只看英超')
  await press(page, '确认')
  await expect(page.getByRole('textbox')).toHaveCount(0)

  await page.goBack()
  const user = page.getByRole('button', { name: '晚风 只看英超' })
  await expect(user).toBeVisible()
  // Within a second, the phone has stored what must be there after a restart.
  await page.waitForTimeout(1000)
  await page.goto('/')
  await page.getByRole('tab', { name: '我的' }).click()
  await expect(user).toBeVisible()
  await expect(picture).not.toHaveAttribute('src', formerPicture!)
})

test('a computer is let in by the code on its screen, unless that has expired', async ({ page }) => {
  await openOwnTab(page)
  async function scan(code: string) {
    await press(page, '扫码登录')
    await page.getByRole('textbox', { name: '输入二维码内容' }).fill(code)
    await press(page, '确定')
    await press(page, '允许登录')
  }
  await scan('kairon#expired')
  await expect(page.getByRole('alert')).toHaveText('二维码已失效')
  await press(page, '取消登录')
  await scan('kairon#T1')
  await expect(page.getByRole('heading', { name: '确认登录' })).toHaveCount(0)
})
