import { useMemo } from 'react'
import { IAppService } from '#/core/contract/app_service.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { OddsDisplayHelper } from '#/match/helper/odds_display_helper.ts'
import { DoubleExt } from '#/match_detail/helper/double_ext.ts'
import { allPlaces, type OddsLook } from '#/match_detail/odds/odds_look.ts'
import { OddsType } from '#/pages/type/odds_type.ts'

/** On corners and cards: their lines are plain numbers. */
export const plainLineLook: OddsLook = {
  places: allPlaces,
  writeLine: (line) => DoubleExt.formatFromFractionDigits(line),
}

/** A line has the name that the score lists give it, by which the tapped row is known again. */
export function useOddsLook(type: OddsType): OddsLook {
  const language = useSubject(useService(IAppService).languageType) ?? LanguageType.mandarin
  return useMemo(
    () => ({
      places: allPlaces,
      writeLine:
        type === OddsType.europe
          ? undefined
          : (line) => OddsDisplayHelper.convertHandicapToMixDisplayText(type, language, line),
    }),
    [type, language],
  )
}
