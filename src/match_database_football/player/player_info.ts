/*
 * Asks for a football player's profile and turns the reply into plain read-only models for the
 * player page. `getPlayerInfo` hands the schema and `toPlayerInfoModel` to `askPlayer`, so the
 * rest of the page works with the models and not with the message. The conversion also settles how
 * missing data looks: empty texts become undefined or "-", depending on the field.
 */
import { type Timestamp, timestampDate } from '@bufbuild/protobuf/wkt'
import type { LanguageType } from '#/core/type/language_type.ts'
import type { HttpClient } from '#/framework/vq_http/http_client.ts'
import { askPlayer } from '#/match_database_football/player/ask_player.ts'
import { knownNumber } from '#/match_database_football/player/known_number.ts'
import { type PlayerInfo2, PlayerInfo2Schema } from '#/match_database_football/protos/player_info_pb.ts'

export interface PlayerBaseInfoModel {
  /**
   * Empty if the reply has no base info, as are the alias and the picture.
   */
  readonly playerName: string
  readonly playerNameAlias: string
  /** The name of an image file. It may be empty. */
  readonly playerPic: string
  /**
   * Undefined if the reply has an empty text, so a reader needs to check for one kind of absence.
   */
  readonly country?: string
  readonly country2?: string
  readonly age?: number
  readonly birthday?: Date
  /** The height is in centimetres, the weight in kilograms. */
  readonly height?: number
  readonly weight?: number
  readonly idiomaticFeet?: string
  /** In units of 10,000 euros. */
  readonly playerValue?: string
  readonly contractTime?: Date
}

export interface PlayerCurrentTeamModel {
  readonly teamId: number
  readonly teamName: string
  /**
   * The shirt number. 0 is a real number here, so test it against undefined and not for truth.
   */
  readonly number?: number
  readonly position?: string
  /** Whether this is a national team. */
  readonly isCountry: boolean
  readonly teamFlag: string
}

export interface PlayerTransferInfoModel {
  readonly transferTime?: Date
  /**
   * The former team. The id is passed on as it came, even where the name had to be replaced by
   * "-".
   */
  readonly outTeamId: number
  readonly outTeamName: string
  /** The team that the player joined. */
  readonly tranTeamId: number
  readonly tranTeamName: string
  /** In units of 10,000 euros. */
  readonly money?: number
  readonly transferType: string
}

export interface PlayerHonorInfoModel {
  readonly honorName: string
  readonly honorList: readonly { readonly teamName: string; readonly season: string }[]
}

export interface PlayerCharacterInfoModel {
  readonly typeName: string
  readonly characterList: readonly string[]
}

export interface PlayerInfoModel {
  readonly baseInfo: PlayerBaseInfoModel
  readonly currentTeams: readonly PlayerCurrentTeamModel[]
  /** The latest transfer comes first. */
  readonly transfers: readonly PlayerTransferInfoModel[]
  readonly characters: readonly PlayerCharacterInfoModel[]
  readonly honors: readonly PlayerHonorInfoModel[]
}

/**
 * Passes undefined through, because `timestampDate` needs a message. A timestamp is an object, so
 * even the start of 1970 counts as present.
 */
const dateOf = (time: Timestamp | undefined) => time && timestampDate(time)

/**
 * The transfers are reversed, not sorted: the newest comes first because the reply lists the
 * oldest first. `toReversed` makes a copy and leaves the message as it was. For the shirt number,
 * a negative value means that there is none: -1 becomes undefined, 0 stays 0.
 */
const toPlayerInfoModel = (player: PlayerInfo2): PlayerInfoModel => {
  // The reply may lack this part, hence the `?.` and the fallbacks below. The page then still gets
  // a complete model with empty names.
  const { baseInfo } = player
  return {
    baseInfo: {
      playerName: baseInfo?.playerName ?? '',
      playerNameAlias: baseInfo?.playerNameAlias ?? '',
      playerPic: baseInfo?.playerPic ?? '',
      country: baseInfo?.country || undefined,
      country2: baseInfo?.country2 || undefined,
      age: knownNumber(baseInfo?.age),
      birthday: dateOf(baseInfo?.birthDay),
      height: knownNumber(baseInfo?.height),
      weight: knownNumber(baseInfo?.weight),
      idiomaticFeet: baseInfo?.idiomaticFeet || undefined,
      playerValue: baseInfo?.playerValue || undefined,
      contractTime: dateOf(baseInfo?.contractTime),
    },
    currentTeams: player.currentTeam.map(({ teamId, teamName, number, position, isCountry, teamFlag }) => ({
      teamId,
      teamName: teamName || '-',
      // 0 isn't a missing number: some players wear it.
      number: number >= 0 ? number : undefined,
      position: position || undefined,
      isCountry,
      teamFlag,
    })),
    transfers: player.transferInfo.toReversed().map((transfer) => ({
      transferTime: dateOf(transfer.transferTime),
      outTeamId: transfer.outTeamId,
      outTeamName: transfer.outTeamName || '-',
      tranTeamId: transfer.tranTeamId,
      tranTeamName: transfer.tranTeamName || '-',
      money: knownNumber(transfer.money),
      transferType: transfer.transferType,
    })),
    characters: player.playerChar,
    honors: player.playerHonor,
  }
}

export const getPlayerInfo = (client: HttpClient, language: LanguageType, playerId: number) =>
  askPlayer(client, 'player', language, playerId, PlayerInfo2Schema, toPlayerInfoModel)
