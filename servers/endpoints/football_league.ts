import type { DescMessage, MessageInitShape } from '@bufbuild/protobuf'
import { CupScheduleSchema } from '#/match_database_football/protos/cup_pb.ts'
import { LetgoalSchema, OverUnderSchema } from '#/match_database_football/protos/line_records_pb.ts'
import { PointsSchema } from '#/match_database_football/protos/points_pb.ts'
import { LeagueScheduleSchema } from '#/match_database_football/protos/schedule_pb.ts'
import { ShooterListSchema } from '#/match_database_football/protos/scorers_pb.ts'
import { cupStage } from '../database/cup.ts'
import { leagueSchedule } from '../database/league_schedule.ts'
import { leagueTable } from '../database/league_table.ts'
import { handicapTable, totalTable } from '../database/line_records.ts'
import { scorers } from '../database/scorers.ts'
import { endpoints, get, type HttpEndpoint } from '../http/endpoint.ts'
import { envelope, written } from '../http/reply.ts'
import type { ServerRequest } from '../http/request.ts'
import type { Competition } from '../season/competition.ts'
import { seasonNamed } from '../season/season_sums.ts'

/** The tabs of a football league's page, and of a cup's. */
export default endpoints(({ football, clock }) => {
  const answer =
    <T extends DescMessage>(
      schema: T,
      bodyOf: (
        competition: Competition,
        season: number,
        now: number,
        query: ServerRequest['query'],
        lang: string,
      ) => MessageInitShape<T>,
    ): HttpEndpoint['answer'] =>
    ({ query }) => {
      const competition = football.calendar.competitions[Number(query.sclassid ?? query.id) - 1]
      if (!competition) return envelope(new Uint8Array(), { status: 1, message: '没有这个赛事' })
      const season = seasonNamed(football.calendar, competition, query.season, clock.now)
      return envelope(written(schema, bodyOf(competition, season, clock.now, query, query.lang ?? '')))
    }

  const handicaps = answer(LetgoalSchema, (...question) => handicapTable(football, ...question))
  const totals = answer(OverUnderSchema, (...question) => totalTable(football, ...question))
  return [
    get(
      'apk',
      '/Phone/FBDataBase/LeaguePoints.aspx',
      answer(PointsSchema, (...question) => leagueTable(football, ...question)),
    ),
    get(
      'apk',
      '/Phone/FBDataBase/LeagueSchedules.aspx',
      answer(LeagueScheduleSchema, (...question) => leagueSchedule(football, ...question)),
    ),
    get(
      'apk',
      '/Phone/FBDataBase/CupInfo.aspx',
      answer(CupScheduleSchema, (...question) => cupStage(football, ...question)),
    ),
    get(
      'apk',
      '/Phone/FBDataBase/InfoShooterList.aspx',
      answer(ShooterListSchema, (competition, season, now, _, lang) =>
        scorers(football, competition, season, now, lang),
      ),
    ),
    get('api', '/info/leagueletgoal', handicaps),
    // All matches on one server, those at home or away on the other.
    get('apk', '/phone/fbdatabase/leagueou.aspx', totals),
    get('api', '/info/leagueou', totals),
  ]
})
