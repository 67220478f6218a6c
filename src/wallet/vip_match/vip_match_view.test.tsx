/*
 * Mounts the whole tab in a browser with faked services and checks what a user sees before and
 * after a purchase, a refusal and a logout. The tests steer it through a few shared variables: the
 * user on the phone, the user as the server knows them, the reply with the detail, and the mocks
 * for prices and payment. They are set up anew before each test, and a test changes them before or
 * after it opens the tab. A table at the end checks which words the cards show for various data.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { User } from '#/account/model/user.ts'
import { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import { userJson } from '#/account/test_account.ts'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { IAppearanceService } from '#/core/contract/appearance_service.ts'
import type { OpenControlModel } from '#/core/contract/open_control_model.ts'
import { IPaymentService, type Payment, type PayOutcome } from '#/core/contract/payment_service.ts'
import { IToastService } from '#/core/contract/toast_service.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { toVipBlock, type VipBlockModel } from '#/wallet/membership/package_models.ts'
import { IWalletService } from '#/wallet/service/wallet_service.ts'
import { toVipMatchDetail } from '#/wallet/vip_match/vip_match_models.ts'
import { VipMatchView } from '#/wallet/vip_match/vip_match_view.tsx'

const userWith = (more: object) => User.fromJson({ ...userJson, ...more })
/**
 * The two differ only in `IsVip`. Going from one to the other thus shows that a changed membership
 * alone makes the tab load again.
 */
const [buyer, member] = [userWith({}), userWith({ IsVip: true })]
/**
 * The month is marked as the default, so the tests choose the year to tell a kept choice from a
 * fresh one.
 */
const month = { Id: 1, Name: '月卡', OYuanbao: 24, Default: 1 }
const year = { Id: 2, Name: '年卡', OYuanbao: 198 }

const getVipBlockList = vi.fn<() => Promise<Result<VipBlockModel[]>>>()
const pay = vi.fn<(payment: Payment<unknown>) => Promise<PayOutcome<never>>>()
let user: ValueSubject<User | undefined>
/** The user as the server knows them. */
let current: User
let reply: object

beforeEach(() => {
  // This forgets the recorded calls but not the answers that were set. The prices are therefore
  // set again below, as one test makes them fail.
  vi.clearAllMocks()
  getVipBlockList.mockResolvedValue(new Success([month, year].map(toVipBlock)))
  current = buyer
  user = new ValueSubject<User | undefined>(buyer)
  reply = {}
})

/**
 * `reply` and `current` are read when the fakes are called, not here, so a test can still change
 * them after opening.
 */
function open() {
  const refreshUser = async () => {
    // The user is published before the promise resolves, so the tab's bloc hears of a new
    // membership through its subscription.
    user.next(current)
    return new Success(current)
  }
  const services = servicesOf(
    [
      IWalletService,
      { getVipBlockList, getVipMatchDetail: async () => new Success(toVipMatchDetail(reply)) },
    ],
    [IPaymentService, { pay: pay as never }],
    [IUserLoginManager, { user, refreshUser }],
    [IAppConfigService, { openControl: new ValueSubject({} as OpenControlModel) }],
    [IAppearanceService, { getMonetaryUnit: () => '球币' }],
    [IToastService, { show: vi.fn() }],
  )
  mount(<VipMatchView sportsType={SportsType.football} scheduleId={5} />, { services })
}

/**
 * Locators search the page anew at each use, so they can be made before anything is mounted. This
 * button belongs to the offer, the next one to the analysis.
 */
const buy = page.getByRole('button', { name: '立即开通VIP' })
const analysis = page.getByRole('button', { name: '了解更多' })

test('after a login to buy, the package is still chosen; when it is paid for, the analysis appears', async () => {
  user.next(undefined)
  open()
  await page.getByText('年卡').click()
  // The login changes the user's id but brings no membership. The bloc then keeps the old content
  // while it loads, so the offer stays mounted with its choice.
  pay.mockImplementationOnce(async () => {
    user.next(buyer)
    return { kind: 'loggedIn' }
  })
  await buy.click()
  // The new detail after the login makes the offer renew its prices. The choice is only worth
  // checking once they have been requested again.
  await vi.waitFor(() => expect(getVipBlockList.mock.calls.length).toBeGreaterThan(1))
  await expect.element(page.getByRole('radio', { name: '年卡' })).toBeChecked()

  pay.mockImplementationOnce(async () => {
    current = member
    user.next(member)
    return { kind: 'paid' }
  })
  await buy.click()
  await expect.element(analysis).toBeVisible()
  await expect.element(buy).not.toBeInTheDocument()
  expect(pay.mock.calls.map(([payment]) => payment.which!())).toEqual(['年卡', '年卡'])

  // The logout takes the unlocked content away at once, and the detail that loads next is locked
  // again.
  user.next(undefined)
  await expect.element(buy).toBeVisible()
})

test('a member is offered nothing, even if the phone doesn’t know of the membership yet', async () => {
  // The phone still holds the buyer here. The offer appears first, its loading of the packages
  // refreshes the user, and the membership found that way unlocks the tab.
  current = member
  open()
  await expect.element(analysis).toBeVisible()
})

test('after a refusal the prices are loaded again, and old ones are not for sale', async () => {
  open()
  await expect.element(buy).toBeEnabled()
  getVipBlockList.mockResolvedValue(new Failure({ message: 'offline' }))
  // Any outcome but `stopped` loads the detail again, and the new detail renews the prices. As
  // that fails, the packages vanish and nothing is left to buy.
  pay.mockResolvedValueOnce({ kind: 'refused', reply: {} as never })
  await buy.click()
  await expect.element(buy).toBeDisabled()
  getVipBlockList.mockResolvedValue(new Success([toVipBlock({ ...month, OYuanbao: 30 })]))
  await page.getByText('offline').click()
  await expect.element(page.getByText('30球币')).toBeVisible()
  await expect.element(buy).toBeEnabled()
})

// Each row holds a name, the server's data for the analysis, and the words expected in the cards
// in their order on the page.
test.each([
  ['no data', {}, []],
  [
    'only the result of the model',
    { GmmModelData: { Result: '主队不败' } },
    ['GMM模型', '0%', '进球率', '0%', '0%', '失球率', '0%', '0%', '大球率', '0%', '主队不败'],
  ],
  [
    'shares that have to be rounded',
    { GmmModelData: { HomeOdds: { GoalOdds: 0.456, BigOdds: 0.285 } } },
    ['GMM模型', '46%', '进球率', '0%', '0%', '失球率', '0%', '29%', '大球率', '0%'],
  ],
  ['a warning without words', { ExtremeWarning: { Warning: '' } }, ['极限预警']],
  ['a change without its record before one with it', { DataAnomaly: { DataChange: [{}, change(1)] } }, []],
  [
    'a change of no kind',
    { DataAnomaly: { DataChange: [change(2), change(undefined)] } },
    ['数据异动', '0.82', '0.98', '水位'],
  ],
  [
    'a split that nobody has voted on',
    { PredictData: { StatData: [{ Goal: 2.5, HTxt: '大', GTxt: '小' }] } },
    ['预测分布', '大', '0人', '2.5', '小', '0人'],
  ],
])('with %s members see the right cards', async (_name, data, shown) => {
  // `IsShow` unlocks the analysis for everybody, so the user can remain the buyer.
  reply = { IsShow: true, VipMatchDetailData: data }
  open()
  await expect.element(analysis).toBeVisible()
  // The last section is the strip of benefits, which is there with any data. Only the cards before
  // it are compared.
  const cards = [...document.querySelectorAll('section')].slice(0, -1)
  expect(cards.flatMap(wordsOf).filter((word) => word !== '查看更多 >')).toEqual(shown)
})

/**
 * Without a kind the entry keeps its records, so it gets past the card's condition and is dropped
 * only as a row.
 */
function change(ChangeKind: number | undefined) {
  return { Records: { ChangeKind, FirstValue: '0.82', LiveValue: '0.98', Explain: '水位' } }
}

/** The texts inside the element, in their order. */
function wordsOf(element: Element): string[] {
  const words: string[] = []
  const walker = document.createTreeWalker(element, NodeFilter.SHOW_TEXT)
  while (walker.nextNode()) words.push(walker.currentNode.textContent!)
  return words
}
