/*
 * Builds what a basketball match page tells about players before play: the line-ups and the list
 * of the missing. Both draw on the same squad list and differ only in where they cut it. The first
 * twelve of a team make its line-up, and whoever a longer request adds behind them is missing.
 * Nothing is stored between calls; fixture and language decide the answer.
 */
import type { MessageInitShape } from '@bufbuild/protobuf'
import type { VqInjurySchema, VqLineupSchema } from '#/match_detail_basketball/protos/analysis_pb.ts'
import type { Fixture } from '../season/calendar.ts'
import { inLanguage, type Names } from '../season/names.ts'
import { type Player, squad } from '../season/players.ts'
import { between, pick } from '../season/random.ts'
import { teamName } from './analysed_basketball.ts'
import { positionOf, squadSize } from './squads.ts'

/**
 * Matches the cycle of five in positionOf: places 0 to 4 give two guards, two forwards and a
 * centre.
 */
const starters = 5

const positionName = (place: number, lang: string) => inLanguage(positionOf(place), lang)

export function lineups({ homeId, awayId }: Fixture, lang: string): MessageInitShape<typeof VqLineupSchema> {
  const team = (teamId: number) => {
    // The place in the squad decides both the position and the missing number. Place 11, the last
    // of twelve, gives 11 % 5 = 1 and so a guard.
    const players = squad(teamId, squadSize).map((member, place) => ({
      playerId: member.id,
      name: inLanguage(member.names, lang),
      position: positionName(place, lang),
      // The newest player has no number yet.
      number: place === squadSize - 1 ? undefined : member.shirtNumber,
    }))
    return {
      teamId,
      teamName: teamName(teamId, lang),
      regularPlayers: players.slice(0, starters),
      backupPlayers: players.slice(starters),
    }
  }
  return { homeLineup: team(homeId), awayLineup: team(awayId) }
}

const reasons = [
  { reason: ['膝伤', '膝傷', 'Knee'], remarks: ['预计缺阵两周', '預計缺陣兩週', 'Out for two weeks'] },
  { reason: ['踝伤', '踝傷', 'Ankle'], remarks: ['出战成疑', '出戰成疑', 'Doubtful'] },
  { reason: ['停赛', '停賽', 'Banned'], remarks: ['停赛一场', '停賽一場', 'For one match'] },
] satisfies { reason: Names; remarks: Names }[]

/** Players who are missing. They stand in no line-up. */
export function injuries(fixture: Fixture, lang: string): MessageInitShape<typeof VqInjurySchema> {
  // Asks for up to three players more than the line-up and drops the first twelve. This relies on
  // a longer squad starting with the same players; a draw of 0 leaves an empty list.
  const missing = (teamId: number) =>
    squad(teamId, squadSize + between(0, 3, 90, fixture.id, teamId)).slice(squadSize)
  const told = (member: Player, place: number) => {
    const { reason, remarks } = pick(reasons, 91, fixture.id, member.id)
    return {
      teamId: member.teamId,
      teamName: teamName(member.teamId, lang),
      playerName: inLanguage(member.names, lang),
      position: positionName(place, lang),
      reason: inLanguage(reason, lang),
      remarks: inLanguage(remarks, lang),
      playerId: member.id,
      playerNumber: member.shirtNumber,
    }
  }
  return { injuryPlayers: [fixture.homeId, fixture.awayId].flatMap((teamId) => missing(teamId).map(told)) }
}
