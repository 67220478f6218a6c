/*
 * Loads the transfers of a team for one season and converts them for the table. The season is
 * fixed when the bloc is created, and the language comes with the load. Directions are reduced to
 * coming, leaving or undefined.
 */
import { timestampDate } from '@bufbuild/protobuf/wkt'
import type { ObjectContainer } from '#/framework/vq/object_container.ts'
import { dataOrThrow } from '#/framework/vq/result.ts'
import { TeamBloc } from '#/match_detail/team/team_bloc.ts'
import {
  type VqTeamTransferDetail_VqTransfer,
  VqTeamTransferDetail_VqTeamTransferType as VqTeamTransferType,
} from '#/match_detail_football/protos/team_pb.ts'
import type { FootballTeamRemote } from '#/match_detail_football/service/football_team_remote.ts'

export type TeamTransferType = 'enter' | 'out'

/** A player who came to the team or left it. */
export interface TeamTransferModel {
  readonly transferTime?: Date
  readonly playerName: string
  readonly position: string
  /**
   * Undefined if the reply names no direction. Such a transfer matches neither of the two filters
   * and shows only in the full list.
   */
  readonly type?: TeamTransferType
  /** The other team. */
  readonly tranTeamName: string
  readonly tranKindName: string
  readonly country: string
  /** 0 if it is unknown. */
  readonly age: number
}

export class TeamTransferBloc extends TeamBloc<readonly TeamTransferModel[]> {
  constructor(services: ObjectContainer, remote: FootballTeamRemote, teamId: number, season: string) {
    super(services, remote, async (language) => {
      const { transferDetail } = dataOrThrow(await remote.getTeamTransfer(language, teamId, season))
      return transferDetail.map(toTeamTransferModel)
    })
  }
}

/**
 * Kinds without an entry, such as NONE, are looked up as undefined, which is why the record is
 * partial.
 */
const types: Partial<Record<VqTeamTransferType, TeamTransferType>> = {
  [VqTeamTransferType.IN]: 'enter',
  [VqTeamTransferType.OUT]: 'out',
}

/**
 * The time is a protobuf message of its own and is undefined if unset. The && keeps it so, since
 * timestampDate needs a timestamp to convert.
 */
const toTeamTransferModel = (transfer: VqTeamTransferDetail_VqTransfer): TeamTransferModel => ({
  transferTime: transfer.transferTime && timestampDate(transfer.transferTime),
  playerName: transfer.playerName,
  position: transfer.position,
  type: types[transfer.tranType],
  tranTeamName: transfer.tranTeamName,
  tranKindName: transfer.tranKindName,
  country: transfer.country,
  age: transfer.age,
})
