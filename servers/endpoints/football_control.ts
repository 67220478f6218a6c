/*
 * Takes orders for one football match and carries them out at the clock's current time. A request
 * may set the line-up, the commentary and one happening, in that order, and the reply is the
 * match's state after the change. Wrong match numbers, line-ups and happenings are answered with a
 * bad order that repeats the unknown value.
 */
import { endpoints, post } from '../http/endpoint.ts'
import { badOrder, json } from '../http/reply.ts'
import { lineupKinds } from '../season/football.ts'
import type { FootballEventKind } from '../season/football_match.ts'

export const footballOrders = `
POST /control/football/{match}     what=start | end | shootOut | goal | penalty | missedPenalty | ownGoal | takeBack |
                                   yellow | secondYellow | red | change | corner | decision
                                   side=home | away  status=-13 (for "end")
                                   what=odd (its records come twice, with values that nobody expects)
                                   lineup=${lineupKinds.join(' | ')}
                                   commentary=off | on`

const happenings: readonly FootballEventKind[] = [
  'goal',
  'penalty',
  'missedPenalty',
  'ownGoal',
  'yellow',
  'secondYellow',
  'red',
  'change',
  'corner',
  'decision',
]

/** Orders of `/control/` that change football matches. */
export default endpoints(({ clock, football }) => [
  post('control', '/football/:id', ({ params, query }) => {
    const { what, side, status, lineup, commentary } = query
    const fixture = football.calendar.fixture(Number(params.id))
    // The search turns free text from the query into a known kind of event, or undefined, so only
    // listed kinds can reach football.add.
    const happening = happenings.find((kind) => kind === what)
    // Anything but "away" counts as home, even a missing side.
    const isHome = side !== 'away'
    if (!fixture) return badOrder(`No match ${params.id}`)
    const lineupKind = lineupKinds.find((kind) => kind === lineup)
    if (lineup && !lineupKind) return badOrder(`No line-up is called "${lineup}"`)
    // The line-up and the commentary take effect before "what" is looked at, so they stay set even
    // if an unknown "what" is then refused.
    if (lineupKind) football.setLineup(fixture, lineupKind)
    if (commentary) football.setCommentary(fixture, commentary !== 'off')
    // A line-up or commentary is a whole order by itself. With none of the three fields, the
    // request runs on to the bad order at the end.
    if (!what && (lineup || commentary)) return json({})
    if (what === 'odd') football.makeOdd(fixture, clock.now)
    else if (what === 'start') football.start(fixture, clock.now)
    else if (what === 'end') football.end(fixture, clock.now, status ? Number(status) : undefined)
    else if (what === 'shootOut') football.shootOut(fixture, clock.now)
    else if (what === 'takeBack') football.takeBack(fixture, clock.now, isHome)
    else if (happening) football.add(fixture, clock.now, happening, isHome)
    else return badOrder(`Nothing is called "${what}"`)
    return json(football.state(fixture, clock.now))
  }),
])
