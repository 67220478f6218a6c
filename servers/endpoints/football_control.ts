import { endpoints, post } from '../http/endpoint.ts'
import { json } from '../http/reply.ts'
import type { FootballEventKind } from '../season/football_match.ts'

export const footballOrders = `
POST /control/football/{match}     what=start | end | goal | penalty | ownGoal | takeBack | red | yellow | corner | decision
                                   side=home | away  status=-13 (for "end")
                                   what=odd (its records come twice, with values that nobody expects)`

const happenings: readonly FootballEventKind[] = [
  'goal',
  'penalty',
  'ownGoal',
  'red',
  'yellow',
  'corner',
  'decision',
]

const refused = (title: string) => json({ title, status: 400 }, 400)

/** What tests and developers let happen in football matches, see `/control/`. */
export default endpoints(({ clock, football }) => [
  post('control', '/football/:id', ({ params, query: { what, side, status } }) => {
    const fixture = football.calendar.fixture(Number(params.id))
    const happening = happenings.find((kind) => kind === what)
    const isHome = side !== 'away'
    if (!fixture) return refused(`No match ${params.id}`)
    if (what === 'odd') football.makeOdd(fixture, clock.now)
    else if (what === 'start') football.start(fixture, clock.now)
    else if (what === 'end') football.end(fixture, clock.now, status ? Number(status) : undefined)
    else if (what === 'takeBack') football.takeBack(fixture, clock.now, isHome)
    else if (happening) football.add(fixture, clock.now, happening, isHome)
    else return refused(`Nothing is called "${what}"`)
    return json(football.state(fixture, clock.now))
  }),
])
