import type { IdModel } from '#/core/contract/id_model.ts'
import { type JsonMembers, readMembers, type ValuesOf, writeMembers } from '#/core/json/json_members.ts'
import { flag, integer, optional, text } from '#/core/json/read_json.ts'

/** A league of either sport. */
export interface LeagueModel extends IdModel {
  readonly shortName: string
  readonly fullName?: string
  readonly isHot?: boolean
  /** "#" and six hexadecimal digits. */
  readonly leagueColor?: string
  /** The number of its matches in the current list. */
  readonly count?: number
}

export interface FootballLeagueModel extends LeagueModel {
  readonly sort?: number
  readonly isHasDatabase?: boolean
}

export type BasketballLeagueModel = LeagueModel

export interface FootballCountryModel extends IdModel {
  readonly name: string
  readonly sort?: number
  /** The number of its matches in the current list. */
  readonly count?: number
}

/** The leagues and countries that the filter of the football lists offers. */
export interface LeagueAndCountryListModel {
  readonly allLeagueList: FootballLeagueModel[]
  readonly zcLeagueList: FootballLeagueModel[]
  readonly jcLeagueList: FootballLeagueModel[]
  readonly bdLeagueList: FootballLeagueModel[]
  /** Absent if the filter is for the coming days. */
  readonly countryList?: FootballCountryModel[]
}

/** Converts a league to the JSON that is stored on the phone, and back. */
export interface LeagueJsonForm<L extends LeagueModel> {
  toJson(league: L): object
  fromJson(json: unknown): L
}

const jsonForm = <M extends JsonMembers>(members: M) => ({
  toJson: (league: Partial<ValuesOf<M>>) => writeMembers(members, league),
  fromJson: (json: unknown) => readMembers(members, json),
})

export const FootballLeagueModel: LeagueJsonForm<FootballLeagueModel> = jsonForm({
  id: integer,
  shortName: text,
  isHot: optional(flag),
  fullName: optional(text),
  count: optional(integer),
  leagueColor: optional(text),
  sort: optional(integer),
  isHasDatabase: optional(flag),
})

export const BasketballLeagueModel: LeagueJsonForm<BasketballLeagueModel> = jsonForm({
  id: integer,
  shortName: text,
  fullName: optional(text),
  isHot: optional(flag),
  leagueColor: optional(text),
  count: optional(integer),
})
