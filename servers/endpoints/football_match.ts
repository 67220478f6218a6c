/*
 * Serves what a match's page shows besides odds: the live tab, line-ups, corners, commentary and a
 * chart of the match. Most routes go through one wrapper that finds the match and the language,
 * then hands them to the route's own function. What is sent follows from the clock, so the same
 * address gives more as the match goes on. Most replies are protobuf messages, bare or in an
 * envelope, and the chart is HTML.
 */
import type { MessageInitShape } from '@bufbuild/protobuf'
import { PerLineupSchema } from '#/match_detail_football/protos/lineup_pb.ts'
import {
  VqAirLiveFullSchema,
  VqCornerEventsSchema,
  VqTxtLiveSchema,
} from '#/match_detail_football/protos/live_pb.ts'
import { seconds } from '../analysis/analysed_sport.ts'
import { commentary, type Line } from '../football/commentary.ts'
import { officialLineups, predictedLineup } from '../football/lineups.ts'
import { liveTab } from '../football/live_tab.ts'
import { processChart, processPage } from '../football/process_chart.ts'
import { endpoints, get } from '../http/endpoint.ts'
import { isInItsReversedFolder } from '../http/match_folder.ts'
import { bytes, envelope, html, notFound, type Reply, written } from '../http/reply.ts'
import type { ServerRequest } from '../http/request.ts'
import type { Fixture } from '../season/calendar.ts'
import { hasPredictedLineup } from '../season/football.ts'
import { footballTeamName } from '../season/football_competitions.ts'
import { kickOffOf, minuteOf, minuteText } from '../season/football_match.ts'
import { inLanguage } from '../season/names.ts'

/**
 * The most lines of commentary that one reply holds.
 */
const linesEach = 50

const textLives = (lines: readonly Line[]): MessageInitShape<typeof VqTxtLiveSchema> => ({
  txtLives: lines
    .slice(-linesEach)
    .reverse()
    .map(({ id, at, text }) => ({
      liveId: id,
      liveTime: seconds(at),
      content: text,
    })),
})

/** What happens in a football match and who plays, for its page. */
export default endpoints(({ football, clock }) => {
  // Each route tells where its match number stands, in the query or in the path. The wrapper
  // answers "not found" for an unknown match, so the route's function can rely on having one.
  const ofMatch =
    (
      idOf: (request: ServerRequest) => string | undefined,
      answer: (fixture: Fixture, lang: string, request: ServerRequest) => Reply,
    ) =>
    (request: ServerRequest) => {
      // A route can refuse a request by giving no id: undefined becomes NaN, which equals no match
      // number.
      const fixture = football.calendar.fixture(Number(idOf(request)))
      // A language in the path goes before one in the query, and "0" is used without either.
      return fixture ? answer(fixture, request.params.lang ?? request.query.lang ?? '0', request) : notFound()
    }

  const cornerEvents = (fixture: Fixture, lang: string): MessageInitShape<typeof VqCornerEventsSchema> => {
    const timeline = football.timeline(fixture)
    const { status, goals, corners } = football.state(fixture, clock.now)
    // The timeline can hold events that are still to come, so corners later than now must be
    // filtered out.
    const shown = timeline.events.filter(({ kind, at }) => kind === 'corner' && at <= clock.now)
    // The half-time number counts the shown corners of period 1, while the full-time number comes
    // from the state. With home corners in periods 1, 1 and 2, halfTimeCorner is 2. During the
    // first half it is still growing.
    const team = (id: number, side: 0 | 1) => ({
      id,
      name: inLanguage(footballTeamName(id), lang),
      score: goals[side],
      halfTimeCorner: shown.filter(({ isHome, period }) => isHome === (side === 0) && period === 1).length,
      fullTimeCorner: corners[side],
    })
    return {
      scheduleId: fixture.id,
      matchState: status,
      homeTeam: team(fixture.homeId, 0),
      awayTeam: team(fixture.awayId, 1),
      timeCorners: shown.map((corner) => ({
        isHome: corner.isHome,
        isAway: !corner.isHome,
        minutes: minuteText(minuteOf(timeline, corner)),
      })),
    }
  }

  return [
    /**
     * Each letter of "panel" names a part that the app wants. "d" stands for the line-ups, which the app always asks
     * for alone.
     */
    get(
      'txt',
      '/phone/zq/airlive',
      ofMatch(
        ({ query }) => query.scheid,
        (fixture, lang, { query, headers }) => {
          // Line-ups use the same message type as the live tab but replace it completely. Other
          // letters make no difference here, as the live tab is built without them.
          if (query.panel?.includes('d'))
            return bytes(written(VqAirLiveFullSchema, officialLineups(football, fixture, clock.now, lang)))
          // The kick-off can be undefined, or still to come. The chart is offered only in hot
          // competitions, and only once that moment has passed.
          const kickOff = kickOffOf(football.timeline(fixture))
          const hasChart = fixture.competition.isHot && kickOff !== undefined && kickOff <= clock.now
          // The address repeats the host that the request named, so the page is fetched from where
          // the client already reached this server.
          const processUrl = hasChart
            ? `http://${headers.host}/txt/api2/process.html?id=${fixture.id}`
            : undefined
          return bytes(
            written(VqAirLiveFullSchema, { ...liveTab(football, fixture, clock.now, lang), processUrl }),
          )
        },
      ),
    ),

    get(
      'apk',
      '/phone/BigData/cornerOddsDetail.aspx',
      ofMatch(
        ({ query }) => query.id,
        (fixture, lang) => envelope(written(VqCornerEventsSchema, cornerEvents(fixture, lang))),
      ),
    ),

    get(
      'txt',
      '/phone/txt/football/txtlive/:lang/:folder/:subfolder/:id.txt',
      ofMatch(
        ({ params }) => (isInItsReversedFolder(params) ? params.id : undefined),
        (fixture, lang) => {
          // Without any line yet, the reply is "not found", not an empty message.
          const lines = commentary(football, fixture, clock.now, lang)
          return lines.length > 0
            ? bytes(written(VqAirLiveFullSchema, { txtLives: textLives(lines) }))
            : notFound()
        },
      ),
    ),
    /** The lines of the commentary before "lastId", or the newest ones without it. */
    get(
      'pcf',
      '/bfmatch/api/info/fb/txtlive',
      ofMatch(
        ({ query }) => query.scheId,
        (fixture, lang, { query }) => {
          // A missing, unreadable or zero lastId becomes infinity, which lets every line pass.
          // With lastId 51, lines with ids below 51 remain, and textLives cuts these to the newest
          // 50. A client can thus page back by sending the lowest id it has.
          const lastId = Number(query.lastId) || Number.POSITIVE_INFINITY
          const older = commentary(football, fixture, clock.now, lang).filter(({ id }) => id < lastId)
          return bytes(written(VqTxtLiveSchema, textLives(older)))
        },
      ),
    ),

    get(
      'pcf',
      '/bfmatch/api/info/fb/perlineup',
      ofMatch(
        ({ query }) => query.scheId,
        (fixture, lang) => {
          // A match whose prediction isn't known yet gets an empty message, so it differs from an
          // unknown match, which is "not found".
          const isKnown = hasPredictedLineup(football.lineup(fixture, clock.now))
          return bytes(written(PerLineupSchema, isKnown ? predictedLineup(fixture, lang) : {}))
        },
      ),
    ),

    get('txt', '/api2/process.html', ({ query }) =>
      html(processPage(Number(query.id), query.isDark === '1')),
    ),
    get(
      'txt',
      '/api2/process/:id.html',
      ofMatch(
        ({ params }) => params.id,
        (fixture) => html(processChart(football, fixture, clock.now)),
      ),
    ),
  ]
})
