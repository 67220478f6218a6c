import { expect } from '@playwright/test'
import { test } from './journey.ts'
import { openLoggedIn } from './log_in.ts'
import { somePlan } from './matches.ts'

test('a user predicts a match once, and finds that among their predictions', async ({ page }) => {
  // At noon in China there is always a match to predict.
  await page.request.post('/control/clock?now=2026-12-30T04:00Z')
  const { data } = await (await page.request.post('/api/match/MatchList')).json()
  const match = data.find(({ IsEnd }: { IsEnd: boolean }) => !IsEnd)
  await openLoggedIn(page, `/guessmatchdetail?sportsType=1&scheduleId=${match.ScheduleID}`)
  // The side with the lower odds can't be predicted.
  const side = page.getByRole('button', { name: /^支持/, disabled: false }).first()
  await side.click()
  await page.getByRole('alertdialog').getByRole('button', { name: '确认' }).click()
  await expect(side).toHaveAttribute('aria-pressed', 'true')
  // After a dialog the page takes no taps for a moment. Playwright's click would scroll the page before each new try.
  await side.dispatchEvent('click')
  await expect(page.getByText('大小，让球（让分）只能各预测一次')).toBeVisible()

  await page.goto('/myguess')
  await expect(page.getByRole('article').first()).toContainText(match.H_Team_J)
})

test('a user buys a plan, reads its picks and finds it among their purchases', async ({ page }) => {
  const { periodId, periodNum } = await somePlan(page.request)
  await openLoggedIn(page, `/plandetail?planId=${periodId}`)
  await expect(page.getByText('解锁后可查看推荐项及分析')).toBeVisible()
  const unlock = page.getByRole('button', { name: /解锁/ })
  const price = Number.parseFloat(await unlock.innerText())
  await unlock.click()
  await page.getByRole('button', { name: '确认支付' }).click()
  await expect(page.getByText('推荐理由：')).toBeVisible()
  const payments = await (await page.request.get('/control/payments')).json()
  expect(payments).toMatchObject([{ coins: -price, bought: { kind: 'plan', id: periodId } }])

  await page.goto('/payedrecord')
  await page.getByRole('tab', { name: '已购计划单' }).click()
  const plans = page.getByRole('tabpanel', { name: '已购计划单' }).getByRole('article')
  await expect(plans.first()).toContainText(`${periodNum}期`)
})
