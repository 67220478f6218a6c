import type { MessageInitShape } from '@bufbuild/protobuf'
import type { ScheduleSchema } from '#/match_database_football/protos/schedule_pb.ts'
import { seconds } from '../analysis/analysed_sport.ts'
import { teamName } from '../football/analysed_football.ts'
import { explain } from '../football/explain.ts'
import type { Fixture } from '../season/calendar.ts'
import type { Football } from '../season/football.ts'
import { footballStateAt } from '../season/football_match.ts'

/** A match in the schedule of its league or cup. */
export function matchRow(
  football: Football,
  fixture: Fixture,
  now: number,
  lang: string,
): MessageInitShape<typeof ScheduleSchema> {
  const { id, startsAt, homeId, awayId } = fixture
  const state = footballStateAt(football.pastTimeline(fixture), now)
  return {
    id,
    matchTime: seconds(startsAt),
    homeTeamId: homeId,
    awayTeamId: awayId,
    homeTeam: teamName(homeId, lang),
    awayTeam: teamName(awayId, lang),
    matchState: state.status,
    homeScore: state.goals[0],
    awayScore: state.goals[1],
    homeHalfScore: state.halfGoals[0],
    awayHalfScore: state.halfGoals[1],
    homeOrder: football.ranking(homeId, fixture, now),
    awayOrder: football.ranking(awayId, fixture, now),
    otExplain: explain(football, fixture, state),
  }
}
