/*
 * Builds the live tab's message for a match from one timeline and one moment. The timeline feeds
 * the statistics, the course and the event list, while form and odds come from helpers whose
 * fields are spread into the top level of the message. Status, statistics, course, form and odds
 * share the same now, so that they describe the same moment.
 */
import type { MessageInitShape } from '@bufbuild/protobuf'
import type { VqAirLiveFullSchema } from '#/match_detail_football/protos/live_pb.ts'
import type { Fixture } from '../season/calendar.ts'
import type { Football } from '../season/football.ts'
import { footballTeamName } from '../season/football_competitions.ts'
import { footballCourse } from '../season/football_course.ts'
import { kickOffOf } from '../season/football_match.ts'
import { footballStatistics } from '../season/football_statistics.ts'
import { inLanguage } from '../season/names.ts'
import { liveEvents } from './live_events.ts'
import { liveOdds } from './live_odds.ts'
import { statisticsTable, teamForm } from './team_statistics.ts'

/** All that the live tab shows of a football match. */
export function liveTab(
  football: Football,
  fixture: Fixture,
  now: number,
  lang: string,
): MessageInitShape<typeof VqAirLiveFullSchema> {
  const timeline = football.timeline(fixture)
  const { status } = football.state(fixture, now)
  // A timeline without a kick-off counts as starting in the endless future, so the comparison
  // fails and the statistics table stays undefined.
  const hasBegun = (kickOffOf(timeline) ?? Number.POSITIVE_INFINITY) <= now
  const own = footballStatistics(fixture, timeline, now)
  // The course is built from events up to now, so later ones in the timeline can't affect it.
  const course = footballCourse(
    fixture,
    timeline.events.filter(({ at }) => at <= now),
  )
  const [homeName, awayName] = [fixture.homeId, fixture.awayId].map((id) =>
    inLanguage(footballTeamName(id), lang),
  )
  return {
    info: { id: fixture.id, stateCode: status, homeName, awayName },
    events: { eventList: liveEvents(timeline, course, lang) },
    techStat: hasBegun
      ? statisticsTable(
          lang,
          (name) => own[name][0],
          (name) => own[name][1],
        )
      : undefined,
    ...teamForm(football, fixture, now, lang),
    ...liveOdds(football, fixture, now),
  }
}
