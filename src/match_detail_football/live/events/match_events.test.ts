import { create, type MessageInitShape } from '@bufbuild/protobuf'
import { expect, test } from 'vitest'
import {
  toCornerEventModel,
  toMatchEventModel,
} from '#/match_detail_football/live/events/match_event_model.ts'
import { EventFilterType } from '#/match_detail_football/live/events/match_events.ts'
import { shownEvents } from '#/match_detail_football/live/events/shown_events.ts'
import {
  VqMatchEvents_VqEvent_VqMatchProcess as Process,
  VqMatchEvents_VqEvent_VqKind as Side,
  VqCornerEvents_VqTimeCornerSchema,
  VqMatchEvents_VqEventSchema,
} from '#/match_detail_football/protos/live_pb.ts'

type Event = MessageInitShape<typeof VqMatchEvents_VqEventSchema>
const modelOf = (event: Event) => toMatchEventModel(create(VqMatchEvents_VqEventSchema, event))
const player = { name: 'Ann' }

test.each<[Event['event'], object | undefined]>([
  [
    { case: 'goalIn', value: { player } },
    { type: 'goal', name: 'Ann' },
  ],
  [
    { case: 'redCard', value: {} },
    { type: 'redCard', name: '' },
  ],
  [
    { case: 'changePlayer', value: { onPlayer: player, offPlayer: { name: 'Bea' } } },
    { type: 'change', name: 'Bea', secondName: 'Ann' },
  ],
  [
    { case: 'videoReferee', value: { player, eventType: 'No goal' } },
    { type: 'video', name: 'No goal' },
  ],
  [
    { case: 'penaltyKickMiss', value: { player, homeScore: 4, guestScore: 3 } },
    { type: 'penaltyMiss', name: 'Ann', homeScore: 4, guestScore: 3 },
  ],
  [undefined, undefined],
])('%j is told as %j', (event, model) => {
  const rest = { time: "45+2'", isHome: false, isPenaltyShootout: false }
  expect(modelOf({ time: "45+2'", kind: Side.AWAY, event })).toEqual(model && { ...rest, ...model })
})

const { all, match, corner } = EventFilterType

test.each([
  [all, false, "12' corner, 12' goal, 45+2' yellowCard, 46' corner, 90+10' goal, then penalty, penaltyMiss"],
  [all, true, "12' goal, 90+10' goal, then penalty, penaltyMiss"],
  [match, false, "12' goal, 45+2' yellowCard, 90+10' goal, then penalty, penaltyMiss"],
  // With corners alone the box for important events is hidden, so its state must not count.
  [corner, true, "12' corner, 46' corner, then "],
])('With choice %i, important only: %s, the timeline has %s', (filter, isImportant, expected) => {
  const kick = { time: "120'", process: Process.Penalty }
  const events = [
    { time: "12'", event: { case: 'goalIn', value: {} } },
    { time: "45+2'", event: { case: 'yellowCard', value: {} } },
    { ...kick, event: { case: 'penaltyKick', value: {} } },
    { ...kick, event: { case: 'penaltyKickMiss', value: {} } },
    // The server sends this event late.
    { time: "90+10'", event: { case: 'goalIn', value: {} } },
  ] satisfies Event[]
  const corners = ['12', '46'].map((minutes, index) =>
    toCornerEventModel(create(VqCornerEvents_VqTimeCornerSchema, { minutes }), index),
  )
  const shown = shownEvents(
    events.map((event) => modelOf(event)!),
    corners,
    filter,
    isImportant,
  )
  const timeline = shown.events.map(({ time, type }) => `${time} ${type}`).join(', ')
  expect(`${timeline}, then ${shown.shootOut.map(({ type }) => type).join(', ')}`).toBe(expected)
})
