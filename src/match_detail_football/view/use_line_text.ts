import { useCallback } from 'react'
import { useLanguage } from '#/core/contract/use_language.ts'
import { OddsDisplayHelper } from '#/match/helper/odds_display_helper.ts'
import type { OddsType } from '#/pages/type/odds_type.ts'

/** Gives a line the name that it has in the score lists, by which the tapped row is known again. */
export function useLineText(type: OddsType): (line: number) => string {
  const language = useLanguage()
  return useCallback(
    (line) => OddsDisplayHelper.convertHandicapToMixDisplayText(type, language, line),
    [type, language],
  )
}
