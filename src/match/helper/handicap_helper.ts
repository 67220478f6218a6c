import { AsianHandicapFormat, HandicapModel } from '#/core/text/handicap_model.ts'
import { DoubleExt, signedText } from '#/core/text/number_text.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { PlayType } from '#/match/type/play_type.ts'

/** A negative line always shows its sign, as in "受半球". With `isSigned` a positive line shows one too, as in "让半球". */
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

/** Writes the handicap line of a pick. It is positive if the home team gives the goals or points. */
export const HandicapHelper = {
  /** The text between the two sides that the user can choose. */
  handicapString(language: LanguageType, sportsType: SportsType, playType: PlayType, line: number): string {
    if (playType === PlayType.jc) return signedText(line)
    if (playType === PlayType.rq && sportsType === SportsType.football)
      return footballNames(language, false).nameFor(line)
    return DoubleExt.formatFromFractionDigits(line)
  },

  /**
   * The text beside the chosen side, from that team's point of view. If one football team gives half a goal, the other
   * one gets it.
   */
  resultString(
    language: LanguageType,
    sportsType: SportsType,
    playType: PlayType,
    line: number,
    isHomeForRq = false,
  ): string {
    if (playType !== PlayType.rq) return HandicapHelper.handicapString(language, sportsType, playType, line)
    const given = isHomeForRq ? line : -line
    // In basketball the text says what is added to the team's own points: a team that gives 5.5 points has -5.5.
    return sportsType === SportsType.football
      ? footballNames(language, true).nameFor(given)
      : signedText(-given)
  },
}
