/*
 * Shows a single match as web pages: an animated pitch, flat or tilted, for either sport, and a
 * plain page with the score of a football match. The animation page has no state of its own when
 * it is sent. Its script asks the JSON address for the state, moves the dots, and asks again 1.5
 * seconds later. The JSON and the plain page both take their state from a Moment, which is worked
 * out from the sport's state on each request.
 */
import { type Endpoint, endpoints, get } from '../http/endpoint.ts'
import { html, json, notFound } from '../http/reply.ts'
import type { ServerRequest } from '../http/request.ts'
import { escapeHtml, languageOf, webPage } from '../http/web_page.ts'
import { BasketballStatus } from '../season/basketball_match.ts'
import { type Fixture, minute } from '../season/calendar.ts'
import { footballTeamName } from '../season/football_competitions.ts'
import { FootballStatus } from '../season/football_match.ts'
import { inLanguage, type Names } from '../season/names.ts'

/** The state of a match, as a web page shows it. */
interface Moment {
  /**
   * The time that is running, or a label such as "Half-time". It is kept in all languages until
   * the handler picks one.
   */
  readonly clock: Names
  /**
   * The home side comes first. The script relies on this when it decides which side has scored.
   */
  readonly score: readonly number[]
  /**
   * While this is false, the script puts the ball in the centre, unless a side has just scored.
   */
  readonly isRunning: boolean
}

/**
 * These four labels stand in for the time when no clock is shown. labelOf chooses among them.
 */
const ended: Names = ['完场', '完場', 'Full time']
const paused: Names = ['中场', '中場', 'Half-time']
const waiting: Names = ['未开赛', '未開賽', 'Not started']
const calledOff: Names = ['未进行', '未進行', 'Not played']

/**
 * The classes "basketball" and "deep" are set on the html element by `animation`, and the "i"
 * elements in the pitch are the dots that the script adds. Their transition of 1.4 seconds is just
 * shorter than the script's pause, so a move ends before the next one starts.
 */
const style = `
html, body { margin: 0; height: 100%; overflow: hidden; background: #1b5e20; font: 600 13px system-ui, sans-serif; color: #fff }
#pitch { position: absolute; inset: 34px 4% 4%; border: 2px solid #d6e8d6; background: repeating-linear-gradient(90deg, #2e7d32 0 10%, #388e3c 10% 20%) }
#pitch::before { content: ''; position: absolute; inset: 0 50% 0 auto; border-left: 2px solid #d6e8d6 }
.basketball body { background: #5d4037 } .basketball #pitch { background: #c98d4f }
.deep #pitch { inset: 10px 12% 4%; transform: perspective(420px) rotateX(42deg) }
#pitch i { position: absolute; width: 10px; height: 10px; margin: -5px; border-radius: 50%; transition: all 1.4s ease-in-out; box-shadow: 0 2px 3px #0006 }
#top { position: absolute; z-index: 1; inset: 8px 10px auto; display: flex; gap: 8px; justify-content: center; white-space: nowrap }
#top span { flex: 1; overflow: hidden; text-overflow: ellipsis } #top span:first-child { text-align: right }
#news { position: absolute; z-index: 1; inset: 40% 0 auto; text-align: center; font-size: 30px; opacity: 0; transition: opacity .4s }`

/** The script of the animation. The ball wanders about, and after a goal it goes to the side that conceded it. */
const script = `
const find = (id) => document.getElementById(id)
const players = Array.from({ length: 11 }, (_, index) => {
  const dot = document.createElement('i')
  dot.style.background = index === 10 ? '#ffe082' : index % 2 ? '#f7f7f7' : '#e23f23'
  find('pitch').append(dot)
  return dot
})
const place = (dot, x, y) => Object.assign(dot.style, { left: x + '%', top: y + '%' })
let before
async function show() {
  const now = await (await fetch(feed)).json()
  find('clock').textContent = now.clock
  find('score').textContent = now.score.join(' : ')
  const side = before ? now.score.findIndex((points, index) => points > before.score[index]) : -1
  before = now
  const ball = side >= 0 ? [side === 0 ? 99 : 1, 50] : now.isRunning ? [10 + Math.random() * 80, 10 + Math.random() * 80] : [50, 50]
  place(players[10], ...ball)
  for (const [index, dot] of players.slice(0, 10).entries())
    place(dot, 10 + index * 8 + (ball[0] - 50) / 5, 15 + ((index * 37) % 70) + (ball[1] - 50) / 5)
  find('news').textContent = side >= 0 ? '+' + (side === 0 ? find('home') : find('away')).textContent : ''
  find('news').style.opacity = side >= 0 ? 1 : 0
}
let isSeen = true
new IntersectionObserver((entries) => { isSeen = entries.at(-1).isIntersecting }).observe(document.documentElement)
const keepShowing = () => (isSeen ? show() : Promise.resolve()).catch(() => {}).then(() => setTimeout(keepShowing, 1500))
keepShowing()`

/**
 * For texts that need no translation, such as a minute or a name already in the user's language,
 * where Names are asked for.
 */
const same = (text: string): Names => [text, text, text]

/** Web pages about one match: its animation, and the page behind a shared link. */
export default endpoints(({ football, basketball, clock }): Endpoint[] => {
  // Names a state without a running time. Each sport has its own number for half-time, so the
  // caller passes it in. 0 is a match to come and -1 one that has ended; whatever remains counts
  // as not played, so footballMoment calls this only when the match isn't running.
  const labelOf = (status: number, half: number): Names =>
    status === half ? paused : status === 0 ? waiting : status === -1 ? ended : calledOff

  // Football's state gives the start of the half rather than a time to show, so the minute is
  // worked out here.
  function footballMoment(match: Fixture): Moment {
    const { status, halfStart = 0, goals } = football.state(match, clock.now)
    const isRunning = status > 0 && status !== FootballStatus.half
    // Any running status other than the first half is counted from 45 up to 90.
    const [earlier, end] = status === FootballStatus.firstHalf ? [0, 45] : [45, 90]
    // The minute under way counts as a whole, so 30 seconds after the start is minute 1. With
    // halfStart missing the result is meaningless, but then the match isn't running and the label
    // doesn't use it.
    const passed = Math.floor((clock.now - halfStart) / minute) + 1
    // Twenty and a half minutes into the second half this gives 45 + 21, so 66'. Added time
    // doesn't count on: 47 minutes into the first half still shows 45'.
    const label = isRunning
      ? same(`${Math.min(earlier + passed, end)}'`)
      : labelOf(status, FootballStatus.half)
    return { clock: label, score: goals, isRunning }
  }

  // Basketball's state already has its time as text. When that is undefined, no time is running
  // and the status gives the label.
  function basketballMoment(match: Fixture): Moment {
    const { status, clock: left, score } = basketball.state(match, clock.now)
    return {
      clock: left ? same(left) : labelOf(status, BasketballStatus.half),
      score,
      isRunning: left !== undefined,
    }
  }

  /**
   * The animation of a match. Its address has the names of the teams in the user's language: "h" for the home side, "g"
   * for the guests.
   */
  const animation = (sport: 'football' | 'basketball', isDeep: boolean) => (request: ServerRequest) => {
    // The match isn't looked up here, so the page opens for any id. The names come from the
    // address and are escaped wherever they enter the page, and the id enters the script only as a
    // number.
    const { id, h = '', g = '' } = request.query
    // The script finds its elements by id and starts at once, so they must stand before it, and
    // `feed` must be declared ahead of the inserted code. The feed's address is relative: from
    // /api3d/flash.html it leads to /api2/now/, so all four pages share one feed.
    return html(`<!doctype html>
<html lang="zh" class="${sport} ${isDeep ? 'deep' : ''}">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<link rel="icon" href="data:,">
<title>${escapeHtml(`${h} - ${g}`)}</title>
<style>${style}</style>
<div id="top"><span id="home">${escapeHtml(h)}</span><b id="score"></b><b id="clock"></b><span id="away">${escapeHtml(g)}</span></div>
<div id="news"></div><div id="pitch"></div>
<script>
const feed = '../api2/now/${sport}/${Number(id)}.json'
${script}
</script>
</html>`)
  }

  // The first four addresses differ only in the sport and in whether the pitch is tilted.
  return [
    get('txt', '/api2/flash.html', animation('football', false)),
    get('txt', '/api3d/flash.html', animation('football', true)),
    get('txt', '/api3/bskflash.html', animation('basketball', false)),
    get('txt', '/apibsk3d/bskflash.html', animation('basketball', true)),

    get('txt', '/api2/now/:sport/:id.json', (request) => {
      // Any sport other than "football" is taken as basketball.
      const isFootball = request.params.sport === 'football'
      const match = (isFootball ? football : basketball).calendar.fixture(Number(request.params.id))
      if (!match) return notFound()
      const moment = isFootball ? footballMoment(match) : basketballMoment(match)
      // `clock` has to come after the spread, because it replaces the three names with the one in
      // the user's language.
      return json({ ...moment, clock: inLanguage(moment.clock, languageOf(request)) })
    }),

    get('m', '/Analy/Analysis2/:id.htm', (request) => {
      const match = football.calendar.fixture(Number(request.params.id))
      if (!match) return notFound()
      const language = languageOf(request)
      const [home, away] = [match.homeId, match.awayId].map((id) =>
        inLanguage(footballTeamName(id), language),
      )
      // The same Moment that feeds the animation, so both show the same minute and score. It is
      // taken once, when the page is made, and this page doesn't refresh it.
      const { clock: time, score } = footballMoment(match)
      const body = `<section><small>${inLanguage(match.competition.fullName, language)}</small>
        <h1>${home} ${score.join(' : ')} ${away}</h1><p>${inLanguage(time, language)}</p></section>`
      // The team names are already in the user's language, so the title is given as the same text
      // for all.
      return webPage(request, same(`${home} - ${away}`), body)
    }),
  ]
})
