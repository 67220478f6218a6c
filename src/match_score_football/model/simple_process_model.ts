import type { FootballMatchStatus } from '#/match/type/football_match_status.ts'
import type {
  FootballSimpleProcessDataType,
  FootballSimpleProcessEventType,
} from '#/match_score_football/type/football_simple_process_type.ts'

export interface SimpeProcessEventModel {
  /** The same for the same event of a match, however often it is told. */
  readonly key: string
  readonly teamId: number
  readonly minute: number
  /** Absent for kinds that this version doesn't know, as is the next. */
  readonly dataType?: FootballSimpleProcessDataType
  readonly eventType?: FootballSimpleProcessEventType
}

/** What has happened in a match since it told the last time. */
export interface SimpleProcessChangeModel {
  readonly scheduleId: number
  /** Another text means that what was told before may have been taken back. */
  readonly version: string
  readonly status: FootballMatchStatus
  readonly events: readonly SimpeProcessEventModel[]
}

/** All that has happened in a match. */
export interface SimpleProcessModel extends SimpleProcessChangeModel {
  readonly homeTeamId: number
  readonly awayTeamId: number
}
