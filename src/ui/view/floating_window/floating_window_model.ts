import { readMembers, writeMembers } from '#/core/json/json_members.ts'
import { integer, optional, text, time } from '#/core/json/read_json.ts'
import { SportsType } from '#/core/type/sports_type.ts'

/** The match of a parked match page, with its latest known score. */
export interface FloatingWindowMatchModel {
  readonly sportsType: SportsType
  readonly scheduleId: number
  readonly leagueId: number
  readonly leagueName: string
  readonly matchTime: Date
  /** The match's state. Each sport has its own numbers for it. */
  readonly matchStatus: number
  readonly homeName: string
  readonly awayName: string
  readonly homeLogo?: string
  readonly awayLogo?: string
  readonly homeScore?: number
  readonly awayScore?: number
}

/** A page that the user has parked in a floating window. */
export interface FloatingWindowModel {
  /** The location of the page. It identifies the window. */
  readonly route: string
  readonly title: string
  /** The address of a picture. It may be empty. */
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

/** The form in which the phone stores the windows. */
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
