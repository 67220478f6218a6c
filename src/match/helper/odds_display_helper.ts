import { AsianHandicapFormat, HandicapModel } from '#/core/text/handicap_model.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { OddsType } from '#/pages/type/odds_type.ts'

const asian = HandicapModel.asian()
const overUnder = HandicapModel.overUnder()

const shortNames = (valueList: readonly string[]) =>
  HandicapModel.asian({
    format: AsianHandicapFormat.asterisk,
    valueList,
    secondaryValueList: HandicapModel.fractionalValueList,
  })
const simplified = shortNames(HandicapModel.cnShortValueList)
const shortAsian = {
  [LanguageType.mandarin]: simplified,
  [LanguageType.crown]: simplified,
  [LanguageType.cantonese]: shortNames(HandicapModel.hkShortValueList),
  [LanguageType.english]: shortNames(HandicapModel.fractionalValueList),
}

export const OddsDisplayHelper = {
  /** Writes a line as "-0.5/1". Throws for `OddsType.europe`, because bets on the winner have no line. */
  convertHandicapToDisplayText: (type: OddsType, line: number | undefined): string =>
    withLine(type, asian).nameFor(line),
  /** Writes a line in short words, as "*半/一", for a narrow cell. */
  convertHandicapToMixDisplayText: (
    type: OddsType,
    language: LanguageType,
    line: number | undefined,
  ): string => withLine(type, shortAsian[language]).nameFor(line),
  convertLevelToDisplayText: (odds: number): string => odds.toFixed(2),
}

function withLine(type: OddsType, asianNames: HandicapModel): HandicapModel {
  if (type === OddsType.europe) throw new TypeError('OddsType.europe')
  return type === OddsType.asian ? asianNames : overUnder
}
