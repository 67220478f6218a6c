/*
 * Mounts the ranking, the list of followed authors and the homepage in a real browser, with a fake
 * forum service behind them. One subject holds the logged-in user for both account services, and a
 * real FollowUserService carries the follow changes. The tests push values into these two and then
 * look at what the mounted page shows or which requests it makes. Each test starts logged out, so
 * one that needs a reader logs in itself.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { User } from '#/account/model/user.ts'
import { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import { userJson } from '#/account/test_account.ts'
import { IAppearanceService } from '#/core/contract/appearance_service.ts'
import { IBlacklistService } from '#/core/contract/blacklist_service.ts'
import { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import { IToastService } from '#/core/contract/toast_service.ts'
import { IUmengService } from '#/core/contract/umeng_service.ts'
import { FollowUserService } from '#/core/service/follow_user_service.ts'
import { FollowedUserType } from '#/core/type/followed_user_type.ts'
import { ForumFocusPage } from '#/forum/focus/forum_focus_page.tsx'
import type { TopicModel } from '#/forum/model/topic_models.ts'
import type { ForumFocusModel, ForumRankModel, PersonalHomePageModel } from '#/forum/model/user_models.ts'
import { PersonalHomePagePage } from '#/forum/personal_homepage/personal_home_page_page.tsx'
import { ForumRankPage } from '#/forum/rank/forum_rank_page.tsx'
import { CommunityMain } from '#/forum/routes.ts'
import { IForumRemoteService } from '#/forum/service/forum_remote_service.ts'
import type { ForumRankType } from '#/forum/type/forum_rank_type.ts'
import { servicesOf } from '#/framework/vq/mount.tsx'
import { Paging } from '#/framework/vq/paging.ts'
import { type Result, Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { mountAt } from '#/framework/vq_router2/mount_at.tsx'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { route } from '#/framework/vq_router2/router_page.ts'
import { PersonalHomePage } from '#/pages/forum.ts'
import { Login } from '#/pages/member.ts'
import { IPostService } from '#/post/service/post_service.ts'

const readerId = 1
const blockedId = 4
/**
 * Both the login manager and the current user service get this subject, so that they can't
 * disagree about who is logged in.
 */
const user = new ValueSubject<User | undefined>(undefined)
const logIn = (userId: number) => user.next(User.fromJson({ ...userJson, userId }))
const followUserService = new FollowUserService()
/**
 * The kind is the forum unless a test names another one, because follows are kept per kind.
 */
const setFollow = (userId: number, isFollowed: boolean, kind = FollowedUserType.forum) =>
  followUserService.setFollowUser({ userId, kind, isFollowed })

const author = (userId: number) => ({ userId, userName: `Author ${userId}`, isFollowed: false, desc: '' })
/**
 * The win rate of 200 / 3 has endless decimals (66.666…), so the football ranking has to round it
 * to 66.67%.
 */
const rankedAuthor = (userId: number, rankType: ForumRankType): ForumRankModel => ({
  ...author(userId),
  rankType,
  queryNum: 10,
  likeNum: 0,
  publishNum: 10,
  winRate: 200 / 3,
  straightWin: 0,
})
const followedAuthor = (userId: number): ForumFocusModel => ({
  ...author(userId),
  isFollowed: true,
  publishNum: 0,
  straightWin: 0,
  emptyDays: 5,
})
const person = (userId: number): PersonalHomePageModel => ({
  ...author(userId),
  fansNum: 0,
  queryNum: 0,
  straightWin: 0,
  introduction: '',
  isPush: false,
  publishNum: 4,
  commentNum: 7,
  isShowComment: true,
  isShowQianZhan: false,
  qianzhanNum: 0,
  isVerify: false,
  tagId: 0,
})

/**
 * The author is the user whose homepage is open. For the blocked user, this gives a topic that a
 * filter for blocked authors would hide.
 */
const topicOf = (userId: number): TopicModel => ({
  id: 5,
  title: 'Title',
  author: author(userId),
  ballPub: { pubId: 3, pubName: 'Board' },
  commentNum: 0,
  likeNum: 0,
  browseNum: 0,
  queryNum: 0,
  yuanbao: 0,
  isAd: false,
  timeDesc: 'today',
  isTop: false,
})

const service = {
  // The list contains the reader too, so that one of the two rows is the reader's own.
  getRankList: async (type: ForumRankType) =>
    new Success([rankedAuthor(readerId, type), rankedAuthor(2, type)]),
  getFocusUserList: vi.fn<() => Promise<Result<Paging<ForumFocusModel>>>>(),
  getPersonalHomepageInfo: vi.fn<(userId: number) => Promise<Result<PersonalHomePageModel>>>(),
  getUserPublishPaging: async (userId: number) => new Success(new Paging([topicOf(userId)])),
  pushUser: vi.fn(async () => new Success()),
  dispose() {},
} satisfies Partial<IForumRemoteService>

/**
 * The route reads this variable when it renders, so a test can put another page at the same
 * location without registering routes again.
 */
let view = <></>
PageRouter.register({
  ...route(CommunityMain, () => view),
  ...route(PersonalHomePage, ({ userId }) => <PersonalHomePagePage userId={userId} />),
  ...route(Login, () => 'log in'),
})

/**
 * The view has to be set before mounting. The homepage tests leave out the second argument,
 * because their location leads to a route of its own.
 */
function open(location: string, home = <></>) {
  view = home
  mountAt(location, {
    services: servicesOf(
      [IUserLoginManager, { user }],
      [ICurrentUserService, { user }],
      [IFollowUserService, followUserService],
      [IForumRemoteService, service],
      [IPostService, { dispose() {} }],
      [IBlacklistService, { blacklists: () => new ValueSubject([{ id: blockedId, name: '' }]) }],
      [IAppearanceService, { getMonetaryUnit: () => '' }],
      [IToastService, { show: () => () => {} }],
      [IUmengService, { addEvent() {} }],
    ),
  })
}
const button = (name: string | RegExp) => page.getByRole('button', { name })
/**
 * A string as the name would also match a part of a longer name. The anchors demand the whole
 * label, and the plus sign is escaped because it has a meaning in a pattern.
 */
const follow = button(/^\+关注$/)
const followed = button('已关注')
const bell = button('新话题提醒')

beforeEach(() => {
  // This forgets the recorded calls but keeps the implementations, so pushUser still succeeds in
  // each test.
  vi.clearAllMocks()
  user.next(undefined)
  service.getPersonalHomepageInfo.mockImplementation(async (userId) => new Success(person(userId)))
})

test('a ranking shows the figures that it is based on, and users can’t follow themselves', async () => {
  logIn(readerId)
  open('/communitymain', <ForumRankPage />)
  // The ranking that opens first is based on views: the last 10 in the text is queryNum.
  await expect.element(button('Author 2')).toHaveTextContent('Author 2近10天被查看10')
  await userEvent.click(page.getByRole('radio', { name: '足球' }))
  const row = button('Author 2')
  // The football ranking is based on results: 10 matches from publishNum, the rounded win rate,
  // and a winning streak of 0.
  await expect.element(row).toHaveTextContent('Author 2近10天10场胜率66.67%0连红')
  // Only the number of matches is highlighted, not the number of days.
  expect([...row.element().querySelectorAll('b')].map((it) => it.textContent)).toEqual([
    '10',
    '66.67%',
    '0连红',
  ])
  // Two rows but one button: the reader's own row has none.
  expect(follow.elements()).toHaveLength(1)

  // Neither of these may change the button of author 2. The first is a follow in the list of
  // another kind, and the second is for another author.
  setFollow(2, true, FollowedUserType.guess)
  setFollow(3, true)
  await expect.element(follow).toBeVisible()
  // Now both the author and the kind fit, so the label changes without a new request for the
  // ranking.
  setFollow(2, true)
  await expect.element(followed).toBeVisible()
})

test('an author followed on another page appears in the list when the user is at its top', async () => {
  // The authors have the ids 10 to 29, enough rows to make the list scroll.
  const everybody = Array.from({ length: 20 }, (_, index) => followedAuthor(index + 10))
  // The second answer differs from the first only by author 2 at its front, so a row for author 2
  // proves that the list was loaded again.
  service.getFocusUserList
    .mockResolvedValueOnce(new Success(new Paging(everybody)))
    .mockResolvedValueOnce(new Success(new Paging([followedAuthor(2), ...everybody])))
  logIn(readerId)
  open('/communitymain', <ForumFocusPage />)
  await expect.element(button('Author 10')).toBeVisible()
  // The scrolling element has no role or name to find it by, so it is recognised by its style and
  // by content that is taller than itself.
  const scroller = [...document.querySelectorAll('div')].find(
    (it) => getComputedStyle(it).overflowY === 'auto' && it.scrollHeight > it.clientHeight,
  )!
  scroller.scrollTop = 300
  await expect.element(button('Author 20')).toBeVisible()
  // Both changes arrive while the list is scrolled down. A reload now would move the rows under
  // the reader's finger, so it has to wait.
  setFollow(10, false)
  setFollow(2, true)
  // One frame gives a wrong early request the time to happen before the calls are counted.
  await new Promise(requestAnimationFrame)
  expect(service.getFocusUserList).toHaveBeenCalledOnce()
  scroller.scrollTop = 0
  // The pattern is anchored because the plain text would also match Author 20 to Author 29.
  await expect.element(button(/^Author 2$/)).toBeVisible()
  expect(service.getFocusUserList).toHaveBeenCalledTimes(2)
})

test('a homepage stays when its reader logs in, and disappears when another user takes over', async () => {
  open('/personalhomepage?userId=2')
  const heading = page.getByRole('heading', { name: 'Author 2' })
  await expect.element(heading).toBeVisible()
  // A promise that never settles keeps a reload pending, so what the page shows meanwhile can't
  // come from a new answer. The two queued values serve the second and the third request.
  const hanging = new Promise<never>(() => {})
  service.getPersonalHomepageInfo.mockReturnValueOnce(hanging).mockReturnValueOnce(hanging)
  logIn(readerId)
  // The first call came from opening the page and the second from the login. Waiting for it makes
  // sure that the reload is under way before the heading is checked.
  await expect.poll(() => service.getPersonalHomepageInfo.mock.calls.length).toBe(2)
  await expect.element(heading).toBeVisible()
  // The change from reader 1 to user 3 must clear the page at once, although the third request is
  // pending as well.
  logIn(3)
  await expect.element(heading).not.toBeInTheDocument()
})

test('the homepage of a blocked user still shows what that user writes', async () => {
  // User 4 is in the blacklist that the fake service returns, and the topic is by that same user.
  open(`/personalhomepage?userId=${blockedId}`)
  await expect.element(button('Title')).toBeVisible()
})

// The last column lists the expected arguments of pushUser. Another reader turns the bell on for
// author 2, while an author who logs in on the own homepage causes no call.
test.each([
  ['another reader', readerId, [[2, true]]],
  ['the author', 2, []],
])('the bell asks for a login, and then does the right thing for %s', async (_name, userId, pushed) => {
  open('/personalhomepage?userId=2')
  await userEvent.click(bell)
  await expect.element(page.getByText('log in')).toBeVisible()
  // The login comes before the pop, so the homepage already has a user when the login page closes.
  logIn(userId)
  router.pop()
  await expect.element(page.getByText('log in')).not.toBeInTheDocument()
  await expect.poll(() => service.pushUser.mock.calls).toEqual(pushed)
  // The length also gives the number of bells: one for another reader, and none for the author.
  expect(bell.elements()).toHaveLength(pushed.length)
})
