import { type JsonMembers, readMembers } from '#/core/json/json_members.ts'
import { integer, list, optional, type Read, text, texts } from '#/core/json/read_json.ts'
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
  /** The newest first. */
  readonly seasonList: readonly string[]
}

/** The index of one sport's leagues, in the order of the server. */
export interface DatabaseContentModel {
  /** Absent in basketball. */
  readonly continentList?: readonly ContinentModel[]
  readonly countryList: readonly CountryModel[]
  readonly leagueList: readonly LeaguePlusModel[]
}

const listOf =
  <T>(members: JsonMembers): Read<readonly T[]> =>
  (json) =>
    list(json).map((one) => readMembers(members, one) as T)

const members = {
  continentList: optional(listOf<ContinentModel>({ id: integer, name: text })),
  countryList: listOf<CountryModel>({
    id: integer,
    continentId: optional(integer),
    name: text,
    image: optional(text),
  }),
  leagueList: listOf<LeaguePlusModel>({
    id: integer,
    name: text,
    type: LeagueType.of,
    image: optional(text),
    countryId: optional(integer),
    fullName: optional(text),
    seasonList: texts,
  }),
}

/** As the phone keeps it. */
export const readDatabaseContent: Read<DatabaseContentModel> = (json) => readMembers(members, json)
