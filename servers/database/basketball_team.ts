import type { MessageInitShape } from '@bufbuild/protobuf'
import {
  VqTeamPoints_VqPointMatchKind as MatchKind,
  type VqLqTeamLineupSchema,
  type VqTeamInfoSchema,
} from '#/match_detail_basketball/protos/team_pb.ts'
import { share } from '../analysis/analysed_sport.ts'
import { standingRows, trend } from '../analysis/league.ts'
import { analysedBasketball, lastMatches, teamName } from '../basketball/analysed_basketball.ts'
import { positionOf, squadSize } from '../basketball/squads.ts'
import type { Basketball } from '../season/basketball.ts'
import { basketballTeamName, basketballTown } from '../season/basketball_competitions.ts'
import { homeCompetitionIdOf, placeOfPlayer } from '../season/competition.ts'
import { countries } from '../season/countries.ts'
import { honoursOf } from '../season/honours.ts'
import { inLanguage, joined, type Names, personName } from '../season/names.ts'
import { conferenceNames, tablesOf } from '../season/play_offs.ts'
import { ageOf, squad } from '../season/players.ts'
import { between, chance, pick } from '../season/random.ts'
import { kindOf } from './league_records.ts'

/** The first part of a team's page. Its figures are those of the present season in the team's league. */
export function basketballTeamPage(
  basketball: Basketball,
  teamId: number,
  now: number,
  lang: string,
): MessageInitShape<typeof VqTeamInfoSchema> | undefined {
  const { calendar } = basketball
  const league = calendar.competitions[homeCompetitionIdOf(teamId) - 1]
  if (!league?.teamIds.includes(teamId)) return undefined
  const { season } = calendar.current(league, now)
  const matches = basketball.ended
    .of(league, season, now)
    .filter(({ stage }) => stage === 'league' || stage === 'group')
  const analysed = analysedBasketball(basketball)
  const blocks = [MatchKind.Full, MatchKind.Half].map((matchKind, part) => ({
    matchKind,
    points: standingRows(analysed, { competition: league }, matches, part, lastMatches, lang)(teamId),
    panLu: trend(analysed, matches, teamId, part, lang).panlus,
  }))
  const conference = tablesOf(
    league,
    league.teamIds.map((id) => ({ teamId: id })),
  ).findIndex((teams) => teams.some((team) => team.teamId === teamId))
  const told = (names: Names) => inLanguage(names, lang)
  const town = basketballTown(teamId)
  return {
    teamId,
    teamName: teamName(teamId, lang),
    teamFullName: teamName(teamId, lang),
    teamNameEn: basketballTeamName(teamId)[2],
    teamFlag: `/image/team/${teamId}.svg`,
    teamCountry: league.countryId ? told(countries[league.countryId - 1]!.names) : undefined,
    teamCity: told(town),
    teamHomeStadium: told(joined(town, ['体育馆', '體育館', ' Arena'])),
    coachName: told(personName(-teamId)),
    // Some teams have no known year.
    joinYear: chance(96, teamId) < 0.1 ? undefined : String(between(1946, 2015, 97, teamId)),
    currentSeasion: calendar.seasonName(league, season),
    sclassId: league.id,
    sclassKind: kindOf(league),
    sclassFullName: told(league.fullName),
    sclassShortName: told(league.shortName),
    locationShort: league.hasConferences ? told(conferenceNames[conference]!) : undefined,
    teamOrder: matches.length === 0 || league.isCup ? undefined : String(blocks[0]!.points[0]!.rank),
    points: {
      teamPointList: blocks.map(({ matchKind, points, panLu }) => ({
        matchKind,
        points: points.map((row) => ({
          name: row.name,
          total: row.played,
          win: row.won,
          loss: row.lost,
          avgGet: row.scored / Math.max(row.played, 1),
          avgLoss: row.conceded / Math.max(row.played, 1),
          avgNet: (row.scored - row.conceded) / Math.max(row.played, 1),
          rank: row.rank,
          winScale: share(row.won, row.played),
          pointKind: row.kind,
        })),
        panLu: panLu.map((row, pointKind) => ({ ...row, pointKind })),
      })),
    },
    teamHonor: {
      teamId,
      honors: honoursOf(basketball, teamId, now).map(({ competition, seasons }) => ({
        honorName: told(competition.fullName),
        seasons: [...seasons],
      })),
    },
  }
}

/** A team's coach and players. The coach has no position, and the newest player no number. */
export function basketballSquad(
  teamId: number,
  now: number,
  lang: string,
): MessageInitShape<typeof VqLqTeamLineupSchema> {
  const told = (names: Names) => inLanguage(names, lang)
  const players = squad(teamId, squadSize).map((member) => {
    const place = placeOfPlayer(member.id)
    const isNewest = place === squadSize - 1
    return {
      playerId: member.id,
      name: told(member.names),
      number: isNewest ? 0 : member.shirtNumber,
      position: told(positionOf(place)),
      positionShortName: positionOf(place)[2],
      positionKind: 'GFC'.indexOf(positionOf(place)[2]) + 1,
      age: isNewest ? undefined : ageOf(member, now),
      country: told(pick(countries, 98, member.id).names),
      values: String(between(50, 4500, 99, member.id)),
    }
  })
  const coach = {
    name: told(personName(-teamId)),
    position: told(['教练', '教練', 'Coach']),
    positionKind: 7,
  }
  return { player: [...players, coach] }
}
