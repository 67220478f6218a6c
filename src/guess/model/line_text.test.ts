/*
 * Checks how a handicap or total line is worded for each listed mix of language, sport and market.
 * Every table row feeds one line to three calls, and their results are compared as one array, in
 * call order.
 */
import { expect, test } from 'vitest'
import { currentTexts } from '#/core/intl/texts.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { marketTexts } from '#/guess/intl/market_texts.ts'
import { lineOfMarket, lineOfPlay } from '#/guess/model/line_text.ts'
import { PlayType } from '#/match/type/play_type.ts'

const { football, basketball } = SportsType
const { mandarin, cantonese, english } = LanguageType
const { rq, dx } = PlayType

// The last three columns are the offer's line with the giving side named, the same without it, and
// the long name used in lists. Football at 0.5 in Mandarin gives 让半球, 半球, 半球. The -0 rows demand a
// text without a minus sign.
test.each([
  [mandarin, football, rq, 0.5, '让半球', '半球', '半球'],
  [mandarin, football, rq, -0.25, '受平/半', '受平/半', '*平手/半球'],
  [cantonese, football, rq, 1, '讓一球', '一球', '壹球'],
  [english, football, rq, 0.5, '0.5', '0.5', '0.5'],
  [english, football, rq, -0.25, '-0/0.5', '-0/0.5', '-0/0.5'],
  [mandarin, football, rq, -0, '平手', '平手', '平手'],
  [mandarin, football, dx, 2.5, '2.5球', '2.5球', '2.5'],
  [mandarin, basketball, rq, 5.5, '5.5', '5.5', '5.5'],
  [mandarin, basketball, rq, -0, '0', '0', '0'],
  [mandarin, basketball, dx, 215, '215', '215', '215'],
] as const)('language %s, sport %s, market %s, line %d', (language, sportsType, type, line, ...written) => {
  const texts = currentTexts(marketTexts)
  expect([
    lineOfMarket(texts, language, sportsType, { type, line }),
    lineOfMarket(texts, language, sportsType, { type, line }, false),
    lineOfPlay(language, { sportsType, kind: type, goal: line }),
  ]).toEqual(written)
})
