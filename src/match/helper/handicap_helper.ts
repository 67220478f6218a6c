import { AsianHandicapFormat, HandicapModel } from '#/core/text/handicap_model.ts'
import { DoubleExt, signedText } from '#/core/text/number_text.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { PlayType } from '#/match/type/play_type.ts'

/** `isSigned` also names the side that gives the goals, not only the one that gets them. */
function footballNames(language: LanguageType, isSigned: boolean): HandicapModel {
  switch (language) {
    case LanguageType.english:
      return HandicapModel.asian({
        format: isSigned ? AsianHandicapFormat.positiveNegative : AsianHandicapFormat.negative,
      })
    case LanguageType.cantonese:
      return HandicapModel.asianForHk({ isWithPlus: isSigned })
    default:
      return HandicapModel.asianForCn({ isWithPlus: isSigned })
  }
}

/** The line of a pick in words. It is positive where the home team gives the goals or points. */
export const HandicapHelper = {
  /** Between the two sides that can be chosen. */
  handicapString(language: LanguageType, sportsType: SportsType, playType: PlayType, line: number): string {
    if (playType === PlayType.jc) return signedText(line)
    if (playType === PlayType.rq && sportsType === SportsType.football)
      return footballNames(language, false).nameFor(line)
    return DoubleExt.formatFromFractionDigits(line)
  },

  /** Beside the chosen side, as it is for that team: where a football team gives half a goal, the other gets it. */
  resultString(
    language: LanguageType,
    sportsType: SportsType,
    playType: PlayType,
    line: number,
    isHomeForRq = false,
  ): string {
    if (playType !== PlayType.rq) return HandicapHelper.handicapString(language, sportsType, playType, line)
    const given = isHomeForRq ? line : -line
    // In basketball the points are added to the team's own: who gives 5.5 has -5.5.
    return sportsType === SportsType.football
      ? footballNames(language, true).nameFor(given)
      : signedText(-given)
  },
}
