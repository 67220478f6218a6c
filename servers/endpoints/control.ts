import { endpoints, post } from '../http/endpoint.ts'
import { json } from '../http/reply.ts'

/** For tests and developers: `curl -X POST 'localhost:5173/control/disturb?path=/account/validateuser&how=hang'`. */
export default endpoints(({ clock, disturbances }) => [
  /** `path` (without host type, or "*"), `how` (see `Disturbances`), `times` = 1, `delayMs` = 3000. */
  post('control', '/disturb', ({ query }) => {
    const { path = '*', how = 'fail', times = 1, delayMs = 3000 } = query
    disturbances.add({ path, how, times: Number(times), delayMs: Number(delayMs) })
    return json({})
  }),

  /** Ends all disturbances. */
  post('control', '/calm', () => {
    disturbances.clear()
    return json({})
  }),

  /** `now` (any date text) or `forwardMs`, and `speed` (1 is real time). */
  post('control', '/clock', ({ query }) => {
    const now = query.now ? Date.parse(query.now) : clock.now + Number(query.forwardMs ?? 0)
    clock.set(now, query.speed ? Number(query.speed) : undefined)
    return json({ now: new Date(clock.now).toISOString(), speed: clock.speed })
  }),
])
