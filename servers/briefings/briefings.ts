/*
 * Picks the live matches that get a briefing and builds the text for one of them, or only its
 * number of entries. The list made here decides the rest: a match's place in it settles whether
 * its briefing is the empty one, and a match outside it counts 0 entries. Basketball texts are put
 * together here, football ones come from footballBriefing.
 */
import type { SportCode } from '../chat/chat_rooms.ts'
import type { Basketball } from '../season/basketball.ts'
import { basketballTeamName } from '../season/basketball_competitions.ts'
import type { Fixture } from '../season/calendar.ts'
import type { Football } from '../season/football.ts'
import { playedMatches } from '../season/history.ts'
import { joined } from '../season/names.ts'
import { type Briefing, entryCountOf, Side } from './briefing.ts'
import { emptyBriefing, footballBriefing } from './football_briefing.ts'
import { formOf } from './form.ts'

interface Season {
  readonly football: Football
  readonly basketball: Basketball
}

export interface Briefed {
  readonly code: SportCode
  readonly match: Fixture
}

/** The matches with a briefing: the day's big matches in football, and one match in basketball. */
export function briefedMatches({ football, basketball }: Season, now: number): Briefed[] {
  const [first] = basketball.live(now).filter((match) => basketball.isBig(match))
  return [
    ...football
      .live(now)
      .filter((match) => football.isBig(match))
      .map((match) => ({ code: 1, match }) as const),
    ...(first ? [{ code: 2, match: first } as const] : []),
  ]
}

export function briefingOf(season: Season, { code, match }: Briefed, now: number): Briefing {
  if (code === 2) return basketballBriefing(season.basketball, match, now)
  // Index 2 is the third place, over football and basketball together. With three big football
  // matches the third gets the empty briefing. With two, the basketball match stands there, the
  // codes differ and both football matches get a full one.
  const third = briefedMatches(season, now)[2]
  const isEmpty = third?.code === code && third.match.id === match.id
  return isEmpty ? emptyBriefing(match) : footballBriefing(season.football, match, now)
}

/** The number of entries in a match's briefing, as the match's card shows it; 0 without a briefing. */
export function entryCount(season: Season, { code, match }: Briefed, now: number): number {
  const found = briefedMatches(season, now).find((it) => it.code === code && it.match.id === match.id)
  return found ? entryCountOf(briefingOf(season, found, now)) : 0
}

function basketballBriefing(basketball: Basketball, match: Fixture, now: number): Briefing {
  const { homeId, awayId, startsAt } = match
  const entries = ([Side.home, Side.away] as const).map((side) => {
    const teamId = side === Side.home ? homeId : awayId
    // A match that has begun is cut off at its start, so that startsAt 1000 and now 1600 give
    // 1000; before the start, now is the limit.
    const played = playedMatches(basketball, [teamId], Math.min(startsAt, now), 6)
    return { side, title: basketballTeamName(teamId), text: formOf(basketball, teamId, played) }
  })
  return {
    title: joined(basketballTeamName(homeId), [' VS ', ' VS ', ' – '], basketballTeamName(awayId)),
    text: joined(entries[0]!.text, ['；', '；', '; '], entries[1]!.text),
    blocks: [{ id: 2, name: ['赛前解码', '賽前解碼', 'Decoded'], entries, layout: 1 }],
  }
}
