/*
 * Turns the deeds of a match into the events of the app's live timeline. liveEvents drops the
 * corners, works out the score at each deed and adds the minute, side and stage. whatHappened then
 * chooses the message case and its details by the deed's kind.
 */
import type { MessageInitShape } from '@bufbuild/protobuf'
import {
  VqMatchEvents_VqEvent_VqMatchProcess as Process,
  VqMatchEvents_VqEvent_VqKind as Side,
  type VqMatchEvents_VqEventSchema,
} from '#/match_detail_football/protos/live_pb.ts'
import type { FootballDeed } from '../season/football_course.ts'
import {
  decisionOf,
  type FootballTimeline,
  footballStateAt,
  minuteOf,
  minuteText,
} from '../season/football_match.ts'
import { inLanguage } from '../season/names.ts'
import { player } from '../season/players.ts'

type LiveEvent = MessageInitShape<typeof VqMatchEvents_VqEventSchema>

/**
 * The score is the shoot-out's for deeds of period 4 and the goals otherwise. The caller chooses,
 * and only penalties, scored or missed, pass it on.
 */
function whatHappened(
  deed: FootballDeed,
  [homeScore, guestScore]: readonly number[],
  lang: string,
): LiveEvent['event'] {
  const named = (id: number) => ({ id, name: inLanguage(player(id).names, lang) })
  const value = { player: named(deed.playerId) }
  switch (deed.kind) {
    case 'goal': {
      // Without a second player, the goal is sent with no assist.
      const playerAssist = deed.otherId === undefined ? undefined : named(deed.otherId)
      return { case: 'goalIn', value: { ...value, playerAssist } }
    }
    case 'penalty':
      return { case: 'penaltyKick', value: { ...value, homeScore, guestScore } }
    case 'missedPenalty':
      return { case: 'penaltyKickMiss', value: { ...value, homeScore, guestScore } }
    case 'ownGoal':
      return { case: 'ownGoal', value }
    case 'yellow':
      return { case: 'yellowCard', value }
    case 'secondYellow':
      return { case: 'doubleYellowToRed', value }
    case 'red':
      return { case: 'redCard', value }
    case 'change':
      // The deed's main player comes on and the second one goes off. A change must therefore have
      // an otherId, since the assertion doesn't check it.
      return { case: 'changePlayer', value: { onPlayer: value.player, offPlayer: named(deed.otherId!) } }
    case 'decision':
      return { case: 'videoReferee', value: { ...value, eventType: inLanguage(decisionOf(deed), lang) } }
    // liveEvents filters corners out before this point. The branch covers the remaining kind with
    // an empty event.
    case 'corner':
      return { case: undefined }
  }
}

/**
 * The events that the timeline of a match shows, the oldest first. Corners are left out, since they have their own
 * feed.
 */
export const liveEvents = (
  timeline: FootballTimeline,
  course: readonly FootballDeed[],
  lang: string,
): LiveEvent[] =>
  course
    .filter(({ kind }) => kind !== 'corner')
    .map((deed) => {
      // The score is the one at the time of the deed, so older events keep theirs as the match
      // goes on.
      const { goals, shootOut } = footballStateAt(timeline, deed.at)
      return {
        time: `${minuteText(minuteOf(timeline, deed))}'`,
        kind: deed.isHome ? Side.HOME : Side.AWAY,
        process: deed.period === 4 ? Process.Penalty : Process.Regular,
        event: whatHappened(deed, deed.period === 4 ? shootOut : goals, lang),
      }
    })
