import { endpoints, get } from '../http/endpoint.ts'
import { text } from '../http/reply.ts'
import { record } from '../http/text_feed.ts'
import type { Fixture } from '../season/calendar.ts'
import { type FootballEvent, type FootballEventKind, minuteOf } from '../season/football_match.ts'

/**
 * The codes of events. The first number is 2 for a corner, 3 for a goal and 4 for a card; the second tells which goal
 * or card.
 */
const codes: Partial<Record<FootballEventKind, readonly [type: number, detail: number]>> = {
  corner: [2, 0],
  goal: [3, 1],
  penalty: [3, 1],
  ownGoal: [3, 8],
  red: [4, 2],
  yellow: [4, 3],
  secondYellow: [4, 9],
}

/**
 * A match's events in short: all of them, or only the latest. A new version tells the app to load all of them again.
 */
export default endpoints(({ football, clock }) => {
  function events(fixture: Fixture, isWanted: (event: FootballEvent) => boolean): string {
    const timeline = football.timeline(fixture)
    return timeline.events
      .flatMap((event, number) => {
        const code = codes[event.kind]
        if (!code || event.period === 4 || event.at > clock.now || !isWanted(event)) return []
        const teamId = event.isHome ? fixture.homeId : fixture.awayId
        return [number + 1, code[0], teamId, code[1], minuteOf(timeline, event)[0]].join()
      })
      .join('^')
  }

  function full(fixture: Fixture): string {
    const { id, homeId, awayId } = fixture
    const { status } = football.state(fixture, clock.now)
    const head = record(12, { 0: id, 4: homeId, 5: awayId, 8: status, 11: football.version(fixture) })
    return [head, '', '', '', events(fixture, () => true)].join('!')
  }

  function change(fixture: Fixture): string {
    const { status } = football.state(fixture, clock.now)
    const head = record(6, { 0: fixture.id, 3: status, 5: football.version(fixture) })
    return [head, '', events(fixture, ({ at }) => at > clock.newsSince)].join('!')
  }

  return [
    get('txt', '/flashdata/get', ({ query: { id, chid = '' } }) =>
      text(
        football.calendar
          .fixtures(id ?? chid)
          .map(id === undefined ? change : full)
          .join('$'),
      ),
    ),
  ]
})
