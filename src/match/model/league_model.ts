import type { IdModel } from '#/core/contract/id_model.ts'

/** A league of either sport. */
export interface LeagueModel extends IdModel {
  readonly shortName: string
  readonly fullName?: string
  readonly isHot?: boolean
  /** "#" and six hexadecimal digits. */
  readonly leagueColor?: string
  /** Its matches in the list at hand. */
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
  /** Its matches in the list at hand. */
  readonly count?: number
}

/** What the filter of the football lists offers. */
export interface LeagueAndCountryListModel {
  readonly allLeagueList: FootballLeagueModel[]
  readonly zcLeagueList: FootballLeagueModel[]
  readonly jcLeagueList: FootballLeagueModel[]
  readonly bdLeagueList: FootballLeagueModel[]
  /** Absent where the days to come are filtered. */
  readonly countryList?: FootballCountryModel[]
}

/** How the phone keeps a league: every key has a value, if only null. */
export interface LeagueJsonForm<L extends LeagueModel> {
  toJson(league: L): object
  fromJson(json: unknown): L
}

function jsonForm<L extends LeagueModel>(keys: readonly (keyof L)[]): LeagueJsonForm<L> {
  return {
    toJson: (league) => Object.fromEntries(keys.map((key) => [key, league[key] ?? null])),
    fromJson(json) {
      const stored = json as L
      if (!Number.isInteger(stored.id) || typeof stored.shortName !== 'string')
        throw new TypeError('Not a league')
      return Object.fromEntries(keys.map((key) => [key, stored[key] ?? undefined])) as object as L
    },
  }
}

export const FootballLeagueModel = jsonForm<FootballLeagueModel>([
  'id',
  'shortName',
  'isHot',
  'fullName',
  'count',
  'leagueColor',
  'sort',
  'isHasDatabase',
])

export const BasketballLeagueModel = jsonForm<BasketballLeagueModel>([
  'id',
  'shortName',
  'fullName',
  'isHot',
  'leagueColor',
  'count',
])
