/**
 * The opening odds and the latest ones. The fields with "Draw" hold the line, except in odds on the winner. A price of
 * 0 isn't offered.
 */
export interface BookmakerOdds {
  readonly firstHomeOdds: number
  readonly firstDrawOdds: number
  readonly firstAwayOdds: number
  readonly homeOdds: number
  readonly drawOdds: number
  readonly awayOdds: number
}
