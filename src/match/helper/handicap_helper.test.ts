/*
 * Tests the wording of a handicap line across languages, sports and kinds of play. Each row is
 * checked in three places: between the sides, beside the home team and beside the away team. Only
 * `rq` rows change with the side; the others repeat one text.
 */
import { expect, test } from 'vitest'
import { LanguageType } from '#/core/type/language_type.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { HandicapHelper } from '#/match/helper/handicap_helper.ts'
import { PlayType } from '#/match/type/play_type.ts'

const { english, cantonese, mandarin } = LanguageType
const { football, basketball } = SportsType
const { rq, dx, jc } = PlayType

/**
 * The expected texts stand between the two sides, beside the home team when it is chosen, and beside the away team when
 * it is chosen.
 */
test.each<[LanguageType, SportsType, PlayType, number, [string, string, string]]>([
  [mandarin, football, rq, -0.75, ['受半/一', '受半/一', '让半/一']],
  [mandarin, football, rq, 0.5, ['半球', '让半球', '受半球']],
  [cantonese, football, rq, 0.5, ['半球', '讓半球', '受半球']],
  [english, football, rq, 0.5, ['0.5', '+0.5', '-0.5']],
  [english, football, rq, 0, ['0', '0', '0']],
  [mandarin, football, dx, 2.5, ['2.5', '2.5', '2.5']],
  [mandarin, football, jc, 1, ['+1', '+1', '+1']],
  [mandarin, basketball, rq, 5.5, ['5.5', '-5.5', '+5.5']],
  [mandarin, basketball, rq, 0, ['0', '0', '0']],
  [mandarin, basketball, dx, 210.5, ['210.5', '210.5', '210.5']],
  [mandarin, basketball, jc, -3.5, ['-3.5', '-3.5', '-3.5']],
])('language %i, sport %i, play %i, line %d', (language, sport, play, line, words) => {
  // The football line -0.75 keeps its sign for the home team and becomes 0.75 for the away team,
  // so 受 turns into 让. Basketball goes the other way: 5.5 reads -5.5 beside the home team, which
  // gives the points.
  const { handicapString, resultString } = HandicapHelper
  expect([
    handicapString(language, sport, play, line),
    resultString(language, sport, play, line, true),
    resultString(language, sport, play, line),
  ]).toEqual(words)
})
