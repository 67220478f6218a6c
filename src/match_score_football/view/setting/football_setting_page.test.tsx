/*
 * Drives the football settings page in a browser with real setting services on a memory storage,
 * while the servers, the push service and the toast are fakes. The tests tap the page by its
 * visible labels, then check what it shows, what was sent to the server and what the services
 * hold. `beforeEach` builds the storage and services anew and mounts the page, so no test depends
 * on another's settings. The services sit in module variables so that tests can look into them.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { IAppService } from '#/core/contract/app_service.ts'
import { IAppearanceService } from '#/core/contract/appearance_service.ts'
import type { OpenControlModel } from '#/core/contract/open_control_model.ts'
import { IPushRemoteService, IPushService, type MatchPush } from '#/core/contract/push_service.ts'
import { ISettingManager } from '#/core/contract/setting_manager.ts'
import { IToastService } from '#/core/contract/toast_service.ts'
import { IUmengService } from '#/core/contract/umeng_service.ts'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { ILogger } from '#/framework/vq/logger.ts'
import { servicesOf } from '#/framework/vq/mount.tsx'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { IStorage } from '#/framework/vq/storage.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { mountAt } from '#/framework/vq_router2/mount_at.tsx'
import { page as declarePage } from '#/framework/vq_router2/page.ts'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { route } from '#/framework/vq_router2/router_page.ts'
import { IMatchRemoteService } from '#/match/service/match_remote_service.ts'
import { OddsSettingService } from '#/match_score/odds/odds_setting_service.ts'
import { LiveSettingService, settingGuideKey } from '#/match_score/setting/live_setting_service.ts'
import { defaultFootballLiveSetting } from '#/match_score_football/model/football_live_setting_model.ts'
import {
  defaultFootballOddsSetting,
  type FootballOddsSettingModel,
} from '#/match_score_football/model/football_odds_setting_model.ts'
import { MatchScoreFootballLiveOddsCompanySelect } from '#/match_score_football/routes.ts'
import {
  IFootballLiveSettingService,
  IFootballOddsSettingService,
} from '#/match_score_football/service/service_keys.ts'
import { FootballSettingPage } from '#/match_score_football/view/setting/football_setting_page.tsx'
import { OddsType } from '#/pages/type/odds_type.ts'

// The page for choosing a company is replaced by a single button. Its text shows which company was
// passed in as selected, and a tap returns company 0 as the choice.
PageRouter.register({
  ...route(declarePage()('Settings'), () => <FootballSettingPage />),
  ...route(MatchScoreFootballLiveOddsCompanySelect, (page) => (
    <button type="button" onClick={() => router.pop(0)}>
      instead of {page.defaultSelectedCompanyId}
    </button>
  )),
})

const toast = vi.fn()
/**
 * The test supplies the answers itself, so it can hold a request open or have it refused.
 */
const setMatchPush = vi.fn<(push: MatchPush) => Promise<Result<number>>>()
const openControl = { isOpenScoreOdds: true, isOpenProfessionalToggleButton: true } as OpenControlModel
/**
 * Kept within reach of the tests because the id from the server's answer is expected to end up in
 * `appUserId`.
 */
let pushService: { appUserId?: number; pushToken: string }
let storage: IStorage
let liveSetting: IFootballLiveSettingService
let oddsSetting: OddsSettingService<FootballOddsSettingModel>

beforeEach(async () => {
  vi.clearAllMocks()
  storage = memoryStorage()
  const appConfigService = {
    openControl: new ValueSubject(openControl),
    advertList: new ValueSubject(),
    setIsOpen: () => {},
  } as unknown as IAppConfigService
  // There is a token but no `appUserId` yet, which is the state of a phone the servers don't know.
  // The notification switch therefore starts off.
  pushService = { pushToken: 'phone' }
  // The live and the odds settings share one storage, so each has a key of its own.
  liveSetting = new LiveSettingService({
    storage,
    storageKey: 'live',
    defaults: defaultFootballLiveSetting('shop'),
    appConfigService,
  })
  oddsSetting = new OddsSettingService(storage, 'odds', defaultFootballOddsSetting)
  // The ids matter: 3 is the company selected at first, and 0 is the one that the replaced company
  // page returns.
  const companies = [
    { id: 0, name: '竞彩' },
    { id: 3, name: '星冠' },
  ]
  const services = servicesOf(
    [IStorage, storage],
    [IAppConfigService, appConfigService],
    [IAppService, { appName: 'Kairon', languageType: new ValueSubject(LanguageType.mandarin) }],
    [IFootballLiveSettingService, liveSetting],
    [IFootballOddsSettingService, oddsSetting],
    [
      IMatchRemoteService,
      { getLiveScoreOddsCompanyList: async () => new Success(companies), dispose: () => {} },
    ],
    [IPushService, pushService],
    [IPushRemoteService, { setMatchPush }],
    [ISettingManager, { isAutomaticLockScreen: false }],
    [IAppearanceService, {}],
    [ILogger, {}],
    [IToastService, { show: toast }],
    [IUmengService, { addEvent: () => {} }],
  )

  // Waiting for the title makes sure that the page is on screen before a test begins to tap.
  mountAt('/settings', { services })
  await expect.element(page.getByText('足球比分设置')).toBeVisible()
})

/**
 * The match must be exact because some labels contain others: 进球 is also part of 总进球, and 让球 is
 * part of 让球+总进球.
 */
const tap = (text: string) => userEvent.click(page.getByText(text, { exact: true }))
const pushSwitch = page.getByRole('switch', { name: '推送我关注的' })

test('Notifications are on once the servers know the phone; what they refuse stays as it was', async () => {
  await expect.element(pushSwitch).not.toBeChecked()
  await expect.element(page.getByLabelText('红牌')).toBeDisabled()

  // The promise's `resolve` is taken out into this variable, so the server stays silent until the
  // test calls it.
  let answer: (result: Result<number>) => void = () => {}
  setMatchPush.mockReturnValueOnce(
    new Promise((resolve) => {
      answer = resolve
    }),
  )
  // The second click falls into the time when the first request is still open. It must not send
  // another one, and the switch is disabled meanwhile.
  await userEvent.dblClick(pushSwitch)
  await expect.element(pushSwitch).toBeDisabled()
  expect(setMatchPush).toHaveBeenCalledOnce()
  // The rest of the page works while the server has not answered.
  await tap('显示模式')
  await expect.element(page.getByText('数据版')).toBeVisible()
  // Leaves the choice of display mode without choosing, so the answer arrives on the settings page
  // again.
  router.back()
  answer(new Success(900001))
  await expect.element(pushSwitch).toBeChecked()
  // Switching on sends all four types and no sport, while a later change to a single type names
  // football.
  const everything = { pushToken: 'phone', isNeedPush: true, sendTypes: ['0', '1', '2', '3'] }
  expect(setMatchPush.mock.lastCall).toEqual([{ ...everything, sport: undefined }])
  expect(pushService.appUserId).toBe(900001)

  // From here on the server refuses each request. The message of the failure is what the toast
  // must show.
  setMatchPush.mockResolvedValue(new Failure({ message: '签名错误' }))
  await tap('进球')
  await vi.waitFor(() => expect(toast.mock.lastCall?.[0]).toBe('签名错误'))
  // Switching off 进球 takes '1' out of the list. The request is sent before anything changes on the
  // phone.
  expect(setMatchPush.mock.lastCall).toEqual([
    { ...everything, sendTypes: ['0', '2', '3'], sport: SportsType.football },
  ])
  await expect.element(page.getByLabelText('进球', { exact: true })).toBeChecked()
  // The refusal must leave the stored setting alone too, not only the box on the page.
  expect(liveSetting.settingController.value.isGoalPush).toBe(true)
})

test('A user who chooses the simple rows is not led here later to choose the others', async () => {
  await tap('显示模式')
  await userEvent.click(page.getByRole('option', { name: '简洁版' }))
  // This is the flag that the guide on the score page reads before it shows itself. Choosing
  // either mode here proves that the user has found the setting.
  await expect.poll(() => storage.getBool(settingGuideKey)).toBe(true)
})

test('The data mode brings the choice of odds, of which one kind always stays', async () => {
  // In the simple mode there is no row for the odds at all. It has to appear once the data mode is
  // chosen.
  expect(page.getByText('数据显示').elements()).toHaveLength(0)
  await tap('显示模式')
  await tap('数据版')
  await expect.element(page.getByText('让球+总进球')).toBeVisible()
  await tap('数据显示')
  const sheet = page.getByRole('dialog')
  // Handicap and total goals are both on at first. The first tap leaves one kind, so the second
  // tap is refused with a toast and `asian` remains.
  await userEvent.click(sheet.getByText('总进球'))
  await userEvent.click(sheet.getByText('让球'))
  expect(toast.mock.lastCall?.[0]).toBe('至少选1项')
  expect(oddsSetting.settingController.value.oddsTypeList).toEqual([OddsType.asian])
  // The sheet has to be gone before the next taps, which are meant for the page underneath.
  router.back()
  await expect.element(sheet).not.toBeInTheDocument()

  // The sports lottery takes no bets on the number of goals, so its kinds of odds are chosen separately.
  await tap('星冠')
  // The button returns 0, which is 竞彩 in the list of companies, so the row must now show that
  // name.
  await tap('instead of 3')
  await expect.element(page.getByText('竞彩')).toBeVisible()
  await tap('让球+胜平负')
  // Just two switches are offered for this company, handicap and win-draw-loss, where the other
  // companies have three.
  await expect.poll(() => sheet.getByRole('switch').elements()).toHaveLength(2)
})
