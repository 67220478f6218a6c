/*
 * Runs the recharge page in a real browser with fake services and checks which payment address it
 * opens, when it asks for the balance again, and in which store channels it appears. Each test
 * calls open first, which mounts the page with the amounts still pending, and then loadPresets,
 * which delivers them. The mocks are shared by the tests and cleared before each one.
 */
import { flushSync } from 'react-dom'
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import type { User } from '#/account/model/user.ts'
import { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { IAppService } from '#/core/contract/app_service.ts'
import { IAppearanceService } from '#/core/contract/appearance_service.ts'
import { IHttpAuthenticationTokenManager } from '#/core/contract/http_authentication_token_manager.ts'
import { INoticeService } from '#/core/contract/notice_service.ts'
import type { OpenControlModel } from '#/core/contract/open_control_model.ts'
import { IToastService } from '#/core/contract/toast_service.ts'
import { IUmengService } from '#/core/contract/umeng_service.ts'
import { servicesOf } from '#/framework/vq/mount.tsx'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { wait } from '#/framework/vq/wait.ts'
import { mountAt } from '#/framework/vq_router2/mount_at.tsx'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { route } from '#/framework/vq_router2/router_page.ts'
import { Web } from '#/pages/web.ts'
import { externalLinks } from '#/platform/external_links.ts'
import { replaceSide } from '#/platform/port.ts'
import { replaceLifeCycle } from '#/platform/test_life_cycle.ts'
import type { RechargeConfigModel, RechargePresetListModel } from '#/wallet/recharge/recharge_models.ts'
import { walletRouter } from '#/wallet/router.tsx'
import { IWalletService } from '#/wallet/service/wallet_service.ts'

const opened = vi.fn()
// The web page is replaced by one that notes its address and draws nothing, so the tests can read
// where the form leads without loading a site.
PageRouter.register({
  ...walletRouter,
  ...route(Web, ({ url }) => {
    opened(url)
    return null
  }),
})

const way = { icon: '/card.png', checked: false, isOpenInBrowser: false }
/**
 * The two ways cover both branches of the payment: wallet opens outside the app, card inside. The
 * card is checked, so it is used when a test picks no way. Its path has no leading slash and
 * already has a query, which the address must cope with.
 */
const config: RechargeConfigModel = {
  h5List: [
    { ...way, name: 'wallet', url: '/pay/wallet', isOpenInBrowser: true },
    { ...way, name: 'card', url: 'pay/card?kind=2', checked: true },
  ],
  rechargeTips: undefined,
  warningTips: undefined,
}
const preset = (yuanbao: number, cash: number) => ({ yuanbao, cash, promotionTag: undefined })
/**
 * Each price has a part to play: 100 is the default because it comes first, 12.5 has a fraction,
 * and 5 is below the minimum of 10.
 */
const presetList: RechargePresetListModel = {
  items: [preset(110, 100), preset(20, 12.5), preset(6, 5)],
  customTips: 'any amount',
}

const refreshUser = vi.fn<IUserLoginManager['refreshUser']>(async () => new Success({} as User))
const show = vi.fn()
const openOutside = vi.fn(async () => true)
const openControl = new ValueSubject({ isOpenGeneralRecharge: false } as OpenControlModel)
/**
 * Set by open, so loadPresets works only after it. Each call of open makes a new promise.
 */
let answerPresets: (answer: Result<RechargePresetListModel>) => void

function open(channel = 'kairon') {
  // The answer is held back so that a test can act before the amounts arrive.
  const answer = new Promise<Result<RechargePresetListModel>>((resolve) => {
    answerPresets = resolve
  })
  mountAt('/recharge', {
    services: servicesOf(
      [
        IUserLoginManager,
        {
          user: new ValueSubject<User | undefined>({ userId: 1, yuanbao: 5 } as User),
          refreshUser,
          untilLoginChanges: new AbortController().signal,
        },
      ],
      [
        IHttpAuthenticationTokenManager,
        { authenticationToken: new ValueSubject<string | undefined>('a+b/c=') },
      ],
      [
        IWalletService,
        { getRechargePresetList: () => answer, getRechargeConfig: async () => new Success(config) },
      ],
      [
        IAppService,
        {
          channel,
          appName: 'Kairon',
          isGooglePlayChannel: () => channel === 'googleplay1',
          isAppStoreChannel: () => channel === 'AppStore',
          isAppGalleryChannel: () => channel === 'AppGallery',
        },
      ],
      [IAppConfigService, { openControl, isConfigured: true }],
      [IAppearanceService, { getMonetaryUnit: () => 'coins' }],
      [INoticeService, { notices: new ValueSubject([]) }],
      [IToastService, { show }],
      [IUmengService, { addEvent() {} }],
    ),
  })
}

const field = page.getByRole('textbox')
const presetOf = (cash: string) => page.getByRole('button', { name: cash })
const confirm = page.getByRole('button', { name: '确定' })
/**
 * Waits for the first price to show, so that the steps after it find the buttons in place.
 */
const loadPresets = async () => {
  answerPresets(new Success(presetList))
  await expect.element(presetOf('￥100')).toBeVisible()
}

beforeEach(() => {
  vi.clearAllMocks()
  replaceSide(externalLinks, { open: openOutside })
})

test.each<[string, () => Promise<unknown>, string]>([
  ['nothing, and the first one for sale is chosen', loadPresets, '100.0'],
  [
    'an amount before those for sale arrive',
    async () => {
      // Typing comes first here, to show that the late list doesn't replace the amount.
      await field.fill('50')
      await loadPresets()
    },
    '50.0',
  ],
  [
    'an amount after those for sale have arrived',
    async () => {
      // A click alone, without any digit, already chooses the user's own amount. The first offered
      // amount must then stay unpressed when it arrives.
      await field.click()
      await loadPresets()
      await expect.element(presetOf('￥100')).toHaveAttribute('aria-pressed', 'false')
      // The field drops whatever isn't a digit, so '5x0' becomes '50' and is paid as 50.0.
      await field.fill('5x0')
    },
    '50.0',
  ],
  [
    'an amount, and then chooses one for sale',
    async () => {
      await loadPresets()
      await field.fill('50')
      await presetOf('￥12.5').click()
      await expect.element(field).toHaveValue('')
    },
    '12.5',
  ],
])('the user pays the chosen amount after typing %s', async (_name, choose, money) => {
  open()
  await choose()
  // An amount and a way are set by now, so only the missing consent can keep the button disabled.
  await expect.element(confirm).toBeDisabled()
  await page.getByRole('checkbox').click()
  await confirm.click()
  await vi.waitFor(() => expect(opened).toHaveBeenCalled())
  // The base is needed only if the address is relative; a full one ignores it.
  const address = new URL(opened.mock.lastCall![0], location.href)
  // A character other than a slash must stand before '/pay/card'. This proves that the path was
  // joined to a prefix, with one slash and not two.
  expect(address.pathname).toMatch(/[^/]\/pay\/card$/)
  // Spreading the parameters compares their order as well. The token contains '+', '/' and '='
  // because a '+' that isn't encoded would be read back as a space.
  expect([...address.searchParams]).toEqual([
    ['kind', '2'],
    ['money', money],
    ['fromkind', '1'],
    ['app_token', 'a+b/c='],
    ['MarketName', 'kairon'],
  ])
  // Opening the page has already asked for the user, so the count must start again before going
  // back.
  refreshUser.mockClear()
  router.back()
  await vi.waitFor(() => expect(refreshUser).toHaveBeenCalledOnce())
})

test('the balance is asked for again when the first answer after a top-up is lost', async () => {
  const states = replaceLifeCycle()
  open()
  await loadPresets()
  void router.navigate(new Web({ url: '/pay' }))
  await vi.waitFor(() => expect(opened).toHaveBeenCalled())
  refreshUser.mockClear()
  // Only the next answer fails. The one after it comes from the default of the mock and succeeds.
  refreshUser.mockResolvedValueOnce(new Failure())
  router.back()
  await vi.waitFor(() => expect(refreshUser).toHaveBeenCalledOnce())
  // Gives the page a turn to take in the failure before the app resumes.
  await wait(0)
  states.tell('resumed')
  await vi.waitFor(() => expect(refreshUser).toHaveBeenCalledTimes(2))
})

test('outside the app one pay page opens within the tap; too little money opens none', async () => {
  const states = replaceLifeCycle()
  open()
  await loadPresets()
  await page.getByRole('radio', { name: 'wallet' }).click()
  await page.getByRole('checkbox').click()
  // 5 is less than 10, so the prompt appears and no page opens.
  await presetOf('￥5').click()
  await confirm.click()
  expect(show).toHaveBeenCalledExactlyOnceWith('充值金额不能少于10', expect.anything())
  expect(openOutside).not.toHaveBeenCalled()
  await presetOf('￥12.5').click()
  // The plain element is clicked without awaiting, so all ten clicks happen in one go, well within
  // the 5000 ms. The next check also runs at once: it passes only if the page was opened during
  // the click itself.
  const button = confirm.element() as HTMLButtonElement
  for (let taps = 0; taps < 10; taps++) button.click()
  expect(openOutside).toHaveBeenCalledExactlyOnceWith(expect.stringContaining('/pay/wallet?money=12.5&'))
  // Leaving and resuming counts as a return and resets the wait. flushSync makes React apply each
  // state before the next step, so the click that follows opens a second page without any delay.
  for (const state of ['paused', 'resumed'] as const) flushSync(() => states.tell(state))
  button.click()
  expect(openOutside).toHaveBeenCalledTimes(2)
})

test.each([
  ['googleplay1', false],
  ['AppStore', false],
  ['AppGallery', true],
])(
  'the store %s has another top-up, which the app lacks; a switch may open ours: %s',
  async (channel, isOpened) => {
    // The subject is shared by the rows, and the row before has left the switch on.
    openControl.next({ isOpenGeneralRecharge: false } as OpenControlModel)
    open(channel)
    await expect.element(page.getByText('暂无数据')).toBeVisible()
    await expect.element(page.getByRole('button', { name: '返回' })).toBeVisible()
    // The switch changes while the page is open, so the page has to react to it without being
    // mounted again. Only AppGallery then gets the form, with its one confirm button.
    openControl.next({ isOpenGeneralRecharge: true } as OpenControlModel)
    await expect.poll(() => confirm.elements().length).toBe(isOpened ? 1 : 0)
  },
)
