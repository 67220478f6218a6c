import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { expect } from '@playwright/test'
import { test } from './journey.ts'
import { logIn } from './log_in.ts'
import { openInShell } from './phone_shell.ts'

test('the app works in the shell of a phone that has no vendor’s SDK', async ({
  page,
  baseURL,
  extraHTTPHeaders,
}) => {
  const faults: Error[] = []
  page.on('pageerror', (fault) => faults.push(fault))
  const press = (name: string) => page.getByRole('button', { name }).click()
  const tab = (name: string) => page.getByRole('tab', { name })
  const web = page.frameLocator('iframe')
  // The popup advert would cover the home page in the middle of the journey.
  await page.request.post('/control/disturb?path=/tool/GetPopup&how=fail&times=always')

  const phone = await openInShell(page, baseURL!, extraHTTPHeaders!['x-world']!)
  const pressBack = () => phone.tell('App.backButton')
  await expect(web.getByRole('heading', { name: '隐私政策' })).toBeVisible()
  await press('已阅读并同意')

  // The home page begins with the hub.
  await expect(page.locator('[data-index]:visible').first()).toBeVisible()
  await tab('比分').click()
  await page.getByRole('button', { name: '关注赛事' }).first().click()
  await expect(tab('关注')).toHaveText('关注1')
  await page.reload()
  await tab('比分').click()
  await expect(tab('关注')).toHaveText('关注1')

  await page.locator('[data-index]:visible').first().getByText('[').first().click()
  await expect(page.getByRole('tab', { name: '阵容' })).toBeVisible()
  await pressBack()

  await tab('我的').click()
  await press('登录/注册')
  await expect(page.getByRole('button', { name: '游客登录' })).toBeVisible()
  await expect(page.getByRole('button', { name: '微信' })).toBeHidden()
  await logIn(page)

  await press('推荐好友')
  await expect.poll(() => phone.done.at(-1)).toMatch(/^share .*https?:/)
  await press('偏好设置')
  await expect(page.getByText('自动锁屏')).toBeVisible()
  await expect(page.getByText('推送')).toHaveCount(0)
  await pressBack()

  await press('券包商城')
  await expect(web.getByText('林间晚风')).toBeVisible()
  // In the shell, web pages can't ask the app to close them. So the app adds a bar with a way back.
  await press('返回')
  await expect(page.locator('iframe')).toHaveCount(0)

  const server = createServer((_request, reply) => reply.setHeader('x-frame-options', 'DENY').end()).listen()
  const address = `http://localhost:${(server.address() as AddressInfo).port}/`
  await page.goto(`https://localhost/web?url=${address}`)
  await press('打开')
  await expect.poll(() => phone.done.at(-1)).toContain(`open ${address}`)
  server.close()

  await pressBack()
  await expect(tab('我的')).toBeVisible()
  await pressBack()
  await expect.poll(() => phone.done.at(-1)).toBe('minimise')
  expect(faults).toEqual([])
})
