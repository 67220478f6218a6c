import { expect } from '@playwright/test'
import { test } from './journey.ts'
import { logIn } from './log_in.ts'
import { openApp } from './open_app.ts'

test('a comment typed before the login is sent after it, and stands in the list also when the answer is lost', async ({
  page,
}) => {
  // The servers' clock stands still, so that no other user writes a comment.
  await page.request.post('/control/clock?now=2026-12-30T14:10Z&speed=0')
  const { articles } = await (await page.request.post('/control/news?times=1')).json()
  const field = page.getByRole('textbox', { name: '发表你的评论...' })
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click()
  await openApp(page, `/hubnewsdetail?newsId=${articles[1].id}`)
  await page.getByRole('button', { name: '评论' }).click()
  await expect(page.getByText('暂无评论')).toBeVisible()
  await field.fill('两边都有机会\n看好客队')
  await press('发送')

  await press('其他手机号码登录')
  await logIn(page)

  await page.request.post('/control/disturb?path=/NewBallPub/NewPublishComment&how=lost')
  await press('发送')
  await expect(page.getByRole('heading', { name: '评论(1)' })).toBeVisible()
  await expect(page.getByRole('listitem')).toContainText('看好客队')
  await expect(field, 'nothing is left to send twice').toHaveValue('')

  // The user can leave while the comment is still being sent.
  await field.fill('下半场再看')
  await page.request.post('/control/disturb?path=/NewBallPub/NewPublishComment&how=hang')
  await press('发送')
  await expect(field).toHaveAttribute('readonly')
  await page.goBack()
  await expect(field).toHaveCount(0)
  await page.getByRole('button', { name: '评论' }).click()
  await expect(field).toBeEditable()
  await expect(field).toHaveValue('下半场再看')
})
