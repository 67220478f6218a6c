import { currentTexts } from '#/core/intl/texts.ts'
import { matchAnalysisTexts } from '#/match_detail/intl/match_analysis_texts.ts'

/** The odds with which the lists of earlier matches compare the results. */
export enum VsDataOddsType {
  first = 0,
  /** The last odds before the match. */
  live = 1,
}

export namespace VsDataOddsType {
  export function text(type: VsDataOddsType): string {
    const { maDeVsDataOddsTypeFirst, maDeVsDataOddsTypeLive } = currentTexts(matchAnalysisTexts)
    return type === VsDataOddsType.first ? maDeVsDataOddsTypeFirst : maDeVsDataOddsTypeLive
  }
}

/** How many earlier matches a list shows. */
export enum VsDataCountType {
  five = 5,
  ten = 10,
  fifteen = 15,
  twenty = 20,
  thirty = 30,
}

export namespace VsDataCountType {
  export const text = (count: VsDataCountType): string =>
    currentTexts(matchAnalysisTexts).maDeLastCount(count)
}

/** The bookmaker whose odds are shown. */
export enum VsDataOddsCompanyType {
  crown = 0,
  bet365 = 1,
}
