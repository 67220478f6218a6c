import { useCallback } from 'react'
import { IAppService } from '#/core/contract/app_service.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { OddsDisplayHelper } from '#/match/helper/odds_display_helper.ts'
import type { OddsType } from '#/pages/type/odds_type.ts'

/** Gives a line the name that it has in the score lists, by which the tapped row is known again. */
export function useLineText(type: OddsType): (line: number) => string {
  const language = useSubject(useService(IAppService).languageType) ?? LanguageType.mandarin
  return useCallback(
    (line) => OddsDisplayHelper.convertHandicapToMixDisplayText(type, language, line),
    [type, language],
  )
}
