import type { MessageInitShape } from '@bufbuild/protobuf'
import type { AnalysisLanguageSchema } from '#/match_database_basketball/protos/names_pb.ts'
import type {
  InfoPointDataSchema,
  InfoPointHashSchema,
} from '#/match_database_basketball/protos/points_pb.ts'
import { share } from '../analysis/analysed_sport.ts'
import type { Basketball } from '../season/basketball.ts'
import { basketballTeamName } from '../season/basketball_competitions.ts'
import type { Fixture } from '../season/calendar.ts'
import type { Competition } from '../season/competition.ts'
import { namesByLanguage } from '../season/names.ts'
import { tablesOf } from '../season/play_offs.ts'
import { seasonsOf } from '../season/season_sums.ts'
import { appearancesIn, type Standing, tableOf } from '../season/standings.ts'

const utf8 = new TextEncoder()

/** The names of the league and the teams that a message has only by number. A team that isn't known yet has none. */
export const nameTable = (
  { id, shortName, isUnkind }: Competition,
  teamIds: readonly number[],
): MessageInitShape<typeof AnalysisLanguageSchema> => {
  const [cn, hk, en] = shortName.map((name) => utf8.encode(name))
  const namesOf = (teamId: number) => {
    const names = Object.entries(namesByLanguage(basketballTeamName(teamId)))
    // Some leagues lack the names in one language, since real feeds aren't tidy either.
    const known = isUnkind ? names.filter(([lang]) => lang !== 'sb') : names
    return Object.fromEntries(known.map(([lang, name]) => [lang, utf8.encode(name)]))
  }
  return {
    sclass: { [id]: { cn, hk, en } },
    team: Object.fromEntries(teamIds.filter(Boolean).map((teamId) => [teamId, namesOf(teamId)])),
  }
}

/** The seasons that the user can choose from, for messages that carry them beside one season's content. */
export function seasonChoice(basketball: Basketball, competition: Competition, season: number, now: number) {
  const seasons = seasonsOf(basketball.calendar, competition, now)
  return {
    selectedIndex: seasons.findIndex((it) => it.season === season),
    season: seasons.map(({ name }) => name),
  }
}

/** How many matches the team has won since it last lost. A negative number counts its losses since it last won. */
export function streakOf(basketball: Basketball, teamId: number, ended: readonly Fixture[]): number {
  const isWon = ended
    .filter(({ homeId, awayId }) => homeId === teamId || awayId === teamId)
    .sort((a, b) => b.startsAt - a.startsAt)
    .map((fixture) => basketball.resultOf(fixture)!.winnerId === teamId)
  const end = isWon.indexOf(!isWon[0])
  const length = end < 0 ? isWon.length : end
  return isWon[0] ? length : -length
}

/** The tables of a league at this moment: one for each conference, or one for all. */
export function basketballTables(
  basketball: Basketball,
  league: Competition,
  season: number,
  now: number,
): MessageInitShape<typeof InfoPointDataSchema> {
  const { calendar } = basketball
  const ended = basketball.ended.of(league, season, now).filter(({ stage }) => stage === 'league')
  const recordIn = (teamId: number, matches: readonly Fixture[]) => {
    const own = matches.filter(({ homeId, awayId }) => homeId === teamId || awayId === teamId)
    const win = own.filter((fixture) => basketball.resultOf(fixture)!.winnerId === teamId).length
    return { own, win, loss: own.length - win }
  }
  const appearances = appearancesIn(ended, (fixture) => basketball.resultOf(fixture)!.score)
  const tables = tablesOf(league, tableOf(league.teamIds, appearances, calendar.order))

  const told = (table: readonly Standing[], place: number): MessageInitShape<typeof InfoPointHashSchema> => {
    const teamIds = new Set(table.map(({ teamId }) => teamId))
    const within = ended.filter(({ homeId, awayId }) => teamIds.has(homeId) && teamIds.has(awayId))
    const [first] = table
    const goOn = (league.playOffTeams ?? 0) / tables.length
    return {
      teamLocationId: league.hasConferences ? place + 1 : 0,
      detail: table.map(({ teamId, won, lost, played }, index) => {
        const conference = recordIn(teamId, within)
        const last = recordIn(teamId, ended).own.toSorted((a, b) => a.startsAt - b.startsAt)
        const last10 = recordIn(teamId, last.slice(-10))
        return {
          teamId,
          rank: index + 1,
          win: won,
          loss: lost,
          winScale: share(won, played),
          winCha: (first!.won - won + lost - first!.lost) / 2,
          conferenceWin: conference.win,
          conferenceLoss: conference.loss,
          last10Win: last10.win,
          last10Loss: last10.loss,
          streak: streakOf(basketball, teamId, ended),
          // 1 for the teams that would begin the play-offs at home, 2 for the others that would take part.
          styleKind: index < goOn / 2 ? 1 : index < goOn ? 2 : 0,
        }
      }),
    }
  }
  return {
    pointSeason: seasonChoice(basketball, league, season, now),
    pointHash: tables.map(told),
    language: nameTable(league, league.teamIds),
    leagueId: league.id,
  }
}
