import { type Timestamp, timestampDate } from '@bufbuild/protobuf/wkt'
import type { PanKouResultModel } from '#/match_detail/analysis/pan_kou_result_model.ts'

/** A match of a team. The scores are the servers' texts, which are empty while there is no score. */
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
  /** The sport's code for the state of the match. */
  readonly state: number
  readonly matchTime: Date | undefined
}

/** The facts whose fields have different names in the messages of the two sports. */
export interface ScheduleLines {
  readonly sclassNameShort: string
  readonly letGoal: PanKouResultModel | undefined
  readonly letGoalHalf: PanKouResultModel | undefined
  readonly ou: PanKouResultModel | undefined
  readonly ouHalf: PanKouResultModel | undefined
}

export interface TeamSchedulePage {
  readonly rows: TeamHomepageScheduleModel[]
  /**
   * Parts of an address that ask for the page before and the page after this one. Undefined at either end of the list.
   */
  readonly previous: string | undefined
  readonly next: string | undefined
  /** The years in which the team has matches, the newest first. Some pages leave them out. */
  readonly years: readonly number[]
}

type RowMessage = Omit<TeamHomepageScheduleModel, keyof ScheduleLines | 'id' | 'matchTime'> & {
  readonly scheduleId: number
  readonly matchTime?: Timestamp
}

/** The fields that the messages of both sports share. */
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
