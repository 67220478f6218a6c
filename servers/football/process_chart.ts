/*
 * Draws a match as a strip of HTML with a bar for each minute played, signs for goals and cards,
 * and a scale of minutes. The page around it fetches this strip again five seconds after each
 * attempt and puts it into its chart element. The strip itself tells the page when to stop,
 * through an id that appears once the match is over.
 */
import type { Fixture } from '../season/calendar.ts'
import type { Football } from '../season/football.ts'
import { type FootballEventKind, FootballStatus, minuteOf } from '../season/football_match.ts'
import { chance } from '../season/random.ts'

const style = `
:root { --home: #e23f23; --away: #2f7de1; --line: #ddd; --text: #888; background: #fff }
:root.dark { --line: #444; background: #1c1c1b }
body { margin: 0; font: 10px system-ui, sans-serif; color: var(--text) }
#chart { position: absolute; inset: 4px 10px 14px; border-bottom: 1px solid var(--line) }
#chart i { position: absolute; border-radius: 1px } #chart i.home { background: var(--home) } #chart i.away { background: var(--away) }
#chart hr { position: absolute; inset: 50% 0 auto; margin: 0; border: 0; border-top: 1px solid var(--line) }
#chart b { position: absolute; margin-left: -5px; width: 10px; text-align: center; font-size: 10px; line-height: 12px }
#chart b.home { top: 0 } #chart b.away { bottom: 0 }
#chart b.card::before { content: ''; display: inline-block; width: 6px; height: 9px; border-radius: 1px; background: var(--card) }
#chart small { position: absolute; top: 100%; transform: translateX(-50%) }`

/**
 * SIDE and AT are placeholders for the team's class and the position. Each stands once per sign,
 * as replace changes just the first one. Kinds without an entry leave no mark.
 */
const signs: Readonly<Partial<Record<FootballEventKind, string>>> = {
  goal: '<b class="SIDE" style="AT">⚽</b>',
  penalty: '<b class="SIDE" style="AT">⚽</b>',
  ownGoal: '<b class="SIDE" style="AT">⚽</b>',
  yellow: '<b class="SIDE card" style="AT;--card:#f5c518"></b>',
  secondYellow: '<b class="SIDE card" style="AT;--card:#d32f2f"></b>',
  red: '<b class="SIDE card" style="AT;--card:#d32f2f"></b>',
}

/** A chart that shows who attacked in each minute, with goals and cards. The home side is above the line. */
export function processChart(football: Football, fixture: Fixture, now: number): string {
  const timeline = football.timeline(fixture)
  const events = timeline.events
    .filter(({ at, period }) => at <= now && period !== 4)
    .map((event) => ({ ...event, minute: minuteOf(timeline, event)[0] }))
  const begun = timeline.phases.filter(({ at }) => at <= now)
  const isExtended = begun.some(({ status }) => status === FootballStatus.overtime)
  const length = isExtended ? 120 : 90
  // Skips half-time and statuses of 0 or below, so during a break or after the end the last phase
  // of play still counts.
  const last = begun.findLast(({ status }) => status > 0 && status !== FootballStatus.half)
  // The status is the place in this list and the value is the period, so status 3 gives period 2.
  // Before kick-off there is no phase, and passed becomes 0, which draws no bars.
  const period = last && ([1, 1, 1, 2, 3, 3] as const)[last.status]
  const passed = period ? minuteOf(timeline, { at: now, period })[0] : 0
  // Minute 1 sits at the left edge. Minute 46 is at 50.00% of 90 minutes, but at 37.50% once the
  // chart has 120.
  const place = (minute: number) => `left:${(((minute - 1) / length) * 100).toFixed(2)}%`

  const bars = Array.from({ length: passed }, (_, index) => {
    const minute = index + 1
    const attacks = events.filter(
      (event) => event.minute === minute && ['corner', 'goal', 'penalty'].includes(event.kind),
    )
    const push = attacks.reduce((sum, { isHome }) => sum + (isHome ? 0.8 : -0.8), 0)
    // Without attacks, chance alone decides the bar: 0.75 gives 0.3 for the home side. A home
    // corner adds 0.8, and the limits stop several from passing 1. The seed is the match and
    // minute, so a bar keeps its random part when the chart is loaded again.
    const weight = Math.max(-1, Math.min(1, push + chance(90, fixture.id, minute) * 1.2 - 0.6))
    // Bars grow away from the middle line, upwards for the home side and downwards for the guests.
    const from = weight > 0 ? 'bottom' : 'top'
    // In 90 minutes a bar is 0.89% wide in a place of 1.11%, which leaves a gap. The full weight
    // reaches 36% of the height, which keeps space for the signs.
    const size = `width:${(80 / length).toFixed(2)}%;height:${(Math.abs(weight) * 36).toFixed(1)}%`
    return `<i class="${weight > 0 ? 'home' : 'away'}" style="${place(minute)};${from}:50%;${size}"></i>`
  })
  const marks = events.map(
    ({ kind, isHome, minute }) =>
      signs[kind]?.replace('SIDE', isHome ? 'home' : 'away').replace('AT', place(minute)) ?? '',
  )
  const scale = [15, 30, 45, 60, 75, 90, ...(isExtended ? [105, 120] : [])].map(
    (minute) => `<small style="${place(minute)}">${minute}'</small>`,
  )
  // A status below 0 in the latest phase marks the end. The id on the line is what the page's
  // script looks for before it sets its next timer.
  const isOver = (begun.at(-1)?.status ?? 0) < 0
  return `<hr${isOver ? ' id="over"' : ''}>${bars.join('')}${marks.join('')}${scale.join('')}`
}

/** The web page of the chart. It keeps itself up to date until the match is over. */
export const processPage = (matchId: number, isDark: boolean): string => `<!doctype html>
<html class="${isDark ? 'dark' : ''}">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<link rel="icon" href="data:,">
<title>${matchId}</title>
<style>${style}</style>
<div id="chart"></div>
<script>
async function show() {
  const reply = await fetch('process/${matchId}.html')
  if (reply.ok) document.getElementById('chart').innerHTML = await reply.text()
}
async function keepShowing() {
  await show().catch(() => {})
  if (!document.getElementById('over')) setTimeout(keepShowing, 5000)
}
keepShowing()
</script>
</html>`
