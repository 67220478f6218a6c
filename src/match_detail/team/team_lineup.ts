export interface TeamPlayerModel {
  /** On the shirt; 0 where there is none. */
  readonly number: number
  readonly name: string
  /** What the player is worth on the market, in the unit that the sport names. */
  readonly expectedValue: string
  readonly playerId: number
  readonly country: string
  readonly age?: number
}

/** The players of a team who share a position. */
export interface TeamPositionModel {
  readonly name: string
  readonly players: readonly TeamPlayerModel[]
  readonly positionId: number
}
