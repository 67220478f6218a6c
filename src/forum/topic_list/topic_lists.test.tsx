/*
 * Checks the list of a user's own topics and the list of a match in a real browser. Each test
 * opens a location with simple services in place of the remote ones, and then compares the text of
 * the rows or taps on them. The data is shared by the whole module, so a test that changes it has
 * to put it back.
 */
import { expect, onTestFinished, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { User } from '#/account/model/user.ts'
import { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import { userJson } from '#/account/test_account.ts'
import { IAppearanceService } from '#/core/contract/appearance_service.ts'
import { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import type { MatchTopicListItemModel, TopicModel } from '#/forum/model/topic_models.ts'
import { forumRouter } from '#/forum/router.tsx'
import { IEditedTopics } from '#/forum/service/edited_topics.ts'
import { IForumRemoteService } from '#/forum/service/forum_remote_service.ts'
import { TopicReviewStatusType } from '#/forum/type/topic_review_status_type.ts'
import { servicesOf } from '#/framework/vq/mount.tsx'
import { Paging } from '#/framework/vq/paging.ts'
import { Success } from '#/framework/vq/result.ts'
import { EventSubject, ValueSubject } from '#/framework/vq/subject.ts'
import { mountAt } from '#/framework/vq_router2/mount_at.tsx'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { route } from '#/framework/vq_router2/router_page.ts'
import { CommunityTopicDetail, PersonalHomePage } from '#/pages/forum.ts'

const author = { userId: 7, userName: 'Lin', isFollowed: false }
const topic: TopicModel = {
  id: 1,
  title: 'Title',
  author,
  ballPub: { pubId: 3, pubName: 'Board' },
  commentNum: 9,
  likeNum: 9,
  browseNum: 0,
  queryNum: 0,
  yuanbao: 0,
  isAd: false,
  timeDesc: 'today',
  isTop: false,
}
const { pass, reject } = TopicReviewStatusType
/**
 * Several topics carry a figure that their row must leave out: the first is free, so its queryNum
 * of 5 doesn't appear, and the second costs 8, so its browseNum of 5 doesn't. The last one is
 * rejected but has no status text, so it shows no tag.
 */
const own: TopicModel[] = [
  { ...topic, id: 1, queryNum: 5 },
  { ...topic, id: 2, yuanbao: 8, browseNum: 5, reviewStatus: pass, reviewStatusText: 'passed' },
  { ...topic, id: 3, yuanbao: 8, queryNum: 5, reviewStatus: reject, reviewStatusText: 'refused' },
  { ...topic, id: 4, reviewStatus: reject },
]
const editedTopics = new EventSubject<number>()
const ofMatch: MatchTopicListItemModel[] = [
  { id: 21, title: 'First', author, queryNum: 0 },
  { id: 22, title: 'Second', author, queryNum: 4, desc: '10/10' },
]

// In an object literal later keys win, so these plain text pages take precedence over entries of
// forumRouter with the same key.
PageRouter.register({
  ...forumRouter,
  ...route(CommunityTopicDetail, ({ id }) => `topic ${id}`),
  ...route(PersonalHomePage, ({ userId }) => `user ${userId}`),
})

function open(location: string) {
  // Both account services share this subject, so they can't disagree about who is logged in.
  const user = new ValueSubject<User | undefined>(User.fromJson(userJson))
  mountAt(location, {
    services: servicesOf(
      [IUserLoginManager, { user }],
      [ICurrentUserService, { user }],
      [IAppearanceService, { getMonetaryUnit: () => 'coins' }],
      [IEditedTopics, editedTopics],
      [
        IForumRemoteService,
        {
          // The copy is made at each call: a reload sees changes to own, while a page handed out
          // earlier keeps its old rows.
          getMyPublishBallPub: async () => new Success(new Paging([...own])),
          getMatchTopicList: async () => new Success(ofMatch),
          dispose() {},
        },
      ],
    ),
  })
}
/**
 * textContent joins the parts of a row without the gaps that the layout shows, which is why the
 * expected strings run together.
 */
const rows = () =>
  page
    .getByRole('article')
    .elements()
    .map((it) => it.textContent)

test('authors see the status of their own topics, and how many users have read or bought them', async () => {
  open('/mypublishtopic')
  const about = 'today 来自球吧 Board'
  await expect
    .poll(rows)
    .toEqual([
      `Title${about}0`,
      `Titlepassed${about}8coins`,
      `Titlerefused${about}8coins5查看`,
      `Title${about}0`,
    ])

  const passed = own[1]!
  // Registered before the change, so the shared list is restored even if the check below fails.
  onTestFinished(() => void own.splice(1, 1, passed))
  own[1] = { ...passed, title: 'Better', reviewStatusText: 'reviewing' }
  // Has to follow the change of the data, because this event starts the reload that reads it.
  editedTopics.next(passed.id)
  await expect.poll(() => rows()[1]).toBe(`Betterreviewing${about}8coins`)
})

test('in the topics of a match, a tap on the picture opens the author’s homepage, any other tap the topic', async () => {
  open('/matchdetailstopic?sportsType=1&scheduleId=5')
  // The second row reads '10/10' followed by a count of 4, hence '10/104'. The first has neither a
  // record nor buyers.
  await expect.poll(rows).toEqual(['LinFirst', 'Lin10/104人查看Second'])
  const row = page.getByRole('article').last()
  // This point lies on the picture, which is 42 pixels wide. The later tap at x 200 is well to the
  // right of it.
  await userEvent.click(row, { position: { x: 30, y: 30 } })
  await expect.element(page.getByText('user 7')).toBeVisible()
  // Brings the list back, since the second tap needs the same row again.
  router.pop()
  await userEvent.click(row, { position: { x: 200, y: 5 } })
  await expect.element(page.getByText('topic 22')).toBeVisible()
})
