import { positionOf } from '../basketball/squads.ts'
import { endpoints, get } from '../http/endpoint.ts'
import { isInItsFolder } from '../http/match_folder.ts'
import { notFound, text } from '../http/reply.ts'
import type { ServerRequest } from '../http/request.ts'
import { record, records } from '../http/text_feed.ts'
import { basketballCommentary, type CommentaryLine } from '../season/basketball_commentary.ts'
import { tally } from '../season/basketball_course.ts'
import { type BasketballGame, type CourtPlayer, minutesAndSeconds } from '../season/basketball_game.ts'
import { type Fixture, minute } from '../season/calendar.ts'

/** Text feeds about a running match: the figures of its players, and the commentary. */
export default endpoints(({ basketball, clock }) => {
  function playerRecord(
    { deeds }: BasketballGame,
    { player, isStarter, isPlaying, seconds, difference }: CourtPlayer,
    place: number,
  ): string {
    const known = { 0: player.id, 1: player.names[0], 4: isPlaying, 5: positionOf(place)[2], 22: isStarter }
    // A player who hasn't played has no figures, not even a 0.
    if (seconds === 0) return record(25, known)
    const his = tally(deeds.filter((deed) => deed.player === player))
    return record(25, {
      ...known,
      6: Math.floor(seconds / 60),
      7: his.field.made,
      8: his.field.tried,
      9: his.threes.made,
      10: his.threes.tried,
      11: his.freeThrows.made,
      12: his.freeThrows.tried,
      13: his.attackRebounds,
      14: his.defenceRebounds,
      15: his.attackRebounds + his.defenceRebounds,
      16: his.assists,
      17: his.fouls,
      18: his.steals,
      19: his.turnovers,
      20: his.blocks,
      21: his.points,
      24: difference > 0 ? `+${difference}` : difference,
    })
  }

  /** One line of the commentary. The feed of the latest changes has its last two fields in reverse order. */
  function lineRecord(line: CommentaryLine, isChange: boolean): string {
    const { isHome, score, text: content, id, period } = line
    const side = isHome === undefined ? 3 : isHome ? 1 : 2
    const time = minutesAndSeconds(line).map((part) => String(part).padStart(2, '0'))
    const place = isChange ? [period, id] : [id, period]
    return [time.join(':'), side, ...score, content, ...place].join('^')
  }

  /** A record in which no field is a number. Matches that are odd on purpose have it. */
  const nonsense = (fixture: Fixture) => (basketball.isOdd(fixture) ? [Array(25).fill('?').join('^')] : [])

  /** The match that a path names. There is none before it has begun. */
  function find(params: ServerRequest['params']) {
    const fixture = isInItsFolder(params) ? basketball.calendar.fixture(Number(params.id)) : undefined
    const game = fixture && basketball.course(fixture, clock.now)
    return game && game.deeds.length > 0 ? { fixture, game } : undefined
  }

  return [
    get('txt', '/jsdata/tech/:folder/:subfolder/:id.js', ({ params }) => {
      const found = find(params)
      if (!found) return notFound()
      const { fixture, game } = found
      const team = (players: readonly CourtPlayer[]) =>
        records([...players.map((player, place) => playerRecord(game, player, place)), ...nonsense(fixture)])
      return text([fixture.id, team(game.home), team(game.away)].join('$'))
    }),

    get('txt', '/jsdata/txtlive/:folder/:subfolder/:name.js', ({ params }) => {
      const [, id, changes] = /^(\d+)(cg)?$/.exec(params.name!) ?? []
      const found = find({ ...params, id })
      if (!found || !basketball.hasCommentary(found.fixture)) return notFound()
      const lines = basketballCommentary(found.fixture, found.game)
      if (changes) {
        // After the clock was moved back, `newsSince` may lie in the future.
        const since = Math.min(clock.newsSince, clock.now - minute)
        const latest = lines.filter(({ at }) => at > since)
        return text(records(latest.map((line) => lineRecord(line, true))))
      }
      const periods = [...new Set(lines.map(({ period }) => period))]
      const group = (period: number) =>
        lines.filter((line) => line.period === period).map((line) => lineRecord(line, false))
      return text(periods.map((period) => records([...group(period), ...nonsense(found.fixture)])).join('$'))
    }),
  ]
})
