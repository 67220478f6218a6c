/*
 * Serves the tabs of a competition's page, each as a protobuf message in an envelope. The routes
 * differ only in their schema and in the function that makes the body. A shared wrapper finds the
 * competition and the season, hands both to that function with the query and the time, and writes
 * the result.
 */
import type { DescMessage, MessageInitShape } from '@bufbuild/protobuf'
import { CupScheduleSchema } from '#/match_database_football/protos/cup_pb.ts'
import { LetgoalSchema, OverUnderSchema } from '#/match_database_football/protos/line_records_pb.ts'
import { PointsSchema } from '#/match_database_football/protos/points_pb.ts'
import { LeagueScheduleSchema } from '#/match_database_football/protos/schedule_pb.ts'
import { ShooterListSchema } from '#/match_database_football/protos/scorers_pb.ts'
import { cupStage } from '../database/football_cup.ts'
import { handicapTable, totalTable } from '../database/football_lines.ts'
import type { LeagueQuestion } from '../database/football_question.ts'
import { leagueSchedule } from '../database/football_schedule.ts'
import { scorers } from '../database/football_scorers.ts'
import { leagueTable } from '../database/football_table.ts'
import { endpoints, get, type HttpEndpoint } from '../http/endpoint.ts'
import { envelope, written } from '../http/reply.ts'
import { seasonNamed } from '../season/season_sums.ts'

/** The tabs of a football league's page, and of a cup's. */
export default endpoints(({ football, clock }) => {
  // The type parameter ties the two arguments together: a body function that doesn't fit its
  // schema fails to compile.
  const answer =
    <T extends DescMessage>(
      schema: T,
      bodyOf: (question: LeagueQuestion) => MessageInitShape<T>,
    ): HttpEndpoint['answer'] =>
    ({ query }) => {
      // The time is read once, so that the season and the body are worked out for the same moment.
      const { now } = clock
      // Ids start at 1 and the array at 0, so "sclassid=3" reads competitions[2]. A missing or
      // unreadable id becomes NaN, which finds nothing.
      const competition = football.calendar.competitions[Number(query.sclassid ?? query.id) - 1]
      // An unknown competition is reported inside the envelope, by status 1 and a message with an
      // empty body, not by a "not found" reply.
      if (!competition) return envelope(new Uint8Array(), { status: 1, message: '没有这个赛事' })
      const season = seasonNamed(football.calendar, competition, query.season, now)
      const body = bodyOf({ football, competition, season, now, query, lang: query.lang ?? '' })
      return envelope(written(schema, body))
    }

  const totals = answer(OverUnderSchema, totalTable)
  return [
    get('apk', '/Phone/FBDataBase/LeaguePoints.aspx', answer(PointsSchema, leagueTable)),
    get('apk', '/Phone/FBDataBase/LeagueSchedules.aspx', answer(LeagueScheduleSchema, leagueSchedule)),
    get('apk', '/Phone/FBDataBase/CupInfo.aspx', answer(CupScheduleSchema, cupStage)),
    get('apk', '/Phone/FBDataBase/InfoShooterList.aspx', answer(ShooterListSchema, scorers)),
    get('api', '/info/leagueletgoal', answer(LetgoalSchema, handicapTable)),
    // The app asks one server for all matches, and the other for those at home or away.
    get('apk', '/phone/fbdatabase/leagueou.aspx', totals),
    get('api', '/info/leagueou', totals),
  ]
})
