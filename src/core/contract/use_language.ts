import { IAppService } from '#/core/contract/app_service.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'

/** The language for the names of teams and handicaps. */
export const useLanguage = (): LanguageType =>
  useSubject(useService(IAppService).languageType) ?? LanguageType.mandarin
