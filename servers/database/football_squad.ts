import type { MessageInitShape } from '@bufbuild/protobuf'
import { timestampFromMs } from '@bufbuild/protobuf/wkt'
import {
  VqTeamTransferDetail_VqTeamTransferKind as TransferKinds,
  VqTeamTransferDetail_VqTeamTransferType as TransferType,
  type VqTeamLineupSchema,
  type VqTeamTransferDetailSchema,
} from '#/match_detail_football/protos/team_pb.ts'
import { teamName } from '../football/analysed_football.ts'
import { coachOf, positionOf, positions, squadSize, worthOf } from '../football/squads.ts'
import { homeCompetitionIdOf } from '../season/competition.ts'
import { countries } from '../season/countries.ts'
import type { Football } from '../season/football.ts'
import { footballCompetitions, footballTeamName } from '../season/football_competitions.ts'
import { inLanguage, type Names } from '../season/names.ts'
import { ageOf, type Player, player, squad } from '../season/players.ts'
import { chance, pick } from '../season/random.ts'
import { seasonNamed } from '../season/season_sums.ts'
import { type Transfer, type TransferKind, transfersOf } from '../season/transfers.ts'

/** A player's countries. Most players come from the country that they play in, and some have two. */
export function countriesOf({ id, teamId }: Player): Names[] {
  const league = footballCompetitions[homeCompetitionIdOf(teamId) - 1]!
  if (league.isCup) return [footballTeamName(teamId)]
  const home = countries[league.countryId! - 1]!
  if (chance(94, id) < 0.6) return [home.names]
  const other = pick(countries, 95, id)
  return chance(100, id) < 0.2 && other !== home ? [other.names, home.names] : [other.names]
}

/** The number for the position of the coach, who has no page. */
const coachPosition = 7

export function teamSquad(
  teamId: number,
  now: number,
  lang: string,
): MessageInitShape<typeof VqTeamLineupSchema> {
  const members = squad(teamId, squadSize)
  return {
    position: [
      ...positions.map((position, index) => ({
        name: inLanguage(position, lang),
        positionId: index + 1,
        player: members
          .filter((member) => positionOf(member) === position)
          .map((member) => ({
            number: member.shirtNumber,
            name: inLanguage(member.names, lang),
            expectedValue: worthOf(member),
            birthday: timestampFromMs(member.birthday),
            playerId: member.id,
            country: countriesOf(member).map((names) => inLanguage(names, lang)),
            age: ageOf(member, now),
          })),
      })),
      {
        name: inLanguage(['教练', '教練', 'Coach'], lang),
        positionId: coachPosition,
        player: [{ name: coachOf(teamId, lang), country: [] }],
      },
    ],
  }
}

const kindNames: Readonly<Record<TransferKind, Names>> = {
  bought: ['转会', '轉會', 'Transfer'],
  loan: ['租借', '租借', 'Loan'],
  free: ['自由转会', '自由轉會', 'Free'],
}
const kindNumbers: Readonly<Record<TransferKind, TransferKinds>> = {
  bought: TransferKinds.OWNWHOLLY,
  loan: TransferKinds.LOAN,
  free: TransferKinds.FREE,
}
export const transferKindName = (kind: TransferKind, lang: string): string =>
  inLanguage(kindNames[kind], lang)

export function teamTransfers(
  { calendar }: Football,
  teamId: number,
  seasonName: string | undefined,
  now: number,
  lang: string,
): MessageInitShape<typeof VqTeamTransferDetailSchema> {
  const league = calendar.competitions[homeCompetitionIdOf(teamId) - 1]
  if (!league) return {}
  const season = seasonNamed(calendar, league, seasonName, now)
  return {
    transferDetail: transfersOf(calendar, teamId, season, squadSize, now).map((transfer) => {
      const member = player(transfer.playerId)
      const isArrival = transfer.toId === teamId
      return {
        transferTime: timestampFromMs(transfer.at),
        playerName: inLanguage(member.names, lang),
        position: inLanguage(positionOf(member), lang),
        tranType: isArrival ? TransferType.IN : TransferType.OUT,
        tranKind: kindNumbers[transfer.kind],
        tranKindName: transferKindName(transfer.kind, lang),
        money: feeOf(transfer),
        tranTeamName: teamName(isArrival ? transfer.fromId : transfer.toId, lang),
        age: ageOf(member, transfer.at),
        country: inLanguage(countriesOf(member)[0]!, lang),
      }
    }),
  }
}

/** The price of a transfer, in tens of thousands of euros. */
export const feeOf = ({ kind, playerId }: Transfer): number =>
  kind === 'bought' ? worthOf(player(playerId)) : 0
