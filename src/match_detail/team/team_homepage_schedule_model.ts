import { type Timestamp, timestampDate } from '@bufbuild/protobuf/wkt'
import type { PanKouResultModel } from '#/match_detail/analysis/pan_kou_result_model.ts'

/** A match of a team. Scores are as sent, and empty before there are any. */
export interface TeamHomepageScheduleModel extends ScheduleLines {
  readonly id: number
  readonly homeTeamId: number
  readonly guestTeamId: number
  readonly homeTeamName: string
  readonly guestTeamName: string
  readonly homeScore: string
  readonly guestScore: string
  readonly homeHalfScore: string
  readonly guestHalfScore: string
  /** A code of the sport. */
  readonly state: number
  readonly matchTime: Date | undefined
}

/** What the two sports' messages have under different names. */
export interface ScheduleLines {
  readonly sclassNameShort: string
  readonly letGoal: PanKouResultModel | undefined
  readonly letGoalHalf: PanKouResultModel | undefined
  readonly ou: PanKouResultModel | undefined
  readonly ouHalf: PanKouResultModel | undefined
}

export interface TeamSchedulePage {
  readonly rows: TeamHomepageScheduleModel[]
  /** Pieces of an address that ask for the pages beside this one; nothing at either end. */
  readonly previous: string | undefined
  readonly next: string | undefined
  /** In which there are matches, the newest first. Not every page tells them. */
  readonly years: readonly number[]
}

type RowMessage = Omit<TeamHomepageScheduleModel, keyof ScheduleLines | 'id' | 'matchTime'> & {
  readonly scheduleId: number
  readonly matchTime?: Timestamp
}

/** As the messages of both sports have it. */
interface PageMessage<M> {
  readonly scheduleInfos: readonly M[]
  readonly prevPageFlag?: string
  readonly nextPageFlag?: string
  readonly years: readonly number[]
}

export const toTeamSchedulePage = <M extends RowMessage>(
  { scheduleInfos, prevPageFlag, nextPageFlag, years }: PageMessage<M>,
  linesOf: (row: M) => ScheduleLines,
): TeamSchedulePage => ({
  rows: scheduleInfos.map((row) => ({
    id: row.scheduleId,
    homeTeamId: row.homeTeamId,
    guestTeamId: row.guestTeamId,
    homeTeamName: row.homeTeamName,
    guestTeamName: row.guestTeamName,
    homeScore: row.homeScore,
    guestScore: row.guestScore,
    homeHalfScore: row.homeHalfScore,
    guestHalfScore: row.guestHalfScore,
    state: row.state,
    matchTime: row.matchTime && timestampDate(row.matchTime),
    ...linesOf(row),
  })),
  previous: prevPageFlag,
  next: nextPageFlag,
  years,
})
