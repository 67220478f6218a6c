import type { Texts } from '#/core/intl/texts.ts'
import { AsianHandicapFormat, HandicapModel } from '#/core/text/handicap_model.ts'
import { DoubleExt } from '#/core/text/number_text.ts'
import { LanguageType, LanguageTypeExt } from '#/core/type/language_type.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import type { marketTexts } from '#/guess/intl/market_texts.ts'
import type { MarketModel } from '#/guess/model/game_models.ts'
import type { GuessPlayModel } from '#/guess/model/prediction_models.ts'
import type { MarketType } from '#/guess/type/market_type.ts'
import { HandicapHelper } from '#/match/helper/handicap_helper.ts'
import { PlayType } from '#/match/type/play_type.ts'

type MarketTexts = typeof marketTexts extends Texts<infer C> ? C : never

/** `texts` comes from `useTexts(marketTexts)`, here and in the functions below. */
export function marketName(texts: MarketTexts, sportsType: SportsType, type: MarketType): string {
  if (type === PlayType.dx) return texts.gusPlayTypeOverUnder
  return sportsType === SportsType.football
    ? texts.gusPlayTypeAsianFootball
    : texts.gusPlayTypeAsianBasketball
}

export const sideNames = (texts: MarketTexts, type: MarketType): readonly [string, string] =>
  type === PlayType.rq
    ? [texts.gusGameOptionHome, texts.gusGameOptionAway]
    : [texts.gusGameOptionOver, texts.gusGameOptionUnder]

/**
 * The line of an offer. With `isWithPlus` the text also names the side that gives the goals, not only the one that gets
 * them.
 */
export function lineOfMarket(
  texts: MarketTexts,
  language: LanguageType,
  sportsType: SportsType,
  { type, line }: Pick<MarketModel, 'type' | 'line'>,
  isWithPlus = true,
): string {
  if (sportsType === SportsType.football && type === PlayType.dx)
    return texts.gusOverUnderHandicap(DoubleExt.formatFromFractionDigits(line))
  const isSigned = isWithPlus && sportsType === SportsType.football && language !== LanguageType.english
  return isSigned
    ? HandicapHelper.resultString(language, sportsType, type, line, true)
    : HandicapHelper.handicapString(language, sportsType, type, line)
}

/** The line of a prediction in a list, by its long name. In Chinese a "*" marks what the home team gets. */
export function lineOfPlay(
  language: LanguageType,
  { sportsType, kind, goal }: Pick<GuessPlayModel, 'sportsType' | 'kind' | 'goal'>,
): string {
  if (sportsType === SportsType.basketball && goal !== undefined)
    return DoubleExt.formatFromFractionDigits(goal)
  if (kind === PlayType.dx) return HandicapModel.overUnder().nameFor(goal)
  if (language === LanguageType.english) return HandicapModel.asian().nameFor(goal)
  const { cnValueList, hkValueList } = HandicapModel
  const valueList = LanguageTypeExt.isSimplified(language) ? cnValueList : hkValueList
  return HandicapModel.asian({ format: AsianHandicapFormat.asterisk, valueList }).nameFor(goal)
}
