import type { FootballMatchStatus } from '#/match/type/football_match_status.ts'
import type {
  FootballSimpleProcessDataType,
  FootballSimpleProcessEventType,
} from '#/match_score_football/type/football_simple_process_type.ts'

export interface SimpeProcessEventModel {
  /** Identifies the event within its match, even if the feed repeats it. */
  readonly key: string
  readonly teamId: number
  readonly minute: number
  /** `dataType` and `eventType` are absent if this version doesn't know them. */
  readonly dataType?: FootballSimpleProcessDataType
  readonly eventType?: FootballSimpleProcessEventType
}

/** What has happened in a match since the last change. */
export interface SimpleProcessChangeModel {
  readonly scheduleId: number
  /** If the version changes, earlier events may have been taken back. */
  readonly version: string
  readonly status: FootballMatchStatus
  readonly events: readonly SimpeProcessEventModel[]
}

/** All that has happened in a match. */
export interface SimpleProcessModel extends SimpleProcessChangeModel {
  readonly homeTeamId: number
  readonly awayTeamId: number
}
