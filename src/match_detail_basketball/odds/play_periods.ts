import { useTexts } from '#/core/intl/texts.ts'
import { isInHalves } from '#/match_detail_basketball/header/half_time_score.ts'
import { basketballOddsTexts } from '#/match_detail_basketball/intl/basketball_odds_texts.ts'
import { basketballPageTexts } from '#/match_detail_basketball/intl/basketball_page_texts.ts'
import { PlayPeriod } from '#/pages/type/play_period.ts'

const { full, half, section1, section2, section3, section4 } = PlayPeriod

/**
 * The parts of a match that have their own odds, with their titles. The second half of a match in halves counts as the
 * third quarter.
 */
export function usePlayPeriods(quarterCount: number): readonly (readonly [PlayPeriod, string])[] {
  const texts = useTexts(basketballOddsTexts)
  const { maDeBaMatchNowFirstHalf, maDeBaMatchNowSecondHalf } = useTexts(basketballPageTexts)
  if (isInHalves(quarterCount))
    return [
      [full, texts.maDeBaLetGoalFilterTypeFull],
      [half, maDeBaMatchNowFirstHalf],
      [section3, maDeBaMatchNowSecondHalf],
    ]
  return [
    [full, texts.maDeBaLetGoalFilterTypeFull],
    [half, texts.maDeBaLetGoalFilterTypeHalf],
    [section1, texts.maDeBaLetGoalFilterTypeSection1],
    [section2, texts.maDeBaLetGoalFilterTypeSection2],
    [section3, texts.maDeBaLetGoalFilterTypeSection3],
    [section4, texts.maDeBaLetGoalFilterTypeSection4],
  ]
}

/** The fields that name the part of the match in a request. */
export const requestedPart = (period: PlayPeriod): { isHalf?: boolean; section?: number } =>
  period === full || period === half ? { isHalf: period === half } : { section: period - half }
