/** Opening and latest odds. In the middle is the line, except in odds on the winner. A price of 0 isn't offered. */
export interface BookmakerOdds {
  readonly firstHomeOdds: number
  readonly firstDrawOdds: number
  readonly firstAwayOdds: number
  readonly homeOdds: number
  readonly drawOdds: number
  readonly awayOdds: number
}
