/*
 * Turns a question about a league into the message with its table: the rows, the parts of the
 * season, the colours of the places and the rules. `leagueTable` first fixes the part of the
 * season, then gathers the matches that have ended before the end of that part, and lets `tableOf`
 * and `tablesOf` make the rows from them. The kind of table decides which score and which venue
 * count. Colours and notes on unfinished matches belong to the whole table alone.
 */
import type { MessageInitShape } from '@bufbuild/protobuf'
import type { Points_CupQualitySchema, PointsSchema } from '#/match_database_football/protos/points_pb.ts'
import { teamName } from '../football/analysed_football.ts'
import { type Fixture, longest } from '../season/calendar.ts'
import { inLanguage } from '../season/names.ts'
import { tablesOf } from '../season/play_offs.ts'
import { appearancesIn, type Standing, tableOf } from '../season/standings.ts'
import type { LeagueQuestion } from './football_question.ts'
import { rulesOf } from './football_rules.ts'
import { conferences, stageOf, stagesOf } from './football_stages.ts'

/** The page's numbers for its tables. */
const TableKind = { whole: 0, half: 1, home: 2, away: 3 } as const

type Quality = MessageInitShape<typeof Points_CupQualitySchema>
const promoted: Quality = { color: '#F5B7B1', nameCn: '环洋杯', nameHk: '環洋盃', nameEn: 'Ocean Cup' }
const second: Quality = { color: '#AED6F1', nameCn: '赤道杯', nameHk: '赤道盃', nameEn: 'Equator Cup' }
const relegated: Quality = { color: '#D5D8DC', nameCn: '降级', nameHk: '降級', nameEn: 'Relegation' }

/** What a place in the table leads to. Places count from 0. */
function qualityOf(place: number, teams: number): Quality | undefined {
  // The order of the checks matters, since a promoted place also passes the second one. With 16
  // teams the limits round to 3, 5 and 14: places 0 to 2 are promoted, 3 and 4 come second, 14 and
  // 15 are relegated.
  if (place < Math.round(teams * 0.2)) return promoted
  if (place < Math.round(teams * 0.3)) return second
  return place >= Math.round(teams * 0.85) ? relegated : undefined
}

/** A team's figures, under the names that the tables of leagues and cups share. */
export const figuresOf = ({ played, won, drawn, lost, scored, conceded }: Standing) => ({
  total: played,
  win: won,
  draw: drawn,
  loss: lost,
  getScore: scored,
  lossScore: conceded,
})

/** A league's table. It counts all matches that have ended, also those that were ended through `/control/`. */
export function leagueTable({
  football,
  competition: league,
  season,
  now,
  query: { subid, pointsKind },
  lang,
}: LeagueQuestion): MessageInitShape<typeof PointsSchema> {
  const { calendar } = football
  const stage = stageOf(calendar, league, season, now, subid)
  const end = stage.firstRound + stage.rounds
  // Only the end of the part limits the matches, so a second part still counts the points of the
  // first. With 30 rounds in two parts, the second has `firstRound` 15 and counts rounds 0 to 29.
  const ended = football.ended.of(league, season, now).filter(({ round }) => round < end)
  const kind = Number(pointsKind ?? TableKind.whole)
  const scoreOf = (fixture: Fixture) =>
    kind === TableKind.half ? football.outcomeOf(fixture).half : football.resultOf(fixture)!.score
  const venue = kind === TableKind.home ? 'home' : kind === TableKind.away ? 'away' : undefined
  // A league with conferences gets its conference number from the index here plus one, so the
  // first table has to be that of number 1. Ranks start again at 1 in each table.
  const tables = tablesOf(league, tableOf(league.teamIds, appearancesIn(ended, scoreOf, venue)))

  const isWhole = kind === TableKind.whole
  const done = new Set(ended.map(({ id }) => id))
  // Matches that should be over by their starting time but are not among the ended ones. The other
  // kinds of table ask for 0 rounds, and so get no notes.
  const overdue = calendar
    .roundsIn(league, season, isWhole ? end : 0)
    .flat()
    .filter(({ id, startsAt }) => startsAt + longest < now && !done.has(id))
  // A match counts for both of its teams. Without one, the empty object adds no fields to the row.
  const noteOn = (teamId: number) => {
    const count = overdue.filter(({ homeId, awayId }) => homeId === teamId || awayId === teamId).length
    if (count === 0) return {}
    return { explainCn: `${count} 场比赛未完成`, explainEn: `${count} not played to the end` }
  }
  return {
    subs: stagesOf(league).map(({ id, names }) => ({
      subId: id,
      name: inLanguage(names, lang),
      isSelected: id === stage.id,
    })),
    cupQualitys: isWhole ? [promoted, second, relegated] : [],
    teamPoints: tables.flatMap((rows, index) =>
      rows.map((row, place) => ({
        rank: place + 1,
        teamId: row.teamId,
        name: teamName(row.teamId, lang),
        ...figuresOf(row),
        totalPoints: row.points,
        cupQualityColor: isWhole ? qualityOf(place, rows.length)?.color : undefined,
        ...noteOn(row.teamId),
        conference: league.hasConferences ? index + 1 : 0,
      })),
    ),
    conferenceName: (league.hasConferences ? conferences : []).map(({ id, names }) => ({
      key: id,
      value: inLanguage(names, lang),
    })),
    sclassRule: rulesOf(league),
    sclassShortName: inLanguage(league.shortName, lang),
  }
}
