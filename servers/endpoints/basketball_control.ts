import { endpoints, post } from '../http/endpoint.ts'
import { json } from '../http/reply.ts'

export const basketballOrders = `
POST /control/basketball/{match}   what=start | end | score
                                   side=home | away  points=2  status=-13 (for "end")
                                   what=odd (its records come twice, with values that nobody expects)`

const refused = (title: string) => json({ title, status: 400 }, 400)

/** What tests and developers let happen in basketball matches, see `/control/`. */
export default endpoints(({ clock, basketball }) => [
  post('control', '/basketball/:id', ({ params, query: { what, side, status, points = '2' } }) => {
    const fixture = basketball.calendar.fixture(Number(params.id))
    if (!fixture) return refused(`No match ${params.id}`)
    if (what === 'odd') basketball.makeOdd(fixture, clock.now)
    else if (what === 'start') basketball.start(fixture, clock.now)
    else if (what === 'end') basketball.end(fixture, clock.now, status ? Number(status) : undefined)
    else if (what === 'score') basketball.score(fixture, clock.now, Number(points), side !== 'away')
    else return refused(`Nothing is called "${what}"`)
    return json(basketball.state(fixture, clock.now))
  }),
])
