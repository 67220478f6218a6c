/*
 * Turns the opening and the latest odds of a bookmaker into three texts each, for home, middle and
 * away, in the current language.
 */
import { useCallback } from 'react'
import { IAppService } from '#/core/contract/app_service.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { OddsDisplayHelper } from '#/match/helper/odds_display_helper.ts'
import { type OddsCells, priceText } from '#/match_detail/analysis/opening_odds_table.tsx'
import type { BookmakerOdds } from '#/match_detail/odds/bookmaker_odds.ts'
import { OddsType } from '#/pages/type/odds_type.ts'

/**
 * A missing `first` or `live` means that this set had neither a home nor an away price.
 */
type WriteOdds = (type: OddsType, odds: BookmakerOdds) => { first?: OddsCells; live?: OddsCells }

/** Writes odds for narrow cells, a line with its short name. */
export function useOddsCells(): WriteOdds {
  // Mandarin stands in while the service has no language yet.
  const language = useSubject(useService(IAppService).languageType) ?? LanguageType.mandarin
  return useCallback(
    (type, odds) => {
      // The middle number is a price for `OddsType.europe` and a line for the other types.
      const middleText = (value: number) =>
        type === OddsType.europe
          ? priceText(value)
          : OddsDisplayHelper.convertHandicapToMixDisplayText(type, language, value)
      /** A line of 0 is one too, but only between prices. */
      const cells = (home: number, middle: number, away: number): OddsCells | undefined =>
        home || away ? [priceText(home), middleText(middle), priceText(away)] : undefined
      // Prices 0.9 and 0.95 around a line of 0 give three cells, whereas 0, 0.5, 0 gives
      // undefined.
      return {
        first: cells(odds.firstHomeOdds, odds.firstDrawOdds, odds.firstAwayOdds),
        live: cells(odds.homeOdds, odds.drawOdds, odds.awayOdds),
      }
    },
    [language],
  )
}
