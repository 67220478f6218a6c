export interface TeamPlayerModel {
  /** The number on the shirt; 0 if the player has none. */
  readonly number: number
  readonly name: string
  /** The market value, in the unit that the sport names. */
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
