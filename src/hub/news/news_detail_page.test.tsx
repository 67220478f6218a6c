/*
 * Runs the article page in a real browser, behind the real router and follow service but with a
 * stubbed remote service. The first test covers the author in the bar and the follow state, the
 * second the reload for another user and what an author sees on an own article. Both start through
 * `open` and drive the page by sending values into the module's `user` subject and
 * `followUserService`.
 */
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { User } from '#/account/model/user.ts'
import { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import { userJson } from '#/account/test_account.ts'
import { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import { FollowUserService } from '#/core/service/follow_user_service.ts'
import { FollowedUserType } from '#/core/type/followed_user_type.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { RoutePageStack } from '#/framework/vq_router2/route_page_stack.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { RouterHost } from '#/framework/vq_router2/router_host.tsx'
import { route } from '#/framework/vq_router2/router_page.ts'
import { NewsDetailPage } from '#/hub/news/news_detail_page.tsx'
import type { NewsDetailModel } from '#/hub/news/news_model.ts'
import { HubNewsDetail } from '#/hub/routes.ts'
import { IHubRemoteService } from '#/hub/service/hub_remote_service.ts'
import { Report } from '#/pages/member.ts'
import { IPostCountsService, PostCountsService } from '#/post/service/post_counts_service.ts'
import { IPostService } from '#/post/service/post_service.ts'
import { IUnsentComments, UnsentComments } from '#/post/service/unsent_comments.ts'

const writerId = 7
/**
 * The sixty paragraphs make the page long enough for the author's row to leave the view when the
 * link at the end is reached. `isLike` is true just for a signed-in reader, so the like button
 * reveals for whom the article was loaded.
 */
const articleFor = (reader?: User): NewsDetailModel => ({
  newsId: 12,
  title: 'Derby',
  browseNum: 0,
  commentNum: 0,
  author: { userId: writerId, userName: 'Lin', isFollowed: false },
  content: `${'<p>text</p>'.repeat(60)}<a href="/report?kind=1&id=1">win!</a>`,
  likeNum: 3,
  isLike: reader !== undefined,
  ballPubName: 'Cup',
})

const user = new ValueSubject<User | undefined>(undefined)
const followUserService = new FollowUserService()
PageRouter.register({
  ...route(HubNewsDetail, ({ newsId }) => <NewsDetailPage newsId={newsId} />),
  ...route(Report, ({ kind, id }) => <p>{`report ${kind} ${id}`}</p>),
})

function open() {
  // The subject is shared by the tests, so it goes back to signed out before the page is mounted.
  user.next(undefined)
  // A fresh stack with the article as its sole page, which is why a length of 1 later means that
  // nothing was opened.
  router.setNewRoutePath(new RoutePageStack('/hubnewsdetail?newsId=12'))
  mount(
    <div style={{ position: 'fixed', inset: 0 }}>
      <RouterHost isLoggedIn loginPage={() => null} homeLocation="/hubnewsdetail" failure={() => null} />
    </div>,
    {
      services: servicesOf(
        [IUserLoginManager, { user }],
        [ICurrentUserService, { user }],
        [IFollowUserService, followUserService],
        [IHubRemoteService, { getNewsDetail: async () => new Success(articleFor(user.value)), dispose() {} }],
        [IPostCountsService, new PostCountsService()],
        [IUnsentComments, new UnsentComments({ user: new ValueSubject(undefined) })],
        [IPostService, { dispose() {} }],
      ),
    },
  )
}

/**
 * `exact` keeps a name from matching longer names that contain it.
 */
const button = (name: string) => page.getByRole('button', { name, exact: true })
const bar = page.getByRole('banner')

test('the author appears in the bar when scrolled out of sight, and both buttons show whether the author is followed', async () => {
  open()
  await expect.element(button('+关注')).toBeVisible()
  // The article has no `addTime`, so nothing stands before the first space.
  expect(page.getByText('发布').element().textContent).toBe(' 发布 #Cup')
  await expect.element(bar.getByText('Lin')).not.toBeVisible()

  // Neither this event nor the next may change the button: this one has the right user but another
  // kind, the next one another user.
  followUserService.setFollowUser({ userId: writerId, isFollowed: true, kind: FollowedUserType.guess })
  followUserService.setFollowUser({ userId: 8, isFollowed: true })
  await expect.element(button('+关注')).toBeVisible()
  // User and kind both match now, so the label changes without the article being loaded again by
  // the test.
  followUserService.setFollowUser({ userId: writerId, isFollowed: true, kind: FollowedUserType.forum })
  await expect.element(button('已关注')).toBeVisible()

  // The link in the article would report a user in the reader's name. The tap must not open it.
  await userEvent.click(page.getByText('win!'))
  // Reaching the link scrolled the author's row away, so the bar now shows its own follow button,
  // in the same followed state.
  await expect.element(bar.getByRole('button', { name: '已关注' })).toBeVisible()
  expect(router.stack).toHaveLength(1)
})

test('the article is loaded again for each user; its author is offered neither to follow nor to report it', async () => {
  open()
  await userEvent.click(button('举报'))
  // 2 is the page's kind for a post and 12 the id of the article.
  await expect.element(page.getByText('report 2 12')).toBeVisible()
  router.pop()

  // The reader becomes the writer of the article, user 7.
  user.next(User.fromJson({ ...userJson, userId: writerId }))
  // The pressed state can come only from a second load, since the first was made without a user.
  await expect.element(button('点赞 3')).toHaveAttribute('aria-pressed', 'true')
  // `query` looks once and does not retry, so `waitFor` repeats it until the button has gone. The
  // follow button is then checked at once.
  await vi.waitFor(() => expect(button('举报').query()).toBeNull())
  expect(button('+关注').query()).toBeNull()
  user.next(undefined)
  await expect.element(button('点赞 3')).toHaveAttribute('aria-pressed', 'false')
  await expect.element(button('+关注')).toBeVisible()
})
