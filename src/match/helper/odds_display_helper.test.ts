import { expect, test } from 'vitest'
import { LanguageType } from '#/core/type/language_type.ts'
import { OddsDisplayHelper } from '#/match/helper/odds_display_helper.ts'
import { OddsType } from '#/pages/type/odds_type.ts'

const { asian, overUnder, europe } = OddsType
const { convertHandicapToDisplayText, convertHandicapToMixDisplayText, convertLevelToDisplayText } =
  OddsDisplayHelper

test.each([
  [asian, -0.75, '-0.5/1', '*半/一', '*0.5/1'],
  [asian, 0, '0', '平手', '0'],
  [asian, -1, '-1', '*一球', '*1'],
  [asian, 9.25, '9/9.5', '九/九球半', '9/9.5'],
  [overUnder, 2.75, '2.5/3', '2.5/3', '2.5/3'],
  [asian, undefined, '', '', ''],
])(
  'Of kind %i the line %s reads %s, in a narrow cell %s, in English %s',
  (type, line, text, short, english) => {
    expect(convertHandicapToDisplayText(type, line)).toBe(text)
    expect(convertHandicapToMixDisplayText(type, LanguageType.mandarin, line)).toBe(short)
    expect(convertHandicapToMixDisplayText(type, LanguageType.english, line)).toBe(english)
  },
)

test('Odds have two decimals, and bets on the winner no line', () => {
  expect(convertLevelToDisplayText(1.5)).toBe('1.50')
  expect(() => convertHandicapToDisplayText(europe, 1)).toThrow('OddsType.europe')
})
