/*
 * Mounts the prediction cards in a browser page and checks the text they show, the colour of the
 * result flag and where a tap leads. The language and the switch for odds are subjects shared by
 * all the tests, and a test sets them before it mounts a card. The hook puts them and the
 * navigation spy back before each test, so the order of the tests doesn't matter.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { IAppService } from '#/core/contract/app_service.ts'
import { ITimeService } from '#/core/contract/time_service.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import type { GuessInfoModel, GuessPlayModel } from '#/guess/model/prediction_models.ts'
import { ResultType } from '#/guess/type/result_type.ts'
import { PredictionCard, PredictionOfMatchCard, PredictionRow } from '#/guess/view/prediction_rows.tsx'
import { PlayType } from '#/match/type/play_type.ts'
import '#/ui/theme/theme.ts'

const language = new ValueSubject<LanguageType | undefined>(LanguageType.mandarin)
const openControl = new ValueSubject({ isOpenGuessListOdds: true })
/**
 * Months count from 0, so the clock stands at 31 December 2025, one day before the match below.
 */
const services = servicesOf(
  [ITimeService, { now: () => new Date(2025, 11, 31) }],
  [IAppService, { languageType: language }],
  [IAppConfigService, { openControl: openControl as never }],
)
const navigate = vi.spyOn(router, 'navigate')
beforeEach(() => {
  // The reset forgets earlier calls and also the mocked result, so the result has to be set again
  // to keep taps away from the real router.
  navigate.mockReset().mockResolvedValue(undefined)
  language.next(LanguageType.mandarin)
  openControl.next({ isOpenGuessListOdds: true })
})

/**
 * Without `pickText` the prediction is hidden, and `queryNum` gives the number in brackets on its
 * button.
 */
const play: GuessPlayModel = {
  id: 3,
  kind: PlayType.rq,
  sportsType: SportsType.football,
  goal: -0.25,
  odds: 0,
  queryNum: '14',
}
const opened = { ...play, pickText: '狼队', odds: 1.9 }
const match = {
  sportsType: SportsType.football,
  scheduleId: 9,
  homeName: '狼队',
  awayName: '伯恩利',
  matchTime: new Date(2026, 0, 1, 19, 30),
}
const info: GuessInfoModel = { key: '3', match, plays: [play] }
const text = () => page.getByRole('article').element().textContent

test('the button of a hidden prediction opens it, and a tap beside the button opens the match', async () => {
  const onPay = vi.fn()
  mount(<PredictionRow info={info} onPay={onPay} />, { services })
  await userEvent.click(page.getByRole('button', { name: '查看(14)' }))
  expect(onPay).toHaveBeenCalledExactlyOnceWith(play)
  // The two buttons are siblings, so a tap on one must not reach the other.
  expect(navigate).not.toHaveBeenCalled()
  await userEvent.click(page.getByRole('article'), { position: { x: 20, y: 50 } })
  expect(navigate).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ matchId: 9, defaultTab: 4 }))
  expect(text()).toBe('01-01 19:30狼队 VS 伯恩利*平手/半球查看(14)')
})

// A flag is red if "won" and "simplified Chinese" are both true or both false. A half win in
// English is true against false, so green; a loss in English is false against false, so red.
test.each<[string, Partial<GuessPlayModel>, LanguageType, string, string | undefined]>([
  ['that won', { result: ResultType.win }, LanguageType.mandarin, '让球*平手/半球狼队@1.9赢', 'red'],
  [
    'that won, in English',
    { result: ResultType.winHalf },
    LanguageType.english,
    '让球-0/0.5狼队@1.9赢半',
    'green',
  ],
  ['that lost, in English', { result: ResultType.lose }, LanguageType.english, '让球-0/0.5狼队@1.9输', 'red'],
  ['not settled', {}, LanguageType.mandarin, '让球*平手/半球狼队@1.9', undefined],
])('a prediction %s', async (_, values, spoken, line, color) => {
  language.next(spoken)
  mount(<PredictionCard info={{ key: '3', plays: [{ ...opened, ...values }] }} />, { services })
  await vi.waitFor(() => expect(text()).toBe(line))
  // Without a result there is no flag, so the query finds nothing and the colour is undefined.
  expect(document.querySelector<HTMLElement>('[data-color]')?.dataset.color).toBe(color)
})

test('odds are only shown if the servers want it; in a match’s list each recent result has its colour', async () => {
  openControl.next({ isOpenGuessListOdds: false })
  const user = { userId: 5, userName: '老王', recentRecord: 'WDLw', win: 6 }
  mount(<PredictionOfMatchCard info={{ key: '5', user, plays: [opened] }} />, { services })
  // The user has no `lose`, hence the dash after 6, and the four letters give the count 4. The
  // odds of 1.9 are set but must be absent.
  await vi.waitFor(() => expect(text()).toBe('老王战绩 6/-近4WDLw近让球*平手/半球狼队'))
  const results = [...document.querySelectorAll<HTMLElement>('[data-result]')]
  // Letters are put in lower case for the colour, so "W" and "w" look the same.
  expect(results.map(({ dataset }) => dataset.result)).toEqual(['w', 'd', 'l', 'w'])
})
