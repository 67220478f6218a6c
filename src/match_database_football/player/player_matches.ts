/*
 * Asks for a player's matches and joins each one with the short name of its league. The reply
 * keeps leagues and matches in two lists linked by `leagueId`; the model keeps both, since the
 * leagues serve as the filter and the name is shown in each row.
 */
import { timestampDate } from '@bufbuild/protobuf/wkt'
import type { LanguageType } from '#/core/type/language_type.ts'
import type { HttpClient } from '#/framework/vq_http/http_client.ts'
import { askPlayer } from '#/match_database_football/player/ask_player.ts'
import {
  type PlayerSchedule,
  PlayerScheduleSchema,
} from '#/match_database_football/protos/player_schedule_pb.ts'

export interface PlayerMatchLeagueModel {
  readonly leagueId: number
  readonly leagueShortName: string
}

export interface PlayerMatchScheduleModel {
  readonly scheduleId: number
  /**
   * Refers to an entry of `leagues`, and is what the filter compares.
   */
  readonly leagueId: number
  /** Empty if the reply doesn't list the league. */
  readonly leagueShortName: string
  /**
   * Undefined if the reply has no time for the match.
   */
  readonly matchTime?: Date
  readonly homeTeamName: string
  readonly guestTeamName: string
  /**
   * A score that the reply leaves out reads 0, so 0-0 doesn't prove that the match was played.
   */
  readonly homeScore: number
  readonly guestScore: number
  /** The goals and penalties that this player scored. */
  readonly goals: number
  readonly penalty: number
}

export interface PlayerMatchDataModel {
  readonly leagues: readonly PlayerMatchLeagueModel[]
  readonly matches: readonly PlayerMatchScheduleModel[]
}

function toPlayerMatchDataModel({ leagues, matchList }: PlayerSchedule): PlayerMatchDataModel {
  // Takes the first league with this id. For example, with league 2 listed as "杯", a match of
  // league 2 gets "杯" and one of an unlisted league 3 gets the empty text.
  const nameOf = (id: number) => leagues.find(({ leagueId }) => leagueId === id)?.leagueNameShort ?? ''
  return {
    leagues: leagues.map(({ leagueId, leagueNameShort }) => ({ leagueId, leagueShortName: leagueNameShort })),
    matches: matchList.map((match) => ({
      scheduleId: match.scheduleId,
      leagueId: match.leagueId,
      leagueShortName: nameOf(match.leagueId),
      matchTime: match.matchTime && timestampDate(match.matchTime),
      homeTeamName: match.homeTeamName || '-',
      guestTeamName: match.guestTeamName || '-',
      homeScore: match.homeScore,
      guestScore: match.guestScore,
      goals: match.goals,
      penalty: match.penalty,
    })),
  }
}

export const getPlayerMatchData = (client: HttpClient, language: LanguageType, playerId: number) =>
  askPlayer(client, 'playerSchedule', language, playerId, PlayerScheduleSchema, toPlayerMatchDataModel)
