import { useCallback } from 'react'
import { useLanguage } from '#/core/contract/use_language.ts'
import { OddsDisplayHelper } from '#/match/helper/odds_display_helper.ts'
import type { OddsType } from '#/pages/type/odds_type.ts'

/** Writes a line in the same way as the score lists, so that users recognise the row that they tapped. */
export function useLineText(type: OddsType): (line: number) => string {
  const language = useLanguage()
  return useCallback(
    (line) => OddsDisplayHelper.convertHandicapToMixDisplayText(type, language, line),
    [type, language],
  )
}
