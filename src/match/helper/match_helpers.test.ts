/*
 * Tests the small helpers that put a match into words: status, colour, score, minute and the
 * explanation of a result. They are called directly with fixed texts and times, so no view or
 * service is needed. The tables at the end hold mainly edge cases.
 */
import { expect, test } from 'vitest'
import { BasketballMatchStatusHelper } from '#/match/helper/basketball_match_status_helper.ts'
import { FootballExplainHelper } from '#/match/helper/football_explain_helper.ts'
import { FootballMatchStatusHelper } from '#/match/helper/football_match_status_helper.ts'
import { MatchPastimeHelper } from '#/match/helper/match_pastime_helper.ts'
import { BasketballScoreHelper, FootballScoreHelper } from '#/match/helper/score_helper.ts'
import { basketballTexts } from '#/match/intl/basketball_texts.ts'
import { footballTexts } from '#/match/intl/football_texts.ts'
import { BasketballMatchStatus } from '#/match/type/basketball_match_status.ts'
import { FootballMatchStatus } from '#/match/type/football_match_status.ts'

test('A status is found by its code, cancelled matches also by a second one', () => {
  expect(FootballMatchStatus.of(-10)).toBe(FootballMatchStatus.cancel)
  expect(FootballMatchStatus.of(-99)).toBe(FootballMatchStatus.cancel)
  expect(BasketballMatchStatus.of(50)).toBe(BasketballMatchStatus.halftime)
  // An unknown code throws instead of giving undefined, so a caller that reads foreign data has to
  // be ready for that.
  expect(() => FootballMatchStatus.of(6)).toThrow(RangeError)
  expect(() => BasketballMatchStatus.of(11)).toThrow(RangeError)
})

test('The football status is told in red when over, blue in the break, green while played', () => {
  const { color, description } = FootballMatchStatusHelper
  const { end, cancel, notStarted, half, secondHalf, penalty } = FootballMatchStatus
  // White is passed each time but shows up just for the second half: the colours for a match that
  // is over or in its break ignore it, and one that hasn't started has none.
  expect([end, cancel, notStarted, half, secondHalf].map((status) => color(status, 'white'))).toEqual([
    '#fe3b18',
    '#fe3b18',
    undefined,
    '#53a6f3',
    'white',
  ])
  // Without a colour from the caller, a match in play gets the default green.
  expect(color(penalty)).toBe('#519607')
  expect(description(footballTexts.zh_HK, half)).toBe('中')
})

test('The quarters of a league that plays two halves are called halves', () => {
  const { description, color } = BasketballMatchStatusHelper
  const { first, second, third, halftime } = BasketballMatchStatus
  // Called without an id, this covers a match whose league is unknown.
  const words = (leagueId?: number) =>
    [first, second, third].map((status) => description(basketballTexts.zh_CN, status, leagueId))
  // The second and the third status read the same here, since feeds differ in which of them they
  // send.
  expect(words(8)).toEqual(['上半场', '下半场', '下半场'])
  expect(words()).toEqual(['第1节', '第2节', '第3节'])
  expect(color(second)).toBe('#519607')
  expect(color(halftime, 'white')).toBe('#53a6f3')
})

test('A score is shown where the status has one, and an unknown score is 0', () => {
  const { interrupt, cut, end } = FootballMatchStatus
  // An interrupted match still has a score to show, while `cut` hides the 2 that was passed.
  expect([interrupt, cut, end].map((status) => FootballScoreHelper.getValidScore(2, status))).toEqual([
    2,
    undefined,
    2,
  ])
  // Where the status does show a score, a missing one is written as 0, not left blank.
  expect(FootballScoreHelper.getValidScore(undefined, interrupt)).toBe(0)
  expect(BasketballScoreHelper.getValidScore(80, BasketballMatchStatus.interrupt)).toBe(80)
  expect(BasketballScoreHelper.getValidScore(80, BasketballMatchStatus.pending)).toBeUndefined()
})

// Full minutes count, with 1 as the least: -3 and 1.9 both give 1. From 46 on, the part beyond 45
// is written as added time, so 50 becomes 45+5, or 90+5 in the second half.
test.each([
  [-3, '1', '46'],
  [0, '1', '46'],
  [1.9, '1', '46'],
  [2, '2', '47'],
  [45.9, '45', '90'],
  [46, '45+1', '90+1'],
  [50, '45+5', '90+5'],
])('%d minutes into a half it is minute %s or %s', (minutes, first, second) => {
  // The same start stands for the kick-off of either half, which is why the two results lie 45
  // minutes apart.
  const start = new Date(2024, 0, 5, 19, 30)
  const now = new Date(start.getTime() + minutes * 60_000)
  expect(MatchPastimeHelper.firstHalfPasTimeText(now, start)).toBe(first)
  expect(MatchPastimeHelper.secondHalfPasTimeText(now, start)).toBe(second)
})

// Empty parts are skipped, and a winner other than 1 or 2 names nobody. `valueOf` and
// `constructor` are names that plain objects inherit, so they show that an unknown kind is printed
// as it is. Four empty parts and a fifth give no text at all, and fewer than five parts are
// refused.
test.each([
  ['90,1-1;;;;1', '90分钟[1-1],主赢'],
  ['90,1-1;3-2;1,2-1;5-4;2', '90分钟[1-1],两回合[3-2],120分钟[2-1],点球[5-4],客赢'],
  [';;3,2-1;;', '加时中,现在比分[2-1]'],
  ['90,1-1;;2,2-1;;0', '90分钟[1-1],加时[2-1]'],
  [';;;5-4;', '点球[5-4]'],
  ['90,1-1;;valueOf,2-1;;constructor', '90分钟[1-1],valueOf[2-1]'],
  [';;;;', undefined],
  ['90,1-1;;;', undefined],
  ['', undefined],
])('The explanation "%s" reads %s', (explain, text) => {
  expect(FootballExplainHelper.decode(footballTexts.zh_CN, '客', explain, '主')).toBe(text)
})
