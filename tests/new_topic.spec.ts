import { expect, type Page } from '@playwright/test'
import { test } from './journey.ts'
import { openLoggedIn } from './log_in.ts'

const publishPage = '/communitypublishtopic?ballPubId=3'

const openAs = (page: Page, phone: string) => openLoggedIn(page, publishPage, phone)

/** Ends the login while the page for a new topic is open, which closes it. */
async function endLogin(page: Page): Promise<void> {
  await page.goto('/')
  await page.request.post('/control/disturb?path=/NewBallPub/PrePublishTheme&how=login')
  await page.goto(publishPage)
  await expect(page.getByText('登录已失效')).toBeVisible()
  await expect(page.getByRole('textbox', { name: '标题' })).toHaveCount(0)
  // Within a second, the phone has removed the token. A restart before that would begin with the old login.
  await page.waitForTimeout(1000)
}

test('a topic outlives a restart, an ended login and a lost answer, and is published once', async ({
  page,
}) => {
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click()
  const title = page.getByRole('textbox', { name: '标题' })
  const text = page.locator('.ql-editor')
  await openAs(page, '13800000001')
  await title.fill('今晚谁能赢？')
  await text.click()
  await page.keyboard.type('两边都有机会')
  await page.waitForTimeout(1000)

  await endLogin(page)
  await openAs(page, '13800000002')
  await expect(title).toHaveValue('')
  await endLogin(page)
  await openAs(page, '13800000001')
  await expect(title).toHaveValue('今晚谁能赢？')
  await expect(text).toHaveText('两边都有机会')

  await press('<内容创作规则>')
  await page.goBack()
  await page.getByRole('checkbox').check()
  await page.request.post('/control/disturb?path=/NewBallPub/NewPublishTheme&how=lost')
  await page.getByRole('button', { name: '发表', exact: true }).dblclick()
  await press('知道了')
  await page.reload()
  await expect(title).toHaveValue('今晚谁能赢？')
  await page.getByRole('checkbox').check()
  await press('发表')
  await press('我的发表')
  await expect(page.getByRole('heading', { name: '我的发表' })).toBeVisible()
  const published = await (await page.request.get('/control/forum')).json()
  expect(published).toMatchObject([
    { fields: { Title: '今晚谁能赢？', publicContent: '<p>两边都有机会</p>' } },
  ])

  // The topic is published, but the app doesn't know that. So it asks before it deletes the text.
  await page.goBack()
  await expect(page.getByRole('heading', { name: '发表话题' })).toBeVisible()
  await page.goBack()
  await press('确认')
  await expect(title).toHaveCount(0)
  await page.goto(publishPage)
  await expect(title).toHaveValue('')
})
