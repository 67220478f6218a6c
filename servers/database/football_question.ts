import type { ServerRequest } from '../http/request.ts'
import type { Competition } from '../season/competition.ts'
import type { Football } from '../season/football.ts'

/** A request for a tab of a league's page. */
export interface LeagueQuestion {
  readonly football: Football
  readonly competition: Competition
  readonly season: number
  readonly now: number
  readonly query: ServerRequest['query']
  readonly lang: string
}
