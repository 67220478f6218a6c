import { expect } from '@playwright/test'
import { test } from './journey.ts'
import { openLoggedIn } from './log_in.ts'

test('the number of unread messages is the same in the list and on the tab 我的, whatever the server refuses', async ({
  page,
}) => {
  const press = (name: string | RegExp) => page.getByRole('button', { name }).last().click()
  const row = (name: string | RegExp) => page.getByRole('main').getByRole('button', { name })
  const unread = (count: string) => page.getByRole('button', { name: new RegExp(`^${count} ?消息通知$`) })
  const disturb = (path: string, how: string) =>
    page.request.post(`/control/disturb?path=/Member/${path}&how=${how}&msg=不行`)
  async function remove(name: string) {
    await row(name).click({ button: 'right' })
    await page.getByRole('menuitem', { name: '删除' }).click()
  }
  await openLoggedIn(page, '/')
  await page.getByRole('tab', { name: '我的' }).click()
  await unread('3').click()

  // Opening a sender marks their messages as read.
  await row('优惠活动').click()
  await expect(page.getByText('会员日八折')).toBeVisible()
  await press('返回')
  await press('返回')
  await expect(unread('2')).toBeVisible()
  await unread('2').click()

  // The replies to comments can't be deleted.
  await row('评论回复').click({ button: 'right' })
  await expect(page.getByRole('menuitem')).toHaveCount(0)
  await disturb('JsonRemoveMessageChannel', 'refuse')
  await remove('北岸观球')
  await expect(page.getByText('不行')).toBeVisible()
  await expect(row(/^1 ?北岸观球/)).toBeVisible()

  // The sender is also deleted if the user leaves before the answer.
  await disturb('JsonRemoveMessageChannel', 'slow')
  await remove('北岸观球')
  await press('返回')
  await expect(unread('1')).toBeVisible()
  await unread('1').click()
  await expect(row('评论回复')).toBeVisible()
  await expect(row('北岸观球')).toHaveCount(0)

  await press('全部标为已读')
  await press('返回')
  await expect(unread('')).toBeVisible()
})
