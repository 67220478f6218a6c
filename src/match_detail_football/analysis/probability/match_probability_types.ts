/*
 * Defines the three choices by which earlier matches are filtered: leagues, odds type and number
 * of matches. The enum values are the numbers in the server's messages, and each `of` turns such a
 * number into a member or undefined. The texts are read at the time of the call, so they follow
 * the current language.
 */
import { currentTexts } from '#/core/intl/texts.ts'
import { enumLookup } from '#/framework/vq/enum_lookup.ts'
import type { Outcome } from '#/match_detail/helper/match_detail_helper.ts'
import { matchAnalysisTexts } from '#/match_detail/intl/match_analysis_texts.ts'
import { footballProbabilityTexts } from '#/match_detail_football/intl/football_probability_texts.ts'

/** Which leagues count: all of them, or the five that most people follow. */
export enum MatchProbabilityKind {
  all = 0,
  /**
   * The values have a gap: a kind of 1 is not a member, and `of` gives undefined for it.
   */
  five = 2,
}

/**
 * Merges with the enum, so `of` and `text` are called on the same name as the members. `of` is
 * built when the module loads and needs the enum above to be filled by then.
 */
export namespace MatchProbabilityKind {
  export const of = enumLookup<MatchProbabilityKind>(MatchProbabilityKind)

  export function text(kind: MatchProbabilityKind): string {
    const texts = currentTexts(footballProbabilityTexts)
    const isAll = kind === MatchProbabilityKind.all
    // Trimmed so that blanks around a translation don't reach the tabs and the switch.
    return (isAll ? texts.maDeFoMatchProbabilityKindOfAll : texts.maDeFoMatchProbabilityKindOFive).trim()
  }
}

/** The kind of odds that the matches had in common. */
export enum ProbabilityOddsType {
  letGoal = 0,
  ou = 1,
  euro = 2,
}

export namespace ProbabilityOddsType {
  export const of = enumLookup<ProbabilityOddsType>(ProbabilityOddsType)

  export function text(type: ProbabilityOddsType): string {
    const texts = currentTexts(footballProbabilityTexts)
    // The table is built anew on each call. Kept in a constant, it would stay in the language in
    // which it was first built.
    return {
      [ProbabilityOddsType.letGoal]: texts.maDeFoMatchProbabilityOddsTypeLetGoal,
      [ProbabilityOddsType.ou]: texts.maDeFoMatchProbabilityOddsTypeOverUnder,
      [ProbabilityOddsType.euro]: texts.maDeFoMatchProbabilityOddsTypeEuro,
    }[type]
  }

  /** The words for the three outcomes of a bet of this type. */
  export function outcomes(type: ProbabilityOddsType): Readonly<Record<Outcome, string>> {
    // These words come from the texts shared by the match analysis, not from those of the
    // probability section.
    const texts = currentTexts(matchAnalysisTexts)
    return {
      [ProbabilityOddsType.letGoal]: {
        win: texts.maDeOddsTypeLetGoalWin,
        draw: texts.maDeOddsTypeLetGoalDraw,
        loss: texts.maDeOddsTypeLetGoalLoss.trim(),
      },
      [ProbabilityOddsType.ou]: {
        win: texts.maDeOddsTypeOverUnderWin,
        draw: texts.maDeOddsTypeOverUnderDraw,
        loss: texts.maDeOddsTypeOverUnderLoss,
      },
      [ProbabilityOddsType.euro]: {
        win: texts.maDeOddsTypeEuroWin,
        draw: texts.maDeOddsTypeEuroDraw,
        loss: texts.maDeOddsTypeEuroLoss,
      },
    }[type]
  }
}

/** How many of the latest matches count. */
export enum StatisticCount {
  /**
   * The values are codes, not numbers of matches: 0 stands for 10 matches and 1 for 20. Use
   * `matches` wherever the real number is needed.
   */
  ten = 0,
  twenty = 1,
}

export namespace StatisticCount {
  export const of = enumLookup<StatisticCount>(StatisticCount)

  // Gives 10 for `ten` and 20 for `twenty`. The detail page cuts its lists of matches with this
  // number.
  export const matches = (count: StatisticCount): number => (count === StatisticCount.ten ? 10 : 20)

  // The number of matches goes into the translated text, not the code of the member.
  export const text = (count: StatisticCount): string =>
    currentTexts(footballProbabilityTexts).maDeFoMatchProbabilityCountType(matches(count))
}
