import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { messageLocale } from '#/core/intl/texts.ts'
import { Failure } from '#/framework/vq/result.ts'
import { EventSubject } from '#/framework/vq/subject.ts'
import { mountAt } from '#/framework/vq_router2/mount_at.tsx'
import { page as declarePage } from '#/framework/vq_router2/page.ts'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { route } from '#/framework/vq_router2/router_page.ts'
import { explainFollowOutcome } from '#/match/follow/explain_follow_outcome.ts'
import type { MatchFollowService } from '#/match/follow/match_follow_service.ts'
import type { MatchModel } from '#/match/model/match_model.ts'
import { Login } from '#/pages/member.ts'
import { Web } from '#/pages/web.ts'

const Match = declarePage()('Match')
PageRouter.register(route(Match, () => <>match</>))
PageRouter.register(route(Login, () => <>login page</>))
PageRouter.register(route(Web, (page) => <>{JSON.stringify(page)}</>))

const service = {
  errorController: new EventSubject<unknown>(),
  matchNotFoundController: new EventSubject<number>(),
  newPutScheduleIdsController: new EventSubject<number[]>(),
  loginFollowLimitedController: new EventSubject<number>(),
  vipFollowLimitedController: new EventSubject<number>(),
}
const show = vi.fn()
explainFollowOutcome(service as unknown as MatchFollowService<MatchModel, never>, { show })

beforeEach(async () => {
  show.mockClear()
  mountAt('/match')
  await expect.element(page.getByText('match')).toBeVisible()
})

const button = (name: string) => page.getByRole('button', { name })

test('A guest who has reached the limit is asked once to log in, however many stars they tap', async () => {
  for (const limit of [5, 5, 5]) service.loginFollowLimitedController.next(limit)
  await button('稍后').click()
  await expect.element(page.getByRole('alertdialog')).not.toBeInTheDocument()
  service.loginFollowLimitedController.next(5)
  await button('登录').click()
  await expect.element(page.getByText('login page')).toBeVisible()
})

test('A user who has reached the limit without VIP is offered VIP', async () => {
  service.vipFollowLimitedController.next(30)
  await button('开通').click()
  await expect.element(page.getByText(/api\/vip.*"isNoAppBar":true,"isHasStatusBar":true/)).toBeVisible()
})

test('Everything else is told in a toast', async () => {
  messageLocale.next('zh_HK')
  service.newPutScheduleIdsController.next([1, 2, 3])
  service.matchNotFoundController.next(9)
  service.errorController.next(new Failure({ message: 'offline' }))
  service.errorController.next(new Error('SQLITE_FULL: sqlite3 result code 13'))
  await Promise.resolve()
  messageLocale.next('zh_CN')
  expect(show.mock.calls.map(([text]) => text)).toEqual([
    '已自動保存3場完場賽事',
    '只能關注近期賽事',
    'offline',
    '未能儲存到手機，請檢查儲存空間',
  ])
})
