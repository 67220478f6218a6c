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

const matchKeys = [
  'sportsType',
  'scheduleId',
  'leagueId',
  'leagueName',
  'matchTime',
  'matchStatus',
  'homeName',
  'awayName',
  'homeLogo',
  'awayLogo',
  'homeScore',
  'awayScore',
] as const satisfies (keyof FloatingWindowMatchModel)[]

type StoredMatch = Readonly<Record<(typeof matchKeys)[number], string | number | null>>

/** How windows are stored: every key has a value, if only null. */
export const FloatingWindowMatchModel = {
  toJson: (match: FloatingWindowMatchModel): object => ({
    ...Object.fromEntries(matchKeys.map((key) => [key, match[key] ?? null])),
    matchTime: match.matchTime.getTime(),
  }),

  fromJson(json: unknown): FloatingWindowMatchModel {
    const stored = json as StoredMatch
    if (!Number.isInteger(stored.scheduleId) || !Number.isInteger(stored.matchTime))
      throw new TypeError('Not the match of a floating window')
    return {
      ...(Object.fromEntries(matchKeys.map((key) => [key, stored[key] ?? undefined])) as object),
      sportsType: SportsType.of(stored.sportsType as number),
      matchTime: new Date(stored.matchTime as number),
    } as FloatingWindowMatchModel
  },
}

export const FloatingWindowModel = {
  toJson: ({ route, title, image, match }: FloatingWindowModel): object => ({
    route,
    title,
    image,
    match: match ? FloatingWindowMatchModel.toJson(match) : null,
  }),

  fromJson(json: unknown): FloatingWindowModel {
    const { route, title, image, match } = json as FloatingWindowModel
    if (typeof route !== 'string') throw new TypeError('Not a floating window')
    return { route, title, image, match: match ? FloatingWindowMatchModel.fromJson(match) : undefined }
  },
}

export const isFloating = (windows: readonly FloatingWindowModel[], route: string): boolean =>
  windows.some((window) => window.route === route)
