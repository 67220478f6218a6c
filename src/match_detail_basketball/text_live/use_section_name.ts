import { useMemo } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import type { ValueSubject } from '#/framework/vq/subject.ts'
import { useSelected } from '#/framework/vq/use_subject.ts'
import type { BasketballMatchDetailHeaderModel } from '#/match_detail_basketball/header/basketball_match_detail_header_model.ts'
import { isInHalves } from '#/match_detail_basketball/header/half_time_score.ts'
import { basketballLiveTexts } from '#/match_detail_basketball/intl/basketball_live_texts.ts'
import { basketballPageTexts } from '#/match_detail_basketball/intl/basketball_page_texts.ts'

/** Names a period of the commentary. A quarter is written with its number, or with `numeral`. */
export type SectionName = (section: number, numeral?: string) => string

export function useSectionName(header: ValueSubject<BasketballMatchDetailHeaderModel>): SectionName {
  const texts = useTexts(basketballLiveTexts)
  const { maDeBaMatchNowFirstHalf, maDeBaMatchNowSecondHalf } = useTexts(basketballPageTexts)
  const hasHalves = useSelected(header, (match) => isInHalves(match?.quarterCount))
  return useMemo(
    () =>
      (section, numeral = `${section}`) => {
        if (section > 4) return texts.maDeBaTextLiveTabOT(section - 4)
        if (!hasHalves) return texts.maDeBaTextLiveSection(numeral)
        // Some servers send the second half as the second period, others as the third.
        return section === 1 ? maDeBaMatchNowFirstHalf : maDeBaMatchNowSecondHalf
      },
    [texts, hasHalves, maDeBaMatchNowFirstHalf, maDeBaMatchNowSecondHalf],
  )
}
