/*
 * Checks how words, scores and odds become colours, and how words for bets become words for
 * matches. The methods are taken off the helper or handed to `map`, so they must work without
 * `this`.
 */
import { expect, test } from 'vitest'
import { MatchDetailHelper } from '#/match_detail/helper/match_detail_helper.ts'

const win = 'var(--win-color)'
const draw = 'var(--draw-color)'
const loss = 'var(--loss-color)'

test('Only whole words of a result have a colour', () => {
  const { getResultColor } = MatchDetailHelper
  expect(['贏', '大', 'w'].map(getResultColor)).toEqual([win, win, win])
  expect(['走', '平', 'd'].map(getResultColor)).toEqual([draw, draw, draw])
  expect(['輸', '小', 'l'].map(getResultColor)).toEqual([loss, loss, loss])
  // `filter` keeps what has a colour, so an empty list means that none has. The lookup is exact:
  // 'W' isn't 'w', and '大小' has no colour though both of its characters do.
  expect(['W', 'win', '大小', '', undefined].filter(getResultColor)).toEqual([])
})

test('A result has the colour of the side whose score comes first', () => {
  const { getResultColorByScore } = MatchDetailHelper
  expect([getResultColorByScore(3, 1), getResultColorByScore(2, 2), getResultColorByScore(0, 1)]).toEqual([
    win,
    draw,
    loss,
  ])
})

test('Odds that rose are red, those that fell green', () => {
  const { getOddsColor } = MatchDetailHelper
  expect([getOddsColor(1.85, 1.9), getOddsColor(1.85, 1.8)]).toEqual([win, loss])
  expect([getOddsColor(1.85, 1.85), getOddsColor(undefined, 1.85)]).toEqual([undefined, undefined])
})

test('The result of a bet is told like that of a match', () => {
  // The last two have no entry in the map and come back unchanged: '赢半' isn't translated for the
  // '赢' in it.
  expect(['赢', '輸', '走', '大', '赢半'].map(MatchDetailHelper.getResult)).toEqual([
    '胜',
    '負',
    '平',
    '大',
    '赢半',
  ])
})
