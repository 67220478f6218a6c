import { expect } from '@playwright/test'
import { test } from './journey.ts'
import { matchesOf } from './matches.ts'
import { openApp } from './open_app.ts'

test('a goal of a followed match sounds, pops up and is in its tab within five seconds, whichever list is open', async ({
  page,
  request,
}) => {
  // Late in the evening few matches of the top leagues run, and all of them stand on the first screen.
  await request.post('/control/clock?now=2026-12-30T14:10Z')
  const matches = await matchesOf(request, 'football')
  const pools = await (await request.get('/txt/phone/schedule_0_2.txt')).text()
  const { id, home } = matches.find(
    ({ id, isHot, status }) => isHot && status > 0 && !pools.includes(`${id}`),
  )!
  let sounds = 0
  await page.exposeFunction('countSound', () => sounds++)
  await page.addInitScript(() => {
    HTMLMediaElement.prototype.play = (globalThis as unknown as { countSound(): Promise<void> }).countSound
  })

  await openApp(page)
  await page.getByRole('tab', { name: '进行中' }).click()
  const starIn = (panel: string) =>
    page
      .getByRole('tabpanel', { name: panel })
      .locator('span', { hasText: home })
      .getByRole('button', { name: '关注赛事' })
  // The page slides in. If Playwright scrolled to a star meanwhile, the app would take that for a finger that pushes
  // the page back.
  await expect(page.getByRole('tabpanel', { name: '进行中' })).toBeInViewport({ ratio: 0.99 })
  await starIn('进行中').click()
  await page.getByRole('tabpanel', { name: '进行中' }).getByText('14场').click()
  await expect(starIn('进行中')).toHaveCount(0)
  await page.getByRole('tab', { name: '关注' }).click()
  await expect(starIn('关注')).toBeVisible()

  const { goals } = await (await request.post(`/control/football/${id}?what=goal`)).json()
  const soon = { timeout: 5000 }
  await expect(page.getByRole('status').filter({ hasText: home })).toBeVisible(soon)
  await expect(page.getByRole('tabpanel', { name: '关注' })).toContainText(goals.join(':'), soon)
  expect(sounds).toBe(1)
})

test('a follow without an answer holds up no other, and is made up for at the next start; other tabs hear of each', async ({
  page,
  context,
  request,
}) => {
  const onServer = async (): Promise<number[]> => (await request.get('/control/followed')).json()
  const stars = page.getByRole('tabpanel', { name: '全部' }).getByRole('button', { name: '关注赛事' })
  const followed = page.getByRole('tab', { name: '关注' })
  const otherTab = await context.newPage()
  const followedInOtherTab = otherTab.getByRole('tab', { name: '关注' })
  await openApp(otherTab)
  // While this tab still loads its first list, it would repeat the request that hangs in the other tab.
  await expect(otherTab.getByRole('button', { name: '关注赛事' }).first()).toBeVisible()
  await openApp(page)
  await expect(stars.nth(2)).toBeVisible()
  await request.post('/control/disturb?path=/match/focusmatch&how=hang')
  for (const index of [0, 1, 2]) await stars.nth(index).click()
  await expect(followed).toHaveText('关注2', { timeout: 2000 })
  expect(await onServer()).toHaveLength(2)
  await expect(followedInOtherTab).toHaveText('关注2')

  await page.reload()
  await expect(followed).toHaveText('关注3')
  await expect(followedInOtherTab).toHaveText('关注3')
  await expect.poll(onServer).toHaveLength(3)
})
