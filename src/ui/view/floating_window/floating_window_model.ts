import { readMembers, writeMembers } from '#/core/json/json_members.ts'
import { integer, optional, text, time } from '#/core/json/read_json.ts'
import { SportsType } from '#/core/type/sports_type.ts'

/** The match of a parked match page, with its score as it was last seen. */
export interface FloatingWindowMatchModel {
  readonly sportsType: SportsType
  readonly scheduleId: number
  readonly leagueId: number
  readonly leagueName: string
  readonly matchTime: Date
  /** In the numbers of its sport. */
  readonly matchStatus: number
  readonly homeName: string
  readonly awayName: string
  readonly homeLogo?: string
  readonly awayLogo?: string
  readonly homeScore?: number
  readonly awayScore?: number
}

/** A parked page. */
export interface FloatingWindowModel {
  /** The page's location, by which the window is known. */
  readonly route: string
  readonly title: string
  /** The address of a picture; may be empty. */
  readonly image: string
  readonly match?: FloatingWindowMatchModel
}

const matchMembers = {
  sportsType: SportsType.of,
  scheduleId: integer,
  leagueId: integer,
  leagueName: text,
  matchTime: time,
  matchStatus: integer,
  homeName: text,
  awayName: text,
  homeLogo: optional(text),
  awayLogo: optional(text),
  homeScore: optional(integer),
  awayScore: optional(integer),
}

/** How windows are stored. */
export const FloatingWindowMatchModel = {
  toJson: (match: FloatingWindowMatchModel) => writeMembers(matchMembers, match),
  fromJson: (json: unknown): FloatingWindowMatchModel => readMembers(matchMembers, json),
}

const windowMembers = {
  route: text,
  title: text,
  image: text,
  match: [
    'match',
    optional(FloatingWindowMatchModel.fromJson),
    (match?: FloatingWindowMatchModel) => (match ? FloatingWindowMatchModel.toJson(match) : null),
  ],
} as const

export const FloatingWindowModel = {
  toJson: (window: FloatingWindowModel) => writeMembers(windowMembers, window),
  fromJson: (json: unknown): FloatingWindowModel => readMembers(windowMembers, json),
}

export const isFloating = (windows: readonly FloatingWindowModel[], route: string): boolean =>
  windows.some((window) => window.route === route)
