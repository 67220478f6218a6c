/*
 * Tests the parts of the tab 我的 in a real browser, each mounted without the page around it. They
 * share one set of fake services and a fake router, whose mocks are set up at the top and cleared
 * before each test. A test first sets what the fakes answer, then mounts a component and waits for
 * the text or the calls that must follow.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { User } from '#/account/model/user.ts'
import { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import { userJson } from '#/account/test_account.ts'
import { AuthorType } from '#/account/type/author_type.ts'
import { NearKickoffApplyStatus } from '#/account/type/near_kickoff_apply_status.ts'
import { IAppService } from '#/core/contract/app_service.ts'
import { IAppearanceService } from '#/core/contract/appearance_service.ts'
import { IMembershipService } from '#/core/contract/membership_service.ts'
import type { OpenSwitches } from '#/core/contract/open_control_model.ts'
import { IUmengService } from '#/core/contract/umeng_service.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import type { KqRouterDelegate } from '#/framework/vq_router2/router_delegate.ts'
import type { RouterPage } from '#/framework/vq_router2/router_page.ts'
import { RouterContext, VisibleContext } from '#/framework/vq_router2/use_router.ts'
import type { VipBenefitModel } from '#/member/model/vip_benefit_model.ts'
import { QrCodeScanner, ScanLoginConfirm } from '#/member/routes.ts'
import { IMemberService } from '#/member/service/member_service.ts'
import { EntranceGrid } from '#/member/view/mine/entrance_grid.tsx'
import { MembershipCard } from '#/member/view/mine/membership_card.tsx'
import { MineHeader } from '#/member/view/mine/mine_header.tsx'
import { MoneyCard } from '#/member/view/mine/money_card.tsx'
import { MessageMain } from '#/pages/message.ts'

const getVipBenefits = vi.fn<() => Promise<Result<VipBenefitModel[]>>>()
const refreshUser = vi.fn(async () => new Success(new User()))
const navigate = vi.fn<(page: RouterPage) => Promise<unknown>>()
/**
 * Only navigate is faked. A component that calls another method of the router would fail here.
 */
const router = { navigate } as unknown as KqRouterDelegate
/**
 * The fake app service reads this at each call, so a test may set it after the services were
 * built, as long as it does so before mounting.
 */
let isAppStore: boolean
const buyVip = vi.fn()
const buyAdFree = vi.fn()
const services = servicesOf(
  [IAppService, { isAppStoreChannel: () => isAppStore }],
  [IAppearanceService, { getMonetaryUnit: () => '球币' }],
  [IMemberService, { getVipBenefits }],
  [IMembershipService, { buyVip, buyAdFree }],
  [
    IUserLoginManager,
    { user: new ValueSubject(new User()), refreshUser, untilLoginChanges: new AbortController().signal },
  ],
  [IUmengService, { addEvent() {} }],
)
/**
 * Overwrites fields on a user made from the common test JSON. Object.assign keeps the User
 * instance, while a spread copy would lose the getters and methods of its class.
 */
const userWith = (values: Partial<User>) => Object.assign(User.fromJson(userJson), values)

beforeEach(() => {
  // Clears the recorded calls but keeps the implementations. refreshUser therefore goes on
  // answering, and an answer given to navigate in one test lasts until another test replaces it.
  vi.clearAllMocks()
  isAppStore = false
})

/**
 * The switches not named here are undefined and so count as off.
 */
const allOn = {
  isOpenJcCalculator: true,
  isOpenMyRecordEntrance: true,
  isOpenMyGuessEntrance: true,
} as OpenSwitches
const author = { authorType: AuthorType.prospect }
const { applying, approved } = NearKickoffApplyStatus

/**
 * The titles in document order. A message count is part of the button's text, which is why the
 * table below expects "99消息通知".
 */
const titles = () =>
  page
    .getByRole('button')
    .elements()
    .map((button) => button.textContent)

test('the entrances of a reader, in their order', async () => {
  mount(<EntranceGrid user={userWith({})} switches={allOn} />, { services })
  // Joined into one string, so that a wrong order fails just as a missing entrance does. Polling
  // gives the first render time to finish.
  await expect
    .poll(() => titles().join())
    .toBe('惠vip会员,特惠券包商城,免广告,每日签到,我的文章,我的PK,查看记录,消息通知,我的关注,偏好设置')
})

// A row names only what differs: by default the user is a plain reader, the shop is not the strict
// one and the switches are allOn. The rows with a status show that approved adds 临场管理 for an
// author but nothing for a reader. The last two rows mark the limit of the badge: 99 is shown as
// it is, 100 becomes "99+".
test.each<[string, { user?: Partial<User>; shop?: true; switches?: OpenSwitches }, string]>([
  ['a reader from the strictest shop', { shop: true }, '计算器,我的PK,查看记录,消息通知'],
  ['an author from there', { shop: true, user: author }, '计算器,我的文章,我的PK,查看记录,消息通知'],
  ['a reader before the switches are known', { switches: {} as OpenSwitches }, '消息通知'],
  [
    'an author who applies',
    { user: { ...author, nearKickoffApplyStatus: applying } },
    '我的文章,开通临场,我的PK,查看记录,消息通知',
  ],
  [
    'an author with live comments',
    { user: { ...author, nearKickoffApplyStatus: approved } },
    '我的文章,临场管理,我的PK,查看记录,消息通知',
  ],
  [
    'a reader with the status of an author',
    { user: { nearKickoffApplyStatus: approved } },
    '我的文章,我的PK,查看记录,消息通知',
  ],
  ['a reader with 99 messages', { user: { msgCount: 99 } }, '我的文章,我的PK,查看记录,99消息通知'],
  ['a reader with 100 messages', { user: { msgCount: 100 } }, '我的文章,我的PK,查看记录,99+消息通知'],
])('what is offered to %s', async (_, { user = {}, shop = false, switches = allOn }, expected) => {
  isAppStore = shop
  mount(<EntranceGrid user={userWith(user)} switches={switches} />, { services })
  // Compares only the middle of the grid. Of the ten entrances in the test above, slice(4, -2)
  // drops 惠vip会员 to 每日签到 at the start and 我的关注 and 偏好设置 at the end, which leaves 我的文章, 我的PK, 查看记录
  // and 消息通知.
  await expect.poll(() => titles().slice(4, -2).join()).toBe(expected)
})

test('a user who has read their messages is loaded again', async () => {
  let close = (_: unknown) => {}
  // Keeps the message page "open": the navigation stays pending until close is called. The promise
  // runs its executor at once, so close is the real resolve before the click.
  navigate.mockReturnValue(new Promise((resolve) => (close = resolve)))
  mount(
    <RouterContext value={router}>
      <EntranceGrid user={userWith({})} switches={allOn} />
    </RouterContext>,
    { services },
  )
  await page.getByText('消息通知').click()
  expect(navigate).toHaveBeenCalledWith(new MessageMain())
  // While the messages are still open, loading the user again would be too early, as the count may
  // yet change.
  expect(refreshUser).not.toHaveBeenCalled()
  close(undefined)
  await vi.waitFor(() => expect(refreshUser).toHaveBeenCalledOnce())
})

// Only the first row holds a ticket. The others stand for an empty ticket, a code without "#" and
// a scanner left without a code.
test.each([
  ['kairon#abc#1', 'abc'],
  ['kairon#', undefined],
  ['kairon', undefined],
  [undefined, undefined],
])('the scanned code %j asks about the ticket %j', async (code, ticket) => {
  // Both navigations get this answer, but the header uses only that of the scanner.
  navigate.mockResolvedValue(code)
  mount(
    <RouterContext value={router}>
      <MineHeader user={userWith({})} />
    </RouterContext>,
    { services },
  )
  await page.getByRole('button', { name: '扫码登录' }).click()
  // The scanner is opened in every case, the confirmation only if there is a ticket to confirm.
  const expected = [
    new QrCodeScanner({ prefix: 'kairon' }),
    ...(ticket ? [new ScanLoginConfirm({ ticket })] : []),
  ]
  // Each call has a single argument, so flat() turns the list of calls into the list of pages in
  // the order they were opened.
  await expect.poll(() => navigate.mock.calls.flat()).toEqual(expected)
})

test('coins are grouped and rounded, and there may be no coupons', async () => {
  mount(<MoneyCard user={userWith({ yuanbao: 1234.567, couponNum: 0 })} />, { services })
  await expect.element(page.getByText('1,234.57')).toBeVisible()
  // Zero coupons are shown as a dash. The match is exact, so a dash inside a longer text doesn't
  // count.
  await expect.element(page.getByText('-', { exact: true })).toBeVisible()
})

const twoBenefits = new Success([{ name: '免广告' }, { name: '优惠券' }] as VipBenefitModel[])
/**
 * Months count from 0, so 11 is December. The division turns milliseconds into the seconds in
 * which the user's end time is kept, and the card shows 2026.12.22.
 */
const vipEndTime = new Date(2026, 11, 22).getTime() / 1000

// The last column lists the parts in bold, in their order. A former member still has an end time
// but is told the same as somebody logged out, since isVip decides. An end time of 0 means no date
// is shown.
test.each<[string, User | undefined, string, coloured: string[]]>([
  ['somebody logged out', undefined, '每日免单省2640球币 + 2权益', ['2640', '2']],
  ['a former member', userWith({ vipEndTime }), '每日免单省2640球币 + 2权益', ['2640', '2']],
  ['a member', userWith({ isVip: true, vipEndTime }), '已享2大尊贵权益 2026.12.22 到期', ['2']],
  ['a member for ever', userWith({ isVip: true, vipEndTime: 0 }), '已享2大尊贵权益', ['2']],
])('the membership as told to %s', async (_, user, pitch, coloured) => {
  getVipBenefits.mockResolvedValue(twoBenefits)
  mount(<MembershipCard user={user} />, { services })
  const card = page.getByRole('button').first()
  await expect.element(card).toBeVisible()
  // The card's text may contain invisible separators (U+2063). They are taken out, or the plain
  // sentence would not be found.
  expect(card.element().textContent?.replaceAll('\u2063', '')).toContain(pitch)
  expect([...card.element().querySelectorAll('b')].map((part) => part.textContent)).toEqual(coloured)
})

test('benefits that failed to load are asked for again when the tab is opened', async () => {
  getVipBenefits.mockResolvedValue(new Failure())
  // The word before the card tells the test which state has been drawn, even while the card itself
  // draws nothing.
  const draw = (isVisible: boolean) => (
    <VisibleContext value={isVisible}>
      {isVisible ? 'open' : 'covered'}
      <MembershipCard />
    </VisibleContext>
  )
  const view = mount(draw(true), { services })
  // The card takes no room.
  await expect.element(page.getByText('open')).toBeVisible()
  await expect.poll(() => page.getByText('open').element().childElementCount).toBe(0)
  // The good answer is set only after the card has been seen empty, so the benefits can't come
  // from the first load.
  getVipBenefits.mockResolvedValue(twoBenefits)
  // The tab must be covered and then opened again, because it is the change back to visible that
  // makes the card ask once more. Waiting for "covered" keeps the two renders apart.
  view.show(draw(false))
  await expect.element(page.getByText('covered')).toBeVisible()
  view.show(draw(true))
  await expect.element(page.getByRole('button').first()).toBeVisible()
})
