/*
 * Lets a caller steer a basketball match through orders in the query, each passed on to the
 * basketball world with the current time; the answer is the state that results.
 */
import { endpoints, post } from '../http/endpoint.ts'
import { badOrder, json } from '../http/reply.ts'

export const basketballOrders = `
POST /control/basketball/{match}   what=start | end | score | timeout | change | overtime (levels the score first)
                                   side=home | away  points=2  status=-3 (for "end": interrupted)
                                   commentary=off | on (with "what" or without)
                                   what=odd (its records come twice, with values that nobody expects)`

/** Orders of `/control/` that change basketball matches. */
export default endpoints(({ clock, basketball }) => [
  post(
    'control',
    '/basketball/:id',
    ({ params, query: { what, side, status, points = '2', commentary } }) => {
      const fixture = basketball.calendar.fixture(Number(params.id))
      if (!fixture) return badOrder(`No match ${params.id}`)
      // Commentary is switched before the order is carried out and can come alone. An unknown
      // order with it is still answered as bad, but the switch stays made.
      if (commentary) basketball.setCommentary(fixture, commentary !== 'off')
      if (what === 'odd') basketball.makeOdd(fixture, clock.now)
      else if (what === 'start') basketball.start(fixture, clock.now)
      else if (what === 'end') basketball.end(fixture, clock.now, status ? Number(status) : undefined)
      else if (what === 'score') basketball.score(fixture, clock.now, Number(points), side !== 'away')
      else if (what === 'timeout' || what === 'change')
        basketball.call(fixture, clock.now, what, side !== 'away')
      else if (what === 'overtime') basketball.extend(fixture, clock.now)
      else if (what || !commentary) return badOrder(`Nothing is called "${what}"`)
      return json(basketball.state(fixture, clock.now))
    },
  ),
])
