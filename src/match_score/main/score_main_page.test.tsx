import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { IAppService } from '#/core/contract/app_service.ts'
import type { OpenControlModel } from '#/core/contract/open_control_model.ts'
import { ISportsService } from '#/core/contract/sports_service.ts'
import { IUmengService } from '#/core/contract/umeng_service.ts'
import { SportsService } from '#/core/service/sports_service.ts'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { route } from '#/framework/vq_router2/router_page.ts'
import { ScoreMainPage } from '#/match_score/main/score_main_page.tsx'
import { MatchScoreBasketballScoreMain } from '#/pages/match_score_basketball.ts'
import { MatchScoreFootballScoreMain } from '#/pages/match_score_football.ts'

vi.mock('#/ui/web/router.tsx', () => ({ WebPage: ({ url }: { url: string }) => `web page ${url}` }))

test('Each sport opens with its title; a calculator that the servers withdraw gives way to the sport', async () => {
  const built = vi.fn()
  PageRouter.register({
    ...route(MatchScoreFootballScoreMain, (main) => {
      built('football', main?.isDisableTitle)
      return 'football scores'
    }),
    ...route(MatchScoreBasketballScoreMain, () => 'basketball scores'),
  })
  const storage = memoryStorage(new Map([['Ball.scoreMainPageSelectSportType', 'int:2']]))
  const sportsService = new SportsService(storage)
  const openControl = new ValueSubject({ isOpenJcCalculator: true } as OpenControlModel)
  const isAppStoreChannel = () => false
  const services = servicesOf(
    [ISportsService, sportsService],
    [IAppConfigService, { openControl }],
    [IAppService, { isAppStoreChannel }],
    [IUmengService, { addEvent: vi.fn() }],
  )

  mount(
    <div style={{ position: 'relative', height: 600 }}>
      <ScoreMainPage />
    </div>,
    { services },
  )
  await expect.element(page.getByText('basketball scores')).toBeVisible()
  expect(built).not.toHaveBeenCalled()

  await userEvent.click(page.getByRole('tab', { name: '计算器' }))
  await expect.element(page.getByText(/web page .*\/cp\/\?app=1&fromkind=1/)).toBeVisible()
  expect(sportsService.currentSportsType.value).toBe(SportsType.basketball)
  openControl.next({ isOpenJcCalculator: false } as OpenControlModel)
  await expect.element(page.getByText('basketball scores')).toBeVisible()
  expect(page.getByRole('tab').elements()).toHaveLength(2)

  await userEvent.click(page.getByRole('tab', { name: '足球' }))
  await expect.element(page.getByText('football scores')).toBeVisible()
  expect(built).toHaveBeenCalledWith('football', true)
  expect(storage.getInt('Ball.scoreMainPageSelectSportType')).toBe(SportsType.football)
})
