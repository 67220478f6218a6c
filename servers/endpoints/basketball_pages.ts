/*
 * Builds two web pages about a match as HTML strings: a chart of the lead, and tables with the
 * figures of the teams and players. Both handlers find the match, take its course up to now and
 * show a short notice as long as it has no deeds. Otherwise `chart` or `playerTable` turns the
 * deeds into markup, which `webPage` wraps together with `reloadOften`. Team names are escaped
 * once, in `teamName`, and are inserted as they are from then on.
 */
import { endpoints, get } from '../http/endpoint.ts'
import { notFound } from '../http/reply.ts'
import { escapeHtml, languageOf, reloadOften, webPage } from '../http/web_page.ts'
import { basketballTeamName } from '../season/basketball_competitions.ts'
import { tally } from '../season/basketball_course.ts'
import type { BasketballGame, CourtPlayer } from '../season/basketball_game.ts'
import { BasketballStatus } from '../season/basketball_match.ts'
import { basketballStatistics } from '../season/basketball_statistics.ts'
import type { Fixture } from '../season/calendar.ts'
import { inLanguage, type Names } from '../season/names.ts'

/**
 * The height of 110px equals that of the `viewBox`, so one unit is one pixel upwards, while the
 * width stretches freely. `non-scaling-stroke` keeps the lines evenly thick despite that. The team
 * names lie over the chart at its top and bottom.
 */
const chartStyle = `<style>
main { padding: 0 } svg { display: block; width: 100%; height: 110px; background: var(--paper) }
line { stroke: var(--line) } path { fill: none; stroke: var(--brand); stroke-width: 2 } * { vector-effect: non-scaling-stroke }
b, i { position: absolute; left: 8px; font: 11px system-ui, sans-serif; color: var(--quiet) } b { top: 4px } i { top: 92px }
</style>`

/**
 * Rows don't wrap, so a wide table scrolls sideways inside its section. Only the headings with
 * team names may wrap.
 */
const tableStyle = `<style>
section { overflow-x: auto } table { width: 100%; border-collapse: collapse; font-size: 13px; white-space: nowrap }
td, th { padding: 4px 6px; text-align: center; border-bottom: 1px solid var(--line) } td:first-child, th:first-child { text-align: left }
th:first-child, section:first-of-type th { white-space: normal }
</style>`

/**
 * The order must match that of the cells in `playerTable`, where the name of the player comes
 * before them.
 */
const heads: readonly Names[] = [
  ['时间', '時間', 'Min'],
  ['得分', '得分', 'Pts'],
  ['篮板', '籃板', 'Reb'],
  ['助攻', '助攻', 'Ast'],
]

const waiting: Names = ['比赛尚未开始', '比賽尚未開始', 'The match has not begun']

/** Web pages in the tabs of a match: a chart of the lead, and all figures of the match. */
export default endpoints(({ basketball, clock }) => {
  const teamName = (teamId: number, lang: string) => escapeHtml(inLanguage(basketballTeamName(teamId), lang))

  /** The chart of the lead. Its line goes up when the home side scores. */
  function chart(fixture: Fixture, { deeds }: BasketballGame): string {
    // Needed for the overtimes only: the timeline may list one that hasn't begun, and its room
    // would squeeze the rest of the chart.
    const begun = new Set(deeds.map(({ period }) => period))
    // Holds for each period the seconds of play up to its end, not its start. Four periods of 600
    // seconds give 600, 1200, 1800 and 2400.
    const starts = new Map<number, number>()
    let length = 0
    for (const { status, seconds } of basketball.timeline(fixture).phases) {
      // An overtime has room in the chart only once it has begun.
      if (!seconds || (status >= BasketballStatus.overtime && !begun.has(status))) continue
      // The length must grow before it is stored, or each deed would be drawn one period too
      // early.
      length += seconds
      starts.set(status, length)
    }
    const leads = deeds.map(({ score: [home, away] }) => home - away)
    // The scale covers at least 10 points, so a small lead looks small. The factor leaves a
    // margin: a greatest lead of 20 gives a height of 22 and is drawn at -45.5, inside the 55
    // units above the middle.
    const height = Math.max(10, ...leads.map(Math.abs)) * 1.1
    const steps = deeds.map(({ period, left }, index) => {
      // `left` counts down, so the end of the period minus `left` is the time played. With 150
      // seconds left in the second of four periods of 600, that is 1200 - 150 = 1050 of 2400, and
      // x is 437.5.
      const x = (1000 * (starts.get(period)! - left)) / length
      // Going across first and up or down afterwards keeps the lead level until the deed that
      // changes it. The sign is turned because y grows downwards in SVG.
      return `H${x.toFixed(1)}V${((-50 * leads[index]!) / height).toFixed(1)}`
    })
    const ends = [...starts.values()].map((end) => (1000 * end) / length)
    return `<svg viewBox="0 -55 1000 110" preserveAspectRatio="none"><line x2="1000"/>
      ${ends.map((x) => `<line x1="${x}" x2="${x}" y1="-55" y2="55"/>`).join('')}<path d="M0 0${steps.join('')}"/></svg>`
  }

  function playerTable(
    name: string,
    players: readonly CourtPlayer[],
    { deeds }: BasketballGame,
    lang: string,
  ) {
    const rows = players.map(({ player, seconds }) => {
      // Deeds are matched by the player object itself, so the list of players and the deeds must
      // share the same objects.
      const his = tally(deeds.filter((deed) => deed.player === player))
      const figures = [his.points, his.attackRebounds + his.defenceRebounds, his.assists]
      // Minutes are rounded down: 119 seconds show as 1.
      const cells = [inLanguage(player.names, lang), Math.floor(seconds / 60), ...figures]
      return `<tr>${cells.map((cell) => `<td>${cell}</td>`).join('')}</tr>`
    })
    // `name` goes into the markup unchanged, so callers must pass it escaped, as the result of
    // `teamName` is.
    const titles = [name, ...heads.map((head) => inLanguage(head, lang))]
    return `<section><table><tr>${titles.map((title) => `<th>${title}</th>`).join('')}</tr>${rows.join('')}</table></section>`
  }

  return [
    get('txt', '/api3/bskattackdetail.aspx', (request) => {
      const fixture = basketball.calendar.fixture(Number(request.query.id))
      if (!fixture) return notFound()
      const title: Names = ['比赛分差', '比賽分差', 'Lead']
      const game = basketball.course(fixture, clock.now)
      if (game.deeds.length === 0) {
        const body = `<p>${inLanguage(waiting, languageOf(request))}</p>`
        return webPage(request, title, body, reloadOften)
      }
      // The home side comes first and so gets the label at the top, where the line goes when it
      // leads.
      const names = [fixture.homeId, fixture.awayId].map((id) => teamName(id, languageOf(request)))
      const body = `${chartStyle}${chart(fixture, game)}<b>${names[0]}</b><i>${names[1]}</i>`
      return webPage(request, title, body, reloadOften)
    }),

    get('api', '/basketball/techcount', (request) => {
      const { scheduleid, lang = '0' } = request.query
      const fixture = basketball.calendar.fixture(Number(scheduleid))
      if (!fixture) return notFound()
      const title: Names = ['技术统计', '技術統計', 'Statistics']
      const game = basketball.course(fixture, clock.now)
      if (game.deeds.length === 0)
        return webPage(request, title, `<p>${inLanguage(waiting, lang)}</p>`, reloadOften)
      const [home, away] = [fixture.homeId, fixture.awayId].map((id) => teamName(id, lang)) as [
        string,
        string,
      ]
      const rows = basketballStatistics(game.deeds).map(
        (it) =>
          `<tr><td>${it.home.text}</td><td>${inLanguage(it.name, lang)}</td><td>${it.away.text}</td></tr>`,
      )
      const body = `${tableStyle}<section><table><tr><th>${home}</th><th></th><th>${away}</th></tr>${rows.join('')}</table></section>
        ${playerTable(home, game.home, game, lang)}${playerTable(away, game.away, game, lang)}`
      return webPage(request, title, body, reloadOften)
    }),
  ]
})
