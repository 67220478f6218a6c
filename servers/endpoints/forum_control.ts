/*
 * Lets a tester play the operators of the forum: read the log of what was sent, change the forum's
 * settings, and set the state, price or promotion of a topic. The orders work directly on the
 * topics object that the forum's other endpoints read, so a change shows in their next reply. Each
 * order checks all its values before it writes the first one, so a refused order changes nothing.
 */
import { type Promotion, reviewStates } from '../forum/topic.ts'
import { endpoints, get, post } from '../http/endpoint.ts'
import { badOrder, json } from '../http/reply.ts'
import { hour, minute } from '../season/calendar.ts'

export const forumOrders = `
GET  /control/forum     what was published and changed, with the fields that the app sent
POST /control/forum     pricePerHour=20  hours=12 (of a promotion)  prices=0,5,10,20  matches=3 (at most in a topic)
                        closedFrom=2  closedHours=5 (when no promotion begins, in China)
POST /control/topic/{id}           state=reviewing | passed | refused  price=10
                                   promotion=none | waiting | running | refused | cancelled | queued | ended`

/**
 * Promotions with a time span are functions of the current time, because the span counts from the
 * moment of the order. An order for "queued" at 12:00 gives a span from 12:30 to 13:30.
 */
const promotions: Readonly<Record<string, (now: number) => Promotion | undefined>> = {
  none: () => undefined,
  waiting: () => 'waiting',
  refused: () => 'refused',
  cancelled: () => 'cancelled',
  running: (now) => ({ from: now, until: now + hour }),
  queued: (now) => ({ from: now + 30 * minute, until: now + 90 * minute }),
  ended: (now) => ({ from: now - 2 * hour, until: now - hour }),
}

/** Orders of `/control/` for what the forum's operators decide. */
export default endpoints(({ clock, posts: { topics } }) => [
  get('control', '/forum', () => json(topics.sent)),

  post('control', '/forum', ({ query }) => {
    const { settings } = topics
    // Values gather here first and reach the settings together after the loop.
    const changed: Record<string, unknown> = {}
    for (const [name, value = ''] of Object.entries(query)) {
      const known = settings[name as keyof typeof settings]
      // The comparison is negated so that text which isn't a number fails as well: NaN >= 0 is
      // false. An empty value counts as 0.
      if (known === undefined || (typeof known === 'number' && !(Number(value) >= 0)))
        return badOrder(`${name} can't be "${value}"`)
      changed[name] = typeof known === 'number' ? Number(value) : value
    }
    return json(Object.assign(settings, changed))
  }),

  post('control', '/topic/:id', ({ params, query: { state, price, promotion } }) => {
    const topic = topics.find(Number(params.id))
    if (!topic) return badOrder('No such topic')
    if (state && !(state in reviewStates)) return badOrder(`No topic is "${state}"`)
    if (promotion && !promotions[promotion]) return badOrder(`No promotion is "${promotion}"`)
    // A price of "0" is a text that isn't empty, so it passes through these checks and can make a
    // topic free.
    if (price && !(Number(price) >= 0)) return badOrder(`No topic costs "${price}"`)
    if (price && !topic.hidden) return badOrder('This topic has no hidden part to sell')
    if (state) topic.state = state as keyof typeof reviewStates
    if (price) topic.price = Number(price)
    // For "none" the function returns undefined, which removes the promotion.
    if (promotion) topic.promotion = promotions[promotion]!(clock.now)
    return json({
      title: topic.title,
      state: topics.stateOf(topic),
      price: topic.price,
      promotion: topic.promotion,
    })
  }),
])
