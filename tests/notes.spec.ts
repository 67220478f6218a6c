import { expect, type Page } from '@playwright/test'
import { test } from './journey.ts'
import { logIn } from './log_in.ts'
import { openApp } from './open_app.ts'

const loginPage = '/accountlogin?returnUrl=%2F'

async function login(page: Page, phone: string): Promise<void> {
  await page.goto(loginPage)
  await logIn(page, phone)
  await page.getByRole('tab', { name: '比分' }).click()
}

async function endLogin(page: Page): Promise<void> {
  await page.request.post('/control/disturb?path=/Account/GetUserBaseInfo&how=login')
  await page.getByRole('tab', { name: '我的' }).click()
  await expect(page.getByText('登录已失效')).toBeVisible()
  // Within a second, the phone has removed the token. A restart before that would begin with the old login.
  await page.waitForTimeout(1000)
}

/** The note on the only match that is followed. */
const note = (page: Page) =>
  page.getByRole('tabpanel', { name: '关注' }).getByRole('textbox', { name: '赛事笔记' })

async function openFollowed(page: Page): Promise<void> {
  await page.getByRole('tab', { name: '关注' }).click()
  await expect(note(page)).toHaveCount(1)
}

test('two users of one phone write notes on the same match, and each finds their own again', async ({
  page,
}) => {
  const sent: string[] = []
  page.on('request', (request) => {
    const form = new URLSearchParams(request.postData() ?? '')
    if (request.url().includes('/UpsertNote')) sent.push(`${form.get('UserID')} ${form.get('NoteContent')}`)
  })
  await openApp(page)
  await login(page, '13800000001')
  await page.getByRole('button', { name: '关注赛事' }).first().click()
  await openFollowed(page)
  await note(page).fill('左路很弱')
  await expect.poll(() => sent).toEqual(['1001 左路很弱'])
  await endLogin(page)

  await login(page, '13800000003')
  await openFollowed(page)
  await expect(note(page)).toHaveValue('')
  await note(page).fill('平局')
  await expect.poll(() => sent).toEqual(['1001 左路很弱', '1003 平局'])
  await endLogin(page)

  await login(page, '13800000001')
  await openFollowed(page)
  await expect(note(page)).toHaveValue('左路很弱')
})
