import { type LanguageType, LanguageTypeExt } from '#/core/type/language_type.ts'
import type { AnalysisLanguage } from '#/match_database_basketball/protos/names_pb.ts'

const decoder = new TextDecoder()

/**
 * Returns a function that finds a team's name by its id. Some names are missing in some languages: then it is the
 * Chinese one.
 */
export const teamNamesIn =
  (names: AnalysisLanguage | undefined, language: LanguageType) =>
  (teamId: number): string => {
    const team = names?.team[teamId]
    const name = team?.[LanguageTypeExt.stringValue2(language)]
    return decoder.decode(name?.length ? name : team?.cn) || '-'
  }
