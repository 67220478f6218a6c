/*
 * Converts the line-up messages of the feeds into the one model that the views read. A prediction
 * maps straight from its own message. The official line-up is put together from three: the
 * line-up, the ratings of the last match and the statistics of this match, which are joined to the
 * players by id and fill gaps in the team's data. Values that protobuf reports as 0 or an empty
 * text become undefined where the model has an optional field, so views can test for presence.
 */
import { create } from '@bufbuild/protobuf'
import { StringExt, toDoubleOrNull } from '#/framework/vq/value_ext.ts'
import {
  type LineupDetailsModel,
  type LineupPlayerDetailsModel,
  type LineupPlayerEventModel,
  LineupPlayerEventType,
  LineupPlayerKind,
  type LineupTeamDetailsModel,
} from '#/match_detail_football/lineup/lineup_details_model.ts'
import {
  VqAirLivePlayerTech_VqTechDataKind as Column,
  type LastMatchMarking,
  type LastMatchMarking_PlayerMarking,
  type PerLineup,
  type PerLineup_Player,
  type PerLineup_TeamLineup,
  PerLineup_TeamLineupSchema,
  type VqAirLivePlayerTech,
  type VqAirLivePlayerTech_VqPlayerKeyEvent,
  type VqAirLivePlayerTech_VqPlayerTeamData,
  type VqAirLivePlayerTech_VqPlayerTechInfo,
  type VqLineup,
  type VqLineup_VqPlayer,
  VqLineupSchema,
} from '#/match_detail_football/protos/lineup_pb.ts'
import type { VqAirLiveFull } from '#/match_detail_football/protos/live_pb.ts'

/**
 * An unset protobuf text is empty, not undefined. Optional texts go through this first, so that
 * `??` can move on to a fallback.
 */
const { notEmpty } = StringExt

/** A player's place in the formation. The feeds write 0, 0 if they don't know it. */
const siteOf = ({ siteY, siteX }: { siteY: number; siteX: number }) =>
  siteY !== 0 || siteX !== 0 ? { siteY, siteX } : {}

export const PredictedLineupPlayerExt = {
  // The captain and the events are fixed here, and no rating is set. The place is spread in, so
  // both of its fields are absent together when it is unknown.
  toLineupPlayerDetailsModel: (player: PerLineup_Player): LineupPlayerDetailsModel => ({
    playerId: player.playerId,
    name: player.name,
    number: notEmpty(player.number),
    ...siteOf(player),
    imgUrl: notEmpty(player.imgUrl),
    isCaptain: false,
    events: [],
  }),
}

export const PredictedLineupTeamExt = {
  toLineupTeamDetailsModel: (team: PerLineup_TeamLineup): LineupTeamDetailsModel => ({
    teamId: team.teamId,
    teamName: team.teamName,
    coachName: notEmpty(team.coachName),
    formation: notEmpty(team.formation),
    regularPlayers: team.regularPlayers.map(PredictedLineupPlayerExt.toLineupPlayerDetailsModel),
    backupPlayers: team.backupPlayers.map(PredictedLineupPlayerExt.toLineupPlayerDetailsModel),
    unavailablePlayers: [],
    lastMatchRatings: [],
  }),
}

export const PredictedLineupExt = {
  toLineupDetailsModel({ homeLineup, awayLineup }: PerLineup): LineupDetailsModel {
    // The default applies when a side is undefined. An empty message then goes through the same
    // conversion and gives a team with id 0, an empty name and no players, so both teams are there
    // for the views.
    const toTeam = (team = create(PerLineup_TeamLineupSchema)) =>
      PredictedLineupTeamExt.toLineupTeamDetailsModel(team)
    return { isPredicted: true, homeTeam: toTeam(homeLineup), awayTeam: toTeam(awayLineup) }
  },
}

export const LastMatchMarkingPlayerExt = {
  // No place is set here, so these players have no line in a formation. They carry a rating
  // instead.
  toLineupPlayerDetailsModel: (player: LastMatchMarking_PlayerMarking): LineupPlayerDetailsModel => ({
    playerId: player.playerId,
    name: player.playerName,
    number: notEmpty(player.playerNum),
    imgUrl: notEmpty(player.imgUrl),
    position: notEmpty(player.playerPos),
    isCaptain: false,
    events: [],
    rating: toDoubleOrNull(player.rating),
  }),
}

export const OfficialLineupPlayerEventExt = {
  /** An event of a player. Gives nothing for kinds of events that the app doesn't show. */
  toLineupPlayerEventModel(event: VqAirLivePlayerTech_VqPlayerKeyEvent): LineupPlayerEventModel | undefined {
    // Numbers outside the enum give undefined, as kind 15 does in the tests. The enum starts at 1,
    // so no real type is falsy and `type &&` drops just the unknown ones. Minute 0 is kept as it
    // is.
    const type = LineupPlayerEventType.of(event.kind)
    return type && { type, minute: event.happentTime }
  },
}

export const OfficialLineupPlayerExt = {
  /** `tech` has what the player did in the match. */
  toLineupPlayerDetailsModel(
    player: VqLineup_VqPlayer,
    tech?: VqAirLivePlayerTech_VqPlayerTechInfo,
  ): LineupPlayerDetailsModel {
    // Takes the first ranking entry of the row. Without statistics this is undefined, and so is
    // the rating.
    const ranking = tech?.techInfos.find(({ infoKind }) => infoKind === Column.Ranking)
    // Can still hold undefined for kinds that aren't shown. They are filtered out below, since the
    // model's list has no room for gaps.
    const events = tech?.events.map(OfficialLineupPlayerEventExt.toLineupPlayerEventModel) ?? []
    // The line-up's own shirt number wins, and the statistics are asked when it is empty. There 0
    // means no number: 7 becomes '7', and 0 becomes undefined. `captainType` has to be exactly 1,
    // so 2 is not a captain. A `playerKind` other than 4 or 5 gives no kind.
    return {
      playerId: player.id,
      name: player.name,
      number: notEmpty(player.number) ?? (tech && tech.playerNum > 0 ? `${tech.playerNum}` : undefined),
      ...siteOf(player),
      imgUrl: notEmpty(player.imgUrl),
      injuryReason: notEmpty(player.injuryReson),
      position: notEmpty(player.pos),
      isCaptain: player.captainType === 1,
      kind: LineupPlayerKind.of(player.playerKind),
      events: events.filter((event) => event !== undefined),
      rating: toDoubleOrNull(ranking?.infoValue),
    }
  },
}

/**
 * One side of the match under neutral names, so that `toTeam` needn't know whether it is the home
 * team or the guests. An id of 0 and empty texts stand for unknown. `data` and `ratings` are
 * absent if their message is.
 */
interface OfficialTeam {
  readonly teamId: number
  readonly teamName: string
  readonly coachName: string
  readonly formation: string
  readonly players: readonly VqLineup_VqPlayer[]
  readonly substitutes: readonly VqLineup_VqPlayer[]
  readonly missing: readonly VqLineup_VqPlayer[]
  readonly data?: VqAirLivePlayerTech_VqPlayerTeamData
  readonly ratings?: readonly LastMatchMarking_PlayerMarking[]
}

function toTeam(team: OfficialTeam): LineupTeamDetailsModel {
  const { data } = team
  // With several rows for one id the last one wins, as a later key replaces an earlier one.
  // Without statistics the map is empty.
  const techs = new Map(data?.playerTechInfo.map((tech) => [tech.playerId, tech]))
  // Players without an id have 0, and so can rows of statistics. The check keeps such a player
  // from getting a stranger's number, events and rating. The wrapper also keeps `map` from passing
  // its index as `tech`.
  const toPlayer = (player: VqLineup_VqPlayer) =>
    OfficialLineupPlayerExt.toLineupPlayerDetailsModel(
      player,
      player.id > 0 ? techs.get(player.id) : undefined,
    )
  // The id, name and formation fall back to the statistics one by one: line-up id 0 with
  // statistics id 25 gives 25, while 3 with 25 stays 3. The coach has no second source.
  return {
    teamId: team.teamId > 0 ? team.teamId : (data?.teamId ?? 0),
    teamName: team.teamName || (data?.teamName ?? ''),
    coachName: notEmpty(team.coachName),
    formation: notEmpty(team.formation) ?? notEmpty(data?.formation),
    regularPlayers: team.players.map(toPlayer),
    backupPlayers: team.substitutes.map(toPlayer),
    unavailablePlayers: team.missing.map(toPlayer),
    lastMatchRatings: team.ratings?.map(LastMatchMarkingPlayerExt.toLineupPlayerDetailsModel) ?? [],
  }
}

export const OfficialLineupExt = {
  // The line-up and the statistics speak of guests, the ratings and the model of the away team.
  // Each side has to take all of its fields from the same team, or players would be matched
  // against the other team's statistics.
  toLineupDetailsModel: (
    lineup: VqLineup,
    ratings?: LastMatchMarking,
    playerTech?: VqAirLivePlayerTech,
  ): LineupDetailsModel => ({
    isPredicted: false,
    homeTeam: toTeam({
      teamId: lineup.homeTeamId,
      teamName: lineup.homeTeamName,
      coachName: lineup.homeCoachName,
      formation: lineup.homeFormation,
      players: lineup.homePlayerList,
      substitutes: lineup.homeBakPlayerList,
      missing: lineup.homeInjury,
      data: playerTech?.homeTeamDatas,
      ratings: ratings?.homeMarking,
    }),
    awayTeam: toTeam({
      teamId: lineup.guestTeamId,
      teamName: lineup.guestTeamName,
      coachName: lineup.guestCoachName,
      formation: lineup.guestFormation,
      players: lineup.guestPlayerList,
      substitutes: lineup.guestBakPlayerList,
      missing: lineup.guestInjury,
      data: playerTech?.guestTeamDatas,
      ratings: ratings?.awayMarking,
    }),
  }),
}

export const OfficialLineupResponseExt = {
  // A reply can have statistics or ratings without a line-up. The empty message lets these still
  // reach the model.
  toLineupDetailsModel: ({ lineup, lastMatchEval, playerTech }: VqAirLiveFull): LineupDetailsModel =>
    OfficialLineupExt.toLineupDetailsModel(lineup ?? create(VqLineupSchema), lastMatchEval, playerTech),
}
