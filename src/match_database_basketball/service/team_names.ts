import { type LanguageType, LanguageTypeExt } from '#/core/type/language_type.ts'
import type { AnalysisLanguage } from '#/match_database_basketball/protos/names_pb.ts'

const decoder = new TextDecoder()

/** The teams' names in a reply by their ids. The servers don't know every name in every language. */
export const teamNamesIn =
  (names: AnalysisLanguage | undefined, language: LanguageType) =>
  (teamId: number): string => {
    const team = names?.team[teamId]
    const name = team?.[LanguageTypeExt.stringValue2(language)]
    return decoder.decode(name?.length ? name : team?.cn) || '-'
  }
