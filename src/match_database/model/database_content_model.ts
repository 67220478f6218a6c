import { fields, integer, list, type Read, text, texts } from '#/core/json/read_json.ts'
import { LeagueType } from '#/match_database/type/league_type.ts'

export interface ContinentModel {
  readonly id: number
  readonly name: string
}

export interface CountryModel {
  readonly id: number
  readonly continentId?: number
  readonly name: string
  readonly image?: string
}

export interface LeagueModel {
  readonly id: number
  readonly name: string
  readonly type: LeagueType
  readonly image?: string
}

export interface LeaguePlusModel extends LeagueModel {
  readonly countryId?: number
  readonly fullName?: string
  /** The newest season comes first. */
  readonly seasonList: readonly string[]
}

/** The index of one sport's leagues, in the order of the server. */
export interface DatabaseContentModel {
  /** Basketball has no continents. */
  readonly continentList?: readonly ContinentModel[]
  readonly countryList: readonly CountryModel[]
  readonly leagueList: readonly LeaguePlusModel[]
}

/**
 * Reads the index that the phone has stored. It checks the data but doesn't copy it, because the index has a thousand
 * leagues and a page is waiting.
 */
export const readDatabaseContent: Read<DatabaseContentModel> = (json) => {
  const { continentList, countryList, leagueList } = fields(json)
  for (const place of [...list(continentList ?? []), ...list(countryList)]) {
    const { id, name } = fields(place)
    integer(id)
    text(name)
  }
  for (const league of list(leagueList)) {
    const { id, name, type, seasonList } = fields(league)
    integer(id)
    text(name)
    LeagueType.of(type)
    texts(seasonList)
  }
  return json as DatabaseContentModel
}
