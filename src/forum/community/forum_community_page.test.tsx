/*
 * Mounts the whole page in a small browser window and checks the two things that depend on real
 * layout and live data. The category bar must stay in place when the category changes, with the
 * new topics starting below it. Topics of an author must vanish as soon as that author is blocked.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import { IAppService } from '#/core/contract/app_service.ts'
import { IAppearanceService } from '#/core/contract/appearance_service.ts'
import { type BlacklistModel, IBlacklistService } from '#/core/contract/blacklist_service.ts'
import { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { INoticeService } from '#/core/contract/notice_service.ts'
import { IToastService } from '#/core/contract/toast_service.ts'
import { ForumCommunityPage } from '#/forum/community/forum_community_page.tsx'
import type { ForumTopicItemModel } from '#/forum/model/feed_models.ts'
import { IForumRemoteService } from '#/forum/service/forum_remote_service.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { wait } from '#/framework/vq/wait.ts'
import '#/ui/theme/theme.ts'
import { scrollerOf } from '#/ui/view_kit/refresh/scroller_of.ts'

/**
 * The title names the category and the id, so a row shows which request it came from. The author
 * has the same id as the topic, so blocking user 1 hides just the first topic of a category.
 */
const topicOf = (type: number, id: number): ForumTopicItemModel => ({
  id,
  title: `topic ${type}-${id}`,
  author: { userId: id, userName: 'Ann', isFollowed: false },
  ballPub: { pubId: 3, pubName: 'Board' },
  commentNum: 0,
  likeNum: 0,
  browseNum: 0,
  queryNum: 0,
  yuanbao: 0,
  isAd: false,
  desc: '',
  straightWin: '',
  matches: [],
})
const blocked = new ValueSubject<readonly BlacklistModel[]>([])
/**
 * Without the exact match, "topic 4-1" would also find "topic 4-10" to "topic 4-19".
 */
const row = (title: string) => page.getByText(title, { exact: true })

test('another category starts below its bar, which stays at the top, and blocked authors aren’t in it', async () => {
  // The fixed size makes the boards and the 40 topics much taller than the window, so there is
  // enough to scroll.
  await page.viewport(320, 640)
  const user = new ValueSubject(undefined)
  const service: Partial<IForumRemoteService> = {
    getCommunityHead: async () =>
      new Success({
        plates: Array.from({ length: 8 }, (_, pubId) => ({ pubId, pubName: `Board ${pubId}`, topicNum: 1 })),
        hotMatches: [],
        categories: [
          { type: 4, title: 'Best' },
          { type: 1, title: 'New' },
        ],
      }),
    async getCommunityTopicList(type) {
      // The delay makes the page pass through its loading state between two categories, which is
      // when the scroll position could jump.
      await wait(50)
      return new Success(Array.from({ length: 40 }, (_, index) => topicOf(type!, index + 1)))
    },
    dispose() {},
  }
  mount(
    <div style={{ position: 'fixed', inset: 0 }}>
      <ForumCommunityPage />
    </div>,
    {
      services: servicesOf(
        [IForumRemoteService, service],
        [IAppService, { languageType: new ValueSubject(undefined) as IAppService['languageType'] }],
        [IBlacklistService, { blacklists: () => blocked }],
        [INoticeService, { notices: new ValueSubject([]) }],
        [IToastService, { show: () => () => {} }],
        [IAppearanceService, { getMonetaryUnit: () => '' }],
        [IUserLoginManager, { user }],
        [ICurrentUserService, { user }],
      ),
    },
  )
  await expect.element(row('topic 4-1')).toBeVisible()
  const scroller = scrollerOf(row('topic 4-1').element())
  scroller.scrollTop = 2000
  // The first row has left the document, so the list is far below its start when the category
  // changes.
  await expect.element(row('topic 4-1')).not.toBeInTheDocument()
  const bar = page.getByRole('tab', { name: 'New' })
  const { top } = bar.element().getBoundingClientRect()
  // A precision of -1 accepts a difference of less than 5 pixels.
  expect(top).toBeCloseTo(0, -1)
  await bar.click()
  await expect.element(row('topic 1-1')).toBeInViewport()
  expect(bar.element().getBoundingClientRect().top).toBe(top)
  // The bar covers the top of the list, so being in the viewport isn't enough. The first row has
  // to start more than 30 pixels below the top edge of the bar.
  expect(row('topic 1-1').element().getBoundingClientRect().top).toBeGreaterThan(top + 30)
  // The blacklist changes while the page is open, and the row must go without another request.
  blocked.next([{ id: 1, name: 'Ann' }])
  await expect.element(row('topic 1-1')).not.toBeInTheDocument()
  await expect.element(row('topic 1-2')).toBeVisible()
})
