/*
 * Renders single stages in a browser and checks the options of a pick, the stamp and the state of
 * the match. `itemWith` supplies a complete item of which a case overrides a few values, and
 * `show` mounts it with the services it is given. For the picks, the test reads flags and ticks
 * from the DOM and joins them into one line, so that a case can state the whole result as a
 * string.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { ITimeService } from '#/core/contract/time_service.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { ValueSubject } from '#/framework/vq/subject.ts'
import {
  BasketballMatchFollowService,
  FootballMatchFollowService,
} from '#/match/follow/match_follow_services.ts'
import { PlayType } from '#/match/type/play_type.ts'
import { Stage } from '#/plan/detail/stage.tsx'
import type { HandicapOddsModel, PlanItemModel } from '#/plan/model/plan_detail_model.ts'
import { PeriodResultType } from '#/plan/type/period_result_type.ts'
import { PlanStatusType } from '#/plan/type/plan_status_type.ts'

/**
 * One stub serves both sports and has no followed matches.
 */
const follow = { wantedScheduleIdsController: new ValueSubject<readonly number[]>([]) }
const services = servicesOf(
  [ITimeService, { now: () => new Date() }],
  [FootballMatchFollowService, follow as never],
  [BasketballMatchFollowService, follow as never],
)

/**
 * The odds are fixed, so the expected texts differ only by type, handicap and pick. The 3.2
 * appears only in the case of the lottery, where a draw is an option.
 */
const odds = (playType: PlayType, handicap: string): HandicapOddsModel => ({
  playType,
  handicap,
  firstOdds: '1.9',
  drawOdds: '3.2',
  secondOdds: '2.1',
})
const match = {
  sportsType: SportsType.football,
  scheduleId: 1,
  matchState: -1,
  homeName: '狼队',
  awayName: '伯恩利',
  leagueId: 1,
  leagueName: '英超',
}
/**
 * Number 2 leads to the heading 阶段二. Without a recommendation in `values`, the pick counts as
 * hidden.
 */
const itemWith = (values: Partial<PlanItemModel>): PlanItemModel => ({
  title: '',
  publishTime: '12-31 18:00',
  matchNumber: 2,
  match,
  odds: odds(PlayType.rq, '-0.5'),
  isSecondRowRecommended: false,
  ...values,
})

/**
 * The record's text is a marker: it shows whether a stamp has taken its place.
 */
const show = (item: PlanItemModel, status = PlanStatusType.ended, isLast = true) =>
  mount(<Stage item={item} records={[{ value: '本阶段9中5' }]} status={status} isLast={isLast} />, {
    services,
  })

// Brackets hold the flag of a recommended option, and ✓ marks the actual result. The numbers are
// positions among the options shown: 1 is 客胜 in a row without a draw, but 平 in a row with one.
test.each<[string, Partial<PlanItemModel>, string]>([
  ['on the winner', { firstRecommend: 1, calcResult: 0 }, '胜负-0.5 主胜1.9✓ [推荐]客胜2.1'],
  [
    'on the goals',
    { odds: odds(PlayType.dx, '2.5'), firstRecommend: 0, calcResult: 0 },
    '进球数2.5 [推荐]大1.9✓ 小2.1',
  ],
  [
    'on the second row of the lottery, with a second choice',
    {
      odds: odds(PlayType.jc, '0'),
      secondRowOdds: odds(PlayType.jc, '1'),
      isSecondRowRecommended: true,
      firstRecommend: 0,
      secondRecommend: 1,
      calcResult: 1,
    },
    '胜平负 主胜1.9 平3.2 客胜2.1 让球+1 [主推]主胜1.9 [次推]平3.2✓ 客胜2.1',
  ],
  [
    'on basketball, without odds',
    {
      match: { ...match, sportsType: SportsType.basketball },
      odds: { playType: PlayType.rq, handicap: '-4.5' },
      firstRecommend: 0,
    },
    '让分-4.5 [推荐]主胜 客胜',
  ],
  ['that is hidden', {}, '胜负-0.5 主胜1.9 客胜2.1'],
])('a pick %s', async (_, values, shown) => {
  show(itemWith(values))
  // The DOM is read without waiting below, so the stage has to be on the screen first.
  await expect.element(page.getByRole('heading', { name: '阶段二' })).toBeVisible()
  // A row holds several options, and the set keeps each row once, in the order of the page.
  const rows = new Set([...document.querySelectorAll('[data-highlighted]')].map((it) => it.parentElement!))
  const options = [...rows]
    .flatMap((row) => [...row.children])
    .map((option) => {
      // In a highlighted option the flag is the first child. Other options get an empty flag and
      // no brackets.
      const [flag = ''] =
        option.getAttribute('data-highlighted') === 'true' ? [option.firstElementChild!.textContent] : []
      // The flag's text leads the option's text, so 推荐客胜2.1 loses two characters and becomes
      // 客胜2.1.
      const text = option.textContent!.slice(flag.length)
      return `${flag && `[${flag}]`}${text}${option.querySelector('svg') ? '✓' : ''}`
    })
  expect(options.join(' ')).toBe(shown)
})

const { win, lose } = PeriodResultType
const { locked, notHitThisPeriod, ended } = PlanStatusType

// A lost stage is stamped 黑 only if it is the last one and the plan's status is
// `notHitThisPeriod`. If either is different, the stamp is 未中.
test.each([
  { result: win, status: ended, isLast: true, stamp: '红' },
  { result: lose, status: notHitThisPeriod, isLast: true, stamp: '黑' },
  { result: lose, status: notHitThisPeriod, isLast: false, stamp: '未中' },
  { result: lose, status: locked, isLast: true, stamp: '未中' },
  { result: undefined, status: locked, isLast: true, stamp: '本阶段9中5' },
])('a stage that ended as $result in a plan of state $status', async ({ result, status, isLast, stamp }) => {
  show(itemWith({ result, firstRecommend: 0 }), status, isLast)
  await expect.element(page.getByText(stamp, { exact: true })).toBeVisible()
  // Relies on `win` and `lose` being truthy; undefined is the case in which the record stays.
  expect(page.getByText('本阶段9中5').elements()).toHaveLength(result ? 0 : 1)
})

// The last two cases share the dash: a state that isn't known looks like a match whose score is
// missing.
test.each([
  ['before the start', 0, 'VS'],
  ['that is put off', -14, '推迟'],
  ['in play, without a score so far', 1, '–'],
  ['in an unknown state', 77, '–'],
])('a stage on a match %s', async (_, matchState, state) => {
  show(itemWith({ match: { ...match, matchState } }))
  await expect.element(page.getByText(state, { exact: true })).toBeVisible()
})
