/*
 * Runs the whole way from league to match to side in a real browser page, with only the services
 * replaced. The fakes read the variables of this module when they are called, so a test can change
 * an answer after the app has started. Before each test these variables return to their defaults,
 * and start() then mounts the app. The later tests open the sheet or the card directly, without
 * the pages before them.
 */
import type { ReactNode } from 'react'
import { firstValueFrom, Subject } from 'rxjs'
import { beforeEach, expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { IAppService } from '#/core/contract/app_service.ts'
import { ITimeService } from '#/core/contract/time_service.ts'
import { IToastService } from '#/core/contract/toast_service.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import type { MatchInfoModel, MatchModel, MatchRecommendInfoModel } from '#/forum/model/match_info_model.ts'
import { selectPick } from '#/forum/pick/game_select_widget.tsx'
import { MatchInfoWidget } from '#/forum/pick/match_info_widget.tsx'
import { selectMatch } from '#/forum/pick/select_league_main_page.tsx'
import { IForumRemoteService } from '#/forum/service/forum_remote_service.ts'
import { servicesOf } from '#/framework/vq/mount.tsx'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { mountAt } from '#/framework/vq_router2/mount_at.tsx'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { route } from '#/framework/vq_router2/router_page.ts'
import { PlayType } from '#/match/type/play_type.ts'
import { CommunityTopicDetail } from '#/pages/forum.ts'
import '#/ui/theme/theme.ts'

const { football, basketball } = SportsType
const { rq, dx, jc } = PlayType

/**
 * The league id is computed from the name, so matches with the same league name fall into the same
 * league: 'NBL' gives 3 * 100 + 78 = 378. Only match 1 has a start time, which is why only its
 * button begins with 19:30.
 */
const match = (
  scheduleId: number,
  leagueName: string,
  homeTeam: string,
  sportsType = football,
): MatchModel => ({
  sportsType,
  scheduleId,
  leagueId: leagueName.length * 100 + leagueName.charCodeAt(0),
  leagueName,
  matchTime: scheduleId === 1 ? new Date(2026, 6, 5, 19, 30) : undefined,
  homeTeam,
  awayTeam: 'Hull',
})
const leeds = match(1, '英超', 'Leeds')
/**
 * Matches 1 and 3 share a league but don't stand next to each other, so the list shows whether
 * grouping joins them.
 */
const matches = [leeds, match(2, '重庆杯', '重庆'), match(3, '英超', 'Derby'), match(4, '意甲', 'Roma')]
/**
 * The two jc lines differ only in their goal, so their sides have the same names and a test must
 * say which line it taps.
 */
const lines: MatchRecommendInfoModel[] = [
  { playType: rq, goal: -0.75 },
  { playType: dx, goal: 2.5 },
  { playType: jc, goal: 0 },
  { playType: jc, goal: 1 },
]

/**
 * Answers for the lines of a match, used up from the front, one for each request. A test must fill
 * the queue before the tap that loads.
 */
let replies: Promise<Result<MatchRecommendInfoModel[]>>[]
let topicCount: Result<number>
let said: string[]
let home: ReactNode
// Registered once for all tests. The route reads `home` when it builds, so a test sets it before
// start().
PageRouter.register(route(CommunityTopicDetail, () => home))

beforeEach(async () => {
  replies = []
  topicCount = new Success(0)
  said = []
  home = null
  await page.viewport(320, 700)
})

function start() {
  const location = '/communitytopicdetail?id=1'
  mountAt(location, {
    services: servicesOf(
      [IAppService, { languageType: new ValueSubject(LanguageType.mandarin) }],
      [ITimeService, { now: () => new Date(2026, 6, 5, 12) }],
      [
        IToastService,
        {
          show(text) {
            said.push(text)
            return () => {}
          },
        },
      ],
      [
        IForumRemoteService,
        {
          getPublishTopicSelectableMatchList: async (_, sport) =>
            new Success(sport === football ? matches : []),
          getMatchRecommendInfoList: () => replies.shift()!,
          getTopicCount: async () => topicCount,
          dispose: () => {},
        },
      ],
    ),
  })
}
const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true })
const chosen = () =>
  page
    .getByRole('dialog')
    .getByRole('button', { pressed: true })
    .elements()
    .map(({ textContent }) => textContent)

test('a match is found by its league, and the last side that is tapped is the pick', async () => {
  start()
  const result = selectMatch([])
  await expect.element(button('英超')).toBeVisible()
  // The leagues stand under the initials of their pronunciation. Each league is listed once.
  expect(document.body.textContent).toContain('C重庆杯Y英超意甲')

  await userEvent.click(button('英超'))
  await expect.element(button('Derby – Hull')).toBeVisible()
  // The first tap gets the failure, which is shown as a message and leaves the match page open.
  // The second tap gets the lines.
  replies = [Promise.resolve(new Failure({ message: '稍后再试' })), Promise.resolve(new Success(lines))]
  await userEvent.click(button('19:30 Leeds VS Hull'))
  await expect.poll(() => said).toEqual(['稍后再试'])
  await userEvent.click(button('19:30 Leeds VS Hull'))

  await expect.element(button('确认')).toBeDisabled()
  await userEvent.click(button('小球'))
  // Both jc lines offer 平, and the last one belongs to goal 1. This tap must also release 小球 on
  // another line, since a pick has one side in total.
  await userEvent.click(button('平').last())
  expect(chosen()).toEqual(['平'])
  await userEvent.click(button('确认'))
  // 平 is the second of the three jc sides, so its index is 1. The other lines come back without a
  // chosen side.
  const options = [...lines.slice(0, 3), { playType: jc, goal: 1, optionIndex: 1 }]
  expect(await result).toEqual({ match: leeds, options })
})

test('a match that was picked before shows its pick, which stays as it was when the sheet is closed', async () => {
  start()
  const pick: MatchInfoModel = { match: leeds, options: [{ playType: dx, goal: 2.5, optionIndex: 0 }] }
  void selectMatch([pick])
  await userEvent.click(button('英超'))
  expect(page.getByRole('tab').elements()).toHaveLength(1)
  // The first round taps another side and closes the sheet. The second round must still find 大球
  // pressed, which shows that the tap didn't change the earlier pick. No replies are queued,
  // because the lines come from that pick.
  for (const _ of ['tried', 'opened again']) {
    await userEvent.click(button('19:30 Leeds VS Hull'))
    await expect.poll(chosen).toEqual(['大球'])
    await userEvent.click(button('小球'))
    await userEvent.click(button('关闭'))
    await expect.element(page.getByRole('dialog')).not.toBeInTheDocument()
  }
})

test('a user who goes back while the lines load gets no sheet later', async () => {
  start()
  void selectMatch([])
  await userEvent.click(button('意甲'))
  // A subject lets the test decide when the answer arrives, here only after the user has gone
  // back.
  const late = new Subject<Result<MatchRecommendInfoModel[]>>()
  replies = [firstValueFrom(late)]
  await userEvent.click(button('Roma – Hull'))
  router.back()
  late.next(new Success(lines))
  // A sheet that must not appear can't be waited for, so the test gives it 50 ms to show up before
  // it looks.
  await new Promise((done) => setTimeout(done, 50))
  expect(page.getByRole('dialog').elements()).toHaveLength(0)
  await expect.element(button('Roma – Hull')).toBeVisible()
})

// The last column is the text of the sides with the label in its place. Football has three jc
// sides, basketball has two without 平.
test.each([
  [football, rq, -0.75, '主胜受半/一客胜'],
  [football, jc, 1, '+1主胜平客胜'],
  [basketball, rq, 5.5, '主胜5.5客胜'],
  [basketball, dx, 210.5, '大球210.5小球'],
  [basketball, jc, -5.5, '-5.5主胜客胜'],
])('sport %i offers for play %i at %d: %s', async (sportsType, playType, goal, offered) => {
  start()
  void selectPick({ match: match(5, 'NBL', 'Lions', sportsType), options: [{ playType, goal }] })
  await expect.element(page.getByRole('dialog')).toHaveTextContent(`NBLLions – Hull${offered}确认`)
})

test.each([
  {
    count: new Success(3),
    optionIndex: 1,
    shown: '英超 19:30已有3条话题关联Leeds VS Hull总进球大球2.5小球',
  },
  { count: new Success(0), optionIndex: 1, shown: '英超 19:30Leeds VS Hull总进球大球2.5小球' },
  { count: new Failure(), optionIndex: undefined, shown: '英超 19:30Leeds VS Hull' },
])('the card of a pick reads $shown', async ({ count, optionIndex, shown }) => {
  topicCount = count
  const pick = { match: leeds, options: [{ playType: dx, goal: 2.5, optionIndex }] }
  home = (
    <article>
      <MatchInfoWidget pick={pick} onDelete={() => {}} onEdit={() => {}} />
    </article>
  )
  start()
  await expect.element(page.getByRole('article')).toHaveTextContent(shown)
  // When the count fails, the card just leaves it out, and no message may appear.
  expect(said).toEqual([])
})
