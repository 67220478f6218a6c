import {
  type PanKouResultMessage,
  type PanKouResultModel,
  toPanKouResultModel,
} from '#/match_detail/analysis/pan_kou_result_model.ts'
import { MatchStateKind } from '#/match_detail/type/match_state_kind.ts'

/** A match that was played. */
export interface VsDataModel {
  readonly id: number
  /** Milliseconds since 1970. */
  readonly matchTime: number
  readonly leagueId: number
  readonly leagueName: string
  readonly homeTeam: VsDataTeam
  readonly awayTeam: VsDataTeam
  /** The results against the handicap. The first one for a part of the match counts. */
  readonly letgoal: readonly PanKouResultModel[]
  /** The results against the line on the total of goals or points. */
  readonly ou: readonly PanKouResultModel[]
}

export interface VsDataTeam {
  readonly id: number
  readonly name: string
  readonly scores: Readonly<Record<MatchStateKind, number>>
}

interface TeamMessage {
  readonly id: number
  readonly name: string
  readonly score: number
  readonly halfScore: number
  readonly quarty1Score?: number
}

/** The fields that the messages of both sports share. */
export interface VsDataMessage {
  readonly id: number
  readonly leagueId: number
  readonly leagueName: string
  readonly matchTime: bigint
  readonly homeTeam?: TeamMessage
  readonly awayTeam?: TeamMessage
}

export const toVsDataModel = (
  { id, leagueId, leagueName, matchTime, homeTeam, awayTeam }: VsDataMessage,
  letgoal: readonly PanKouResultMessage[] = [],
  ou: readonly PanKouResultMessage[] = [],
): VsDataModel => ({
  id,
  matchTime: Number(matchTime) * 1000,
  leagueId,
  leagueName,
  homeTeam: toVsDataTeam(homeTeam),
  awayTeam: toVsDataTeam(awayTeam),
  letgoal: letgoal.map(toPanKouResultModel),
  ou: ou.map(toPanKouResultModel),
})

const toVsDataTeam = (team?: TeamMessage): VsDataTeam => ({
  id: team?.id ?? 0,
  name: team?.name ?? '',
  scores: {
    [MatchStateKind.full]: team?.score ?? 0,
    [MatchStateKind.half]: team?.halfScore ?? 0,
    [MatchStateKind.quarter1]: team?.quarty1Score ?? 0,
  },
})
