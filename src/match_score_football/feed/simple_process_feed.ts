/*
 * Decodes a text feed on the course of football matches, either in full or as changes. The text is
 * split from the outside in: `$` between matches, `!` between the sections of a match, `^` between
 * events and a comma between the fields of an event. Both decoders share the steps for matches and
 * events.
 */
import { convertReadable } from '#/core/text/convert_readable.ts'
import { TextListDecoder } from '#/core/text/text_decoder.ts'
import { toInt } from '#/framework/vq/value_ext.ts'
import { fieldsOf } from '#/match/feed/feed.ts'
import { FootballMatchStatus } from '#/match/type/football_match_status.ts'
import type {
  SimpeProcessEventModel,
  SimpleProcessChangeModel,
  SimpleProcessModel,
} from '#/match_score_football/model/simple_process_model.ts'
import {
  FootballSimpleProcessDataType,
  FootballSimpleProcessEventType,
} from '#/match_score_football/type/football_simple_process_type.ts'

/** Decodes everything that has happened in some matches. */
export const SimpleProcessListDecoder = {
  decode: (text: string): SimpleProcessModel[] =>
    matchesOf(text, (record) => {
      const parts = fieldsOf(record, 5, '!')
      const fields = fieldsOf(parts[0]!, 12)
      return {
        scheduleId: toInt(fields[0]),
        homeTeamId: toInt(fields[4]),
        awayTeamId: toInt(fields[5]),
        version: fields[11]!,
        status: FootballMatchStatus.of(toInt(fields[8])),
        events: eventsOf(parts[4]!),
      }
    }),
}

/** Decodes what is new in some matches. */
export const SimpleProcessChangeListDecoder = {
  decode: (text: string): SimpleProcessChangeModel[] =>
    matchesOf(text, (record) => {
      // A change has a shorter layout than the full record: the events are in the third section,
      // the status is at 3 instead of 8 and the version at 5 instead of 11.
      const parts = fieldsOf(record, 3, '!')
      const fields = fieldsOf(parts[0]!, 6)
      return {
        scheduleId: toInt(fields[0]),
        version: fields[5]!,
        status: FootballMatchStatus.of(toInt(fields[3])),
        events: eventsOf(parts[2]!),
      }
    }),
}

/**
 * Empty pieces are dropped, so `a$b$` gives two records, not three.
 */
const matchesOf = <T>(text: string, decode: (record: string) => T): T[] =>
  convertReadable(text.split('$').filter(Boolean), decode)

const eventDecoder = new TextListDecoder('^', (record): SimpeProcessEventModel => {
  const [number, dataType, teamId, eventType, minute] = fieldsOf(record, 5, ',')
  // Number 5 gives `t:1_i:5` for data type 1 and `t:2_i:5` for type 2, so the two stay apart. When
  // a key repeats, the later event replaces the earlier one in its place.
  return {
    key: `t:${dataType}_i:${number}`,
    teamId: toInt(teamId),
    minute: toInt(minute),
    dataType: FootballSimpleProcessDataType.of(toInt(dataType)),
    eventType: FootballSimpleProcessEventType.of(toInt(eventType)),
  }
})

/** The feed may send the same event twice. */
const eventsOf = (text: string): SimpeProcessEventModel[] => [
  ...new Map(eventDecoder.decode(text).map((event) => [event.key, event])).values(),
]
