/*
 * Mounts the rows of topics in a real browser page and checks their figures, match line, links and
 * size. `show` puts the given rows on the route of the community page, and the other routes answer
 * with a short text that names the opened page and its id. The tests vary two shared models,
 * `topic` and `match`, and read the result from the document. As rendering is not synchronous,
 * they poll or wait for an element before they compare.
 */
import { beforeEach, expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { IAppearanceService } from '#/core/contract/appearance_service.ts'
import { ITimeService } from '#/core/contract/time_service.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import type { ForumTopicItemModel, ForumTopicMatchModel } from '#/forum/model/feed_models.ts'
import type { TopicModel } from '#/forum/model/topic_models.ts'
import { PlateTopicRow } from '#/forum/plate_detail/plate_topic_row.tsx'
import { CommunityMain } from '#/forum/routes.ts'
import { TopicReviewStatusType } from '#/forum/type/topic_review_status_type.ts'
import { ForumTopicItemWidget } from '#/forum/view/forum_topic_item_widget.tsx'
import { TopicItem } from '#/forum/view/topic_item.tsx'
import { servicesOf } from '#/framework/vq/mount.tsx'
import { mountAt } from '#/framework/vq_router2/mount_at.tsx'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { route } from '#/framework/vq_router2/router_page.ts'
import { CommunityTopicDetail, PersonalHomePage, PlateDetail } from '#/pages/forum.ts'
import { BasketballMatchDetail } from '#/pages/match_detail_basketball.ts'
import { FootballMatchDetail } from '#/pages/match_detail_football.ts'
import { IPostCountsService, PostCountsService } from '#/post/service/post_counts_service.ts'

/**
 * The score is set even for states that must not show it, so the tests of the match line can tell
 * whether the state hides it.
 */
const match: ForumTopicMatchModel = {
  sportsType: SportsType.football,
  scheduleId: 70,
  leagueName: '英超',
  homeTeam: 'Leeds',
  awayTeam: 'Hull',
  jcNo: '',
  matchState: 0,
  matchStateText: '',
  matchStateColor: '',
  homeScore: 2,
  awayScore: 1,
}
/**
 * Serves as the model of both kinds of row. All counts and the price are zero, so each test raises
 * just the figures it is about.
 */
const topic: TopicModel & ForumTopicItemModel = {
  id: 25,
  title: 'Who wins?',
  author: { userId: 1001, userName: 'Writer', isFollowed: false },
  ballPub: { pubId: 3, pubName: 'Board' },
  commentNum: 0,
  likeNum: 0,
  browseNum: 0,
  queryNum: 0,
  yuanbao: 0,
  isAd: false,
  timeDesc: '',
  isTop: false,
  desc: '',
  straightWin: '',
  matches: [],
}

/**
 * One instance serves the whole file, so counts reported for a topic id outlast the test that
 * reported them.
 */
const postCounts = new PostCountsService()

/**
 * The route below reads this variable when it renders, not when it is registered. That lets each
 * test change the rows without registering the routes again.
 */
let rows = <></>
PageRouter.register({
  ...route(CommunityMain, () => rows),
  ...route(CommunityTopicDetail, ({ id }) => `topic ${id}`),
  ...route(PersonalHomePage, ({ userId }) => `user ${userId}`),
  ...route(PlateDetail, ({ plateId }) => `board ${plateId}`),
  ...route(FootballMatchDetail, ({ matchId }) => `football ${matchId}`),
  ...route(BasketballMatchDetail, ({ matchId }) => `basketball ${matchId}`),
})

/**
 * `rows` has to be set before `mountAt`, which renders the route that reads it.
 */
function show(shown: typeof rows) {
  rows = shown
  const home = '/communitymain'
  mountAt(home, {
    services: servicesOf(
      [IAppearanceService, { getMonetaryUnit: () => '球币' }],
      [ITimeService, { now: () => new Date() }],
      [IPostCountsService, postCounts],
    ),
  })
}

// The width matters to the last test, which expects every row to be exactly 320 pixels wide.
beforeEach(() => page.viewport(320, 600))

/**
 * Each count has a different digit, so a joined text such as 456 shows which figures are there and
 * in which order: 4 comments, 5 likes, 6 views.
 */
const counted = { ...topic, commentNum: 4, likeNum: 5, browseNum: 6, queryNum: 7 }
// The first text is that of the feed row, the second that of the author's row. Only the feed shows
// zero views. With a price of 10, the views give way to the price and the 7 unlocks, which the two
// rows show in opposite order.
test.each([
  ['nobody has seen', topic, ['0', '']],
  ['is free', counted, ['456', '456']],
  ['is sold', { ...topic, yuanbao: 10 }, ['10球币', '10球币']],
  ['was sold', { ...counted, yuanbao: 10 }, ['457人解锁10球币', '4510球币7人解锁']],
])('the figures of a topic that %s', async (_, shown, figures) => {
  show(
    <>
      <ForumTopicItemWidget topic={shown} />
      <TopicItem topic={shown} />
    </>,
  )
  // CSS modules may change class names, so this looks for a part of the name. The texts come in
  // document order: feed row first, author's row second.
  const texts = () =>
    Array.from(document.querySelectorAll('[class*=figures]'), ({ textContent }) => textContent)
  await expect.poll(texts).toEqual(figures)
})

test('a row shows the like and the comments that its topic got since the list was loaded', async () => {
  // An id of its own keeps the counts reported here away from the other tests, which use topic 25.
  const id = 26
  const figures = () => document.querySelector('[class*=figures]')!.textContent
  show(<ForumTopicItemWidget topic={{ ...counted, id }} />)
  await expect.poll(figures).toBe('456')
  // Comments come first, then likes, then the 6 views that were loaded: 8, 6, 6.
  postCounts.show(id, { likeNum: 6, commentNum: 8 })
  await expect.poll(figures).toBe('866')
  // A newly loaded list brings 9 comments, which replace the reported 8. The likes stay at the
  // reported 6, though the list still says 5.
  show(<ForumTopicItemWidget topic={{ ...counted, id, commentNum: 9 }} />)
  await expect.poll(figures).toBe('966')
})

// The same number means different things in different sports: state 50 gives a dash in football
// but the score in basketball. So the state can't be judged without the sport.
test.each([
  [SportsType.football, 2, 'Leeds 2:1 Hull'],
  [SportsType.football, 0, 'Leeds VS Hull'],
  [SportsType.football, -14, 'Leeds 推迟 Hull'],
  [SportsType.football, 50, 'Leeds – Hull'],
  [SportsType.basketball, 50, 'Leeds 2:1 Hull'],
  [SportsType.basketball, -1, 'Leeds 2:1 Hull'],
])('a match of sport %i in state %i', async (sportsType, matchState, teams) => {
  show(<ForumTopicItemWidget topic={{ ...topic, matches: [{ ...match, sportsType, matchState }] }} />)
  await expect.element(page.getByRole('button', { name: teams })).toBeVisible()
})

// The unlocks are plain text without a link, so a tap on them has to reach the link of the topic.
test.each([
  ['Writer', 'user 1001'],
  ['Leeds', 'football 70'],
  ['Who wins?', 'topic 25'],
  ['7人解锁', 'topic 25'],
])('a tap on "%s" in a feed opens %s', async (text, opened) => {
  // The price of 10 is needed for the unlocks to appear, as a free topic shows its views instead.
  show(<ForumTopicItemWidget topic={{ ...counted, yuanbao: 10, matches: [match] }} />)
  // `force` gives the tap to the element that lies over the text, as on a phone.
  await page.getByText(text).click({ force: true })
  await expect.element(page.getByText(opened)).toBeVisible()
})

test('a row in a user’s list links to the board, and shows that the topic is being reviewed', async () => {
  // Both fields are needed: `ReviewTag` shows nothing without a text, whatever the status is.
  const status = { reviewStatus: TopicReviewStatusType.reviewing, reviewStatusText: '审核中' }
  show(<TopicItem topic={{ ...topic, ...status }} />)
  await expect.element(page.getByText('审核中')).toBeVisible()
  await page.getByText('#Board').click()
  await expect.element(page.getByText('board 3')).toBeVisible()
})

test('texts written by others can neither reverse the row nor leave it', async () => {
  // A word of 400 letters has no place to break, so it widens its row unless the styles cut or
  // break it.
  const long = 'a'.repeat(400)
  // U+202E makes the text after it run from right to left, until its end or the end of the element
  // that isolates it.
  const author = { ...topic.author, userName: `\u202e${long}` }
  const shown = {
    ...topic,
    title: `\u202e${long}`,
    author,
    desc: long,
    straightWin: long,
    timeDesc: '12分钟前',
  }
  show(
    <>
      <ForumTopicItemWidget topic={{ ...shown, isAd: true }} />
      <TopicItem topic={shown} />
      <PlateTopicRow topic={{ ...shown, commentNum: 23, likeNum: 12, browseNum: 2717 }} />
    </>,
  )
  // The measurements below are taken once and don't wait, so the rows have to be there first.
  await expect.element(page.getByText('12分钟前').first()).toBeVisible()
  const articles = [...document.querySelectorAll('article')]
  // `scrollWidth` includes content that sticks out, so a value above 320 would reveal a row wider
  // than the screen.
  expect(articles.map(({ scrollWidth }) => scrollWidth)).toEqual([320, 320, 320])
  expect(Math.max(...articles.map(({ clientHeight }) => clientHeight))).toBeLessThan(200)
})
