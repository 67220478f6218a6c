/*
 * Runs the topic page in a browser with the real router, bloc and widgets, while the servers, the
 * payments and the clock are replaced by small objects. `open` prepares a test: it queues the
 * server's answers and mounts the page at the path of topic 12. The answers are used up in order,
 * one for each load of the topic. The user, the settings, the toasts and the followed matches live
 * outside the tests, so what one test changes there can reach the next unless it is set again.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { User } from '#/account/model/user.ts'
import { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import { userJson } from '#/account/test_account.ts'
import { IAppService } from '#/core/contract/app_service.ts'
import { IAppearanceService } from '#/core/contract/appearance_service.ts'
import { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import { IPaymentService, type Payment, type PayOutcome } from '#/core/contract/payment_service.ts'
import { ITimeService } from '#/core/contract/time_service.ts'
import { IToastService } from '#/core/contract/toast_service.ts'
import { HttpResult } from '#/core/http/http_result.ts'
import { FollowUserService } from '#/core/service/follow_user_service.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import type { ForumConfigModel } from '#/forum/model/forum_config_model.ts'
import type { MatchModel } from '#/forum/model/match_info_model.ts'
import type { TopicDetailModel } from '#/forum/model/topic_detail_model.ts'
import { IForumConfigService } from '#/forum/service/forum_config_service.ts'
import { IForumRemoteService } from '#/forum/service/forum_remote_service.ts'
import { TopicDetailPage } from '#/forum/topic_detail/topic_detail_page.tsx'
import { FreeTopicViewType } from '#/forum/type/free_topic_view_type.ts'
import { PromoteStatusType } from '#/forum/type/promote_status_type.ts'
import { TopicReviewStatusType } from '#/forum/type/topic_review_status_type.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { dataOrThrow, Failure, type Result, Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { RoutePageStack } from '#/framework/vq_router2/route_page_stack.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { RouterHost } from '#/framework/vq_router2/router_host.tsx'
import { route } from '#/framework/vq_router2/router_page.ts'
import {
  BasketballMatchFollowService,
  FootballMatchFollowService,
} from '#/match/follow/match_follow_services.ts'
import { PlayType } from '#/match/type/play_type.ts'
import { CommunityTopicDetail } from '#/pages/forum.ts'
import { IPostCountsService, PostCountsService } from '#/post/service/post_counts_service.ts'
import { IPostService } from '#/post/service/post_service.ts'
import { IUnsentComments, UnsentComments } from '#/post/service/unsent_comments.ts'

/**
 * Noon in Beijing, outside the closing hours of `settings`, which last from 00:00 to 08:00 there.
 * Promotions can therefore be bought in these tests.
 */
const now = new Date('2026-12-31T12:00:00+08:00')
/**
 * Starts 30 hours and 5 minutes after `now`, so the countdown has to show more than 24 hours
 * without turning them into a day.
 */
const match: MatchModel = {
  sportsType: SportsType.football,
  scheduleId: 5,
  leagueId: 1,
  leagueName: 'Cup',
  matchTime: new Date(now.getTime() + (30 * 60 + 5) * 60_000),
  homeTeam: 'Leeds',
  awayTeam: 'York',
  matchState: 0,
  homeScore: 2,
  awayScore: 1,
}
/**
 * A topic for sale at 8 coins that isn't open yet: it has neither `content` nor a free way to open
 * it. The other topics in these tests are copies of it with some fields replaced.
 */
const paid: TopicDetailModel = {
  id: 12,
  title: 'Who wins?',
  author: { userId: 7, userName: 'Lin', isFollowed: false, fansNum: 0, totalQueryNum: 0 },
  ballPub: { pubId: 1, pubName: 'Cup' },
  commentNum: 0,
  likeNum: 0,
  browseNum: 0,
  queryNum: 0,
  yuanbao: 8,
  adTimeLeft: 0,
  timeDesc: '',
  isLike: false,
  isEnd: false,
  isCloseComment: false,
  canEdit: false,
  isMyTheme: false,
  matches: [{ match, options: [{ playType: PlayType.rq, goal: 0.5, optionIndex: 0 }] }],
}
/**
 * Meets every condition of `canBePromoted`: it has a price, belongs to the user, hasn't ended, has
 * passed its review, and its last promotion is no longer under way.
 */
const own: TopicDetailModel = {
  ...paid,
  isMyTheme: true,
  content: 'York is weak',
  reviewStatus: TopicReviewStatusType.pass,
  promoteStatus: PromoteStatusType.promoteEnd,
}
/**
 * Holds just the fields that matter here, hence the cast. An hour costs 10 coins, and 3 hours are
 * the most that can be bought.
 */
const settings = {
  themeTopYuanbao: 10,
  themeTopMaxHours: 3,
  closeThemeAdBegin: 0,
  closeThemeAdHours: 8,
} as ForumConfigModel

/**
 * The login manager and the current user service share this subject, so one call of `next`
 * switches the user for the whole page.
 */
const user = new ValueSubject<User | undefined>(undefined)
const getTopicDetail = vi.fn<() => Promise<Result<TopicDetailModel>>>()
/**
 * Stands in for `unlockTopic` too, so its calls may come from either purchase.
 */
const promoteTopic = vi.fn(async () => new Success(new HttpResult({ result: true })))
/**
 * Has no answer by default. A sale asks twice, for the offer and again for the check of the price,
 * so a test has to provide for both.
 */
const loadSettings = vi.fn<() => Promise<Result<ForumConfigModel>>>()
const showToast = vi.fn()
const follows = { wantedScheduleIdsController: new ValueSubject<readonly number[]>([]) }

// The router needs this registration to find the page, so it must run before the first `open`.
PageRouter.register(route(CommunityTopicDetail, ({ id }) => <TopicDetailPage id={id} />))

// Logs the first user in again, as a test may have switched to another one. `getTopicDetail` isn't
// cleared here because `open` resets it.
beforeEach(() => {
  user.next(User.fromJson(userJson))
  promoteTopic.mockClear()
  showToast.mockClear()
})

/** Pays for a user who confirms every question. */
async function pay({ confirm, price, loadPrice, send }: Payment): Promise<PayOutcome> {
  // `confirm` must come first, since it sets the hours from which both prices are worked out.
  if (confirm && !(await confirm(user.value!))) return { kind: 'stopped' }
  // An unlock has no `loadPrice` and goes straight on to `send`. A payment that has one must have
  // `price` too.
  if (loadPrice && dataOrThrow(await loadPrice()) !== price!()) return { kind: 'changed' }
  await send()
  return { kind: 'paid' }
}

function open(...answers: (TopicDetailModel | Failure)[]) {
  // Also drops the answers that an earlier test left unused.
  getTopicDetail.mockReset()
  for (const answer of answers)
    getTopicDetail.mockResolvedValueOnce(answer instanceof Failure ? answer : new Success(answer))
  // A load beyond the listed answers stays pending for good, which lets a test look at the page
  // while it waits for the server.
  getTopicDetail.mockReturnValue(new Promise(() => {}))
  const remote = {
    getTopicDetail,
    promoteTopic,
    unlockTopic: promoteTopic,
    // Fails in every test, so the promotion below is also proof that an offer works without a
    // begin time.
    getPromoteTopicBeginTime: async () => new Failure(),
    dispose() {},
  }
  // The path is set before the host is mounted, so that the page opens on this topic at once.
  router.setNewRoutePath(new RoutePageStack('/communitytopicdetail?id=12'))
  mount(
    <div style={{ position: 'fixed', inset: 0 }}>
      <RouterHost
        isLoggedIn
        loginPage={() => null}
        homeLocation="/communitytopicdetail"
        failure={() => null}
      />
    </div>,
    {
      services: servicesOf(
        [IUserLoginManager, { user }],
        [ICurrentUserService, { user }],
        [IFollowUserService, new FollowUserService()],
        [IForumRemoteService, remote],
        [IForumConfigService, { forumConfig: new ValueSubject(settings), load: loadSettings }],
        [IPaymentService, { pay } as IPaymentService],
        [IPostCountsService, new PostCountsService()],
        [IUnsentComments, new UnsentComments({ user: new ValueSubject(undefined) })],
        [IPostService, { like: async () => new Success(undefined), dispose() {} }],
        [IAppearanceService, { getMonetaryUnit: () => '球币' }],
        [
          IAppService,
          {
            languageType: new ValueSubject<LanguageType | undefined>(LanguageType.mandarin),
            isAppStoreChannel: () => false,
            isGooglePlayChannel: () => false,
          },
        ],
        [ITimeService, { now: () => now }],
        [IToastService, { show: showToast }],
        [FootballMatchFollowService, follows],
        [BasketballMatchFollowService, follows],
      ),
    },
  )
}

const button = (name: string | RegExp) => page.getByRole('button', { name })
/**
 * A locator looks for its element anew at each use, so it can be defined before any page is
 * mounted.
 */
const section = page.getByRole('heading', { name: '推荐理由' })

// Each row replaces fields of `paid`, then lists texts of the section and the label of the button
// to pay or promote, if there should be one. The topic opened by a like still costs 8 coins and
// keeps its button; the one opened by a follow costs 0 and has none.
test.each<[string, Partial<TopicDetailModel>, shown: string[], action?: string]>([
  ['for coins', {}, ['距开赛截止30时05分00秒', '解锁后可查看选项和分析'], '立即解锁'],
  ['for coins, afterwards', { isEnd: true, queryNum: 3 }, ['打赏后可查看选项和分析已有3人查看'], '打赏查看'],
  ['by a like or coins', { freeViewType: FreeTopicViewType.like }, ['点赞鼓励显示隐藏内容'], '立即解锁'],
  ['by a follow', { freeViewType: FreeTopicViewType.follow, yuanbao: 0 }, ['关注作者显示隐藏内容']],
  ['already', { content: 'York is weak' }, ['York is weak', '让球Leeds(让半球)']],
  ['to its author', own, ['York is weak'], '我要推广'],
  [
    'to its author, while it is promoted',
    { ...own, promoteStatus: PromoteStatusType.inQueue },
    ['York is weak'],
  ],
])('a topic opens %s', async (_, topic, shown, action) => {
  open({ ...paid, ...topic })
  await expect.element(section).toBeVisible()
  // Reads the text of the section as a whole, because a line such as the countdown is split over
  // several elements.
  for (const text of shown)
    await expect.poll(() => section.element().parentElement!.textContent).toContain(text)
  // Searches for all three labels at once, so a wrong button or an extra one fails the test too.
  const actions = button(/立即解锁|打赏查看|我要推广/).elements()
  expect(actions.map((it) => it.textContent)).toEqual(action ? [action] : [])
})

test('a paid topic isn’t sold again while it can’t be loaded', async () => {
  // The answers serve the first load, the reload after the payment, and the user's own attempt to
  // load again.
  open(paid, new Failure({ message: 'No network' }), { ...paid, content: 'York is weak' })
  await userEvent.click(button('立即解锁'))
  await expect.element(button('重新加载')).toBeVisible()
  // The failed reload brought no new topic, so the one marked in `paidTopic` still counts.
  expect(button('立即解锁').query()).toBeNull()
  expect(showToast).toHaveBeenCalledWith('No network', expect.anything())
  await userEvent.click(button('重新加载'))
  await expect.element(page.getByText('York is weak')).toBeVisible()
})

test('a user doesn’t see what another one has opened on this phone', async () => {
  // With a single answer, the load for the second user stays pending, and that is the moment under
  // test.
  open({ ...paid, content: 'York is weak' })
  await expect.element(page.getByText('York is weak')).toBeVisible()
  user.next(User.fromJson({ ...userJson, userId: 9 }))
  // The servers haven't answered the new user yet.
  await vi.waitFor(() => expect(page.getByText('York is weak').query()).toBeNull())
  // The second load was started by the change of user alone.
  expect(getTopicDetail).toHaveBeenCalledTimes(2)
})

test('a promotion is sold at the current price, and isn’t sold while that is unknown', async () => {
  // The second answer is for the reload after the sale. The attempts that stop before it don't
  // load the topic.
  open(own, own)
  loadSettings.mockResolvedValueOnce(new Failure({ message: 'No network' }))
  await userEvent.click(button('我要推广'))
  await vi.waitFor(() => expect(showToast).toHaveBeenCalledWith('No network', expect.anything()))
  expect(page.getByRole('dialog').query()).toBeNull()

  // With 0 hours allowed there is nothing to choose, so the dialog opens but can't be confirmed.
  loadSettings.mockResolvedValueOnce(new Success({ ...settings, themeTopMaxHours: 0 }))
  await userEvent.click(button('我要推广'))
  await expect.element(button('确定申请推广')).toBeDisabled()
  // Leaves the dialog, which ends this attempt before the next one begins.
  router.back()

  // Serves the offer only. The dialog starts at 1 hour for 20 coins, and 3 hours make 60.
  loadSettings.mockResolvedValueOnce(new Success({ ...settings, themeTopYuanbao: 20 }))
  await userEvent.click(button('我要推广'))
  await expect.element(page.getByText('合计：20球币')).toBeVisible()
  await userEvent.click(button('1小时'))
  await userEvent.click(page.getByRole('option', { name: '3小时' }))
  await expect.element(page.getByText('合计：60球币')).toBeVisible()
  // The price rises while the author thinks about it.
  loadSettings.mockResolvedValue(new Success({ ...settings, themeTopYuanbao: 30 }))
  // The check now finds 90 instead of the agreed 60. A new dialog opens at 1 hour for 30 coins,
  // and nothing has been sent yet.
  await userEvent.click(button('确定申请推广'))
  await expect.element(page.getByText('合计：30球币')).toBeVisible()
  expect(promoteTopic).not.toHaveBeenCalled()
  // The old dialog may still be in the document, so the last button is the one of the new dialog.
  await userEvent.click(button('确定申请推广').last())
  // Topic 12 is promoted for the 1 hour of the second dialog, not for the 3 hours chosen in the
  // first.
  await vi.waitFor(() => expect(promoteTopic.mock.calls).toEqual([[12, 1]]))
})

const { basketball } = SportsType
// The score appears while a match runs and after it is over. An unknown state such as 77 must give
// a dash rather than a score.
test.each<[string, Partial<MatchModel>, shown: string, hasStar: boolean]>([
  ['not started', {}, 'CupLeeds VS York', true],
  ['running', { matchState: 3 }, 'Cup下Leeds 2:1 York', true],
  ['over', { matchState: -1 }, 'Cup完Leeds 2:1 York', false],
  ['over, and followed', { matchState: -1, scheduleId: 6 }, 'Cup完Leeds 2:1 York', true],
  ['postponed', { matchState: -14 }, 'CupLeeds 推迟 York', false],
  ['of a status to come', { matchState: 77 }, 'CupLeeds – York', false],
  ['of basketball, at half-time', { sportsType: basketball, matchState: 50 }, 'Cup中场Leeds 2:1 York', true],
])('a match that is %s', async (_, state, shown, hasStar) => {
  // Match 6 is followed and match 5 isn't, so of the two matches that are over only the followed
  // one keeps its star.
  follows.wantedScheduleIdsController.next([6])
  // The time is cleared so that the expected texts needn't contain a date.
  open({ ...paid, matches: [{ match: { ...match, matchTime: undefined, ...state }, options: [] }] })
  const card = page.getByRole('listitem')
  await expect.element(card).toHaveTextContent(shown)
  expect(button('关注比赛').elements()).toHaveLength(hasStar ? 1 : 0)
})
