import { enumLookup } from '#/framework/vq/enum_lookup.ts'

/** The players of both teams, and those who can't play. */
export interface LineupDetailsModel {
  /** Whether this is a prediction and not the official line-up. */
  readonly isPredicted: boolean
  readonly homeTeam: LineupTeamDetailsModel
  readonly awayTeam: LineupTeamDetailsModel
}

export interface LineupTeamDetailsModel {
  /** 0 if it is unknown. */
  readonly teamId: number
  readonly teamName: string
  readonly coachName?: string
  readonly formation?: string
  readonly regularPlayers: readonly LineupPlayerDetailsModel[]
  /** The substitutes. */
  readonly backupPlayers: readonly LineupPlayerDetailsModel[]
  readonly unavailablePlayers: readonly LineupPlayerDetailsModel[]
  readonly lastMatchRatings: readonly LineupPlayerDetailsModel[]
}

export interface LineupPlayerDetailsModel {
  readonly playerId: number
  readonly name: string
  readonly number?: string
  /** The line of the formation, and the place in that line. Either both are known or neither. */
  readonly siteY?: number
  readonly siteX?: number
  readonly imgUrl?: string
  readonly injuryReason?: string
  readonly position?: string
  readonly isCaptain: boolean
  /** Why the player is missing. */
  readonly kind?: LineupPlayerKind
  readonly events: readonly LineupPlayerEventModel[]
  readonly rating?: number
}

export interface LineupPlayerEventModel {
  readonly type: LineupPlayerEventType
  readonly minute?: number
}

export enum LineupPlayerKind {
  injury = 4,
  suspension = 5,
}
export namespace LineupPlayerKind {
  export const of = enumLookup<LineupPlayerKind>(LineupPlayerKind)
}

export enum LineupPlayerEventType {
  goal = 1,
  redCard = 2,
  yellowCard = 3,
  changeUp = 4,
  changeDown = 5,
  goalFail = 6,
  penalty = 7,
  ownGoal = 8,
  doubleYellow = 9,
  changePlayer = 11,
  assist = 12,
  penaltyFailure = 13,
  varReview = 14,
  clearanceOffLine = 22,
  penaltySave = 23,
  shotOnPost = 24,
  penaltyProvoked = 25,
  errorLeadToGoal = 26,
  lastManTackle = 27,
  lastManContest = 28,
}
export namespace LineupPlayerEventType {
  export const of = enumLookup<LineupPlayerEventType>(LineupPlayerEventType)
}

const hasPlayers = ({ regularPlayers, backupPlayers }: LineupTeamDetailsModel) =>
  regularPlayers.length + backupPlayers.length > 0

export const hasLineup = ({ homeTeam, awayTeam }: LineupDetailsModel): boolean =>
  hasPlayers(homeTeam) || hasPlayers(awayTeam)
