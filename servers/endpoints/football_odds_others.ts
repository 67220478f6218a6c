/*
 * Serves odds on scores, cards and corners, and the corners themselves with their trend for both
 * teams. Some routes take the match from the query, while the corner files take it from a path
 * whose folders must fit the id. The query routes for scores and cards send bare messages, and the
 * history of corner odds comes in an envelope. A summary of the match's corners is shared by that
 * history and by a file of its own.
 */
import type { MessageInitShape } from '@bufbuild/protobuf'
import {
  VqCornerOddsDetail_VqCORNER_KIND as Kind,
  VqCornerDatasSchema,
  VqCornerOddsSchema,
  VqCornerScheSchema,
} from '#/match_detail_football/protos/corner_odds_pb.ts'
import {
  IndexGeneralOdds_OneResponseSchema,
  PenaltyCardOddsSchema,
} from '#/match_detail_football/protos/odds_pb.ts'
import { otherId, seconds } from '../analysis/analysed_sport.ts'
import { cornerTrend } from '../football/corner_trend.ts'
import { lineHistory } from '../football/odds_history.ts'
import { cardOdds, generalOdds } from '../football/other_odds.ts'
import { shownMinute } from '../football/shown_minute.ts'
import { endpoints, get } from '../http/endpoint.ts'
import { isInItsFolder } from '../http/match_folder.ts'
import { bytes, envelope, notFound, written } from '../http/reply.ts'
import type { ServerRequest } from '../http/request.ts'
import { changeKind } from '../odds/change_kind.ts'
import { type Fixture, hasTeams } from '../season/calendar.ts'
import { footballTeamName } from '../season/football_competitions.ts'
import { footballStateAt, kickOffOf } from '../season/football_match.ts'
import { inLanguage, languagesWithBig } from '../season/names.ts'

/**
 * The fourth kind, INITIAL, is missing here because it depends on an entry's place in the history,
 * not on its time.
 */
const kinds = { early: Kind.EARLY, live: Kind.REAL, running: Kind.RUNNING }

/** Odds on scores, cards and corners, and the corners themselves. */
export default endpoints(({ football, clock }) => {
  const cornerMatch = (fixture: Fixture, lang: string): MessageInitShape<typeof VqCornerScheSchema> => {
    // Status and corners come from one state, so they describe the same moment.
    const { status, corners } = football.state(fixture, clock.now)
    return {
      scheduleID: fixture.id,
      matchState: status,
      homeTeamID: fixture.homeId,
      awayTeamID: fixture.awayId,
      homeCorner: corners[0],
      awayCorner: corners[1],
      matchTime: seconds(fixture.startsAt),
      homeTeam: inLanguage(footballTeamName(fixture.homeId), lang),
      awayTeam: inLanguage(footballTeamName(fixture.awayId), lang),
    }
  }

  // Wraps the routes that look like files. The answer function runs only with a known language and
  // an existing match, and returns bytes that are already written.
  const ofFile =
    (answer: (fixture: Fixture, lang: string) => Uint8Array) =>
    ({ params }: ServerRequest) => {
      // Only languages in this table have files; a missing or unknown one ends in "not found". The
      // query routes below fall back to "0" instead.
      const lang = languagesWithBig[params.lang ?? '']
      // The match isn't looked up at all when the folders in the path don't fit its id.
      const fixture = isInItsFolder(params) ? football.calendar.fixture(Number(params.id)) : undefined
      return lang && fixture ? bytes(answer(fixture, lang)) : notFound()
    }
  // Both trend files have the same shape and differ only in the market that each team's trend is
  // worked out for.
  const trend = (name: 'handicap' | 'total') =>
    ofFile((fixture, lang) => {
      const ofTeam = (teamId: number) => cornerTrend(football, fixture, teamId, name, clock.now, lang)
      return written(VqCornerDatasSchema, {
        homeTeam: ofTeam(fixture.homeId),
        awayTeam: ofTeam(fixture.awayId),
      })
    })

  return [
    get('apk', '/phone/FBOddsData/GeneralOdds.aspx', ({ query }) => {
      const fixture = football.calendar.fixture(Number(query.scheid))
      // An unknown match is "not found". A known one whose teams aren't settled yet gets an empty
      // message, since there is nothing to work out odds from.
      return fixture
        ? bytes(
            written(
              IndexGeneralOdds_OneResponseSchema,
              hasTeams(fixture) ? generalOdds(fixture, clock.now) : {},
            ),
          )
        : notFound()
    }),
    get('apk', '/phone/FBOddsData/PenaltyCard.aspx', ({ query }) => {
      const fixture = football.calendar.fixture(Number(query.scheid))
      // As with the scores, a match without teams gets a valid reply, here with an empty list of
      // items.
      return fixture
        ? bytes(
            written(PenaltyCardOddsSchema, { items: hasTeams(fixture) ? cardOdds(fixture, clock.now) : [] }),
          )
        : notFound()
    }),

    get('apk', '/phone/cornerdetail.aspx', ({ query: { sid, kind, cid = otherId, lang = '0' } }) => {
      const fixture = football.calendar.fixture(Number(sid))
      if (!fixture) return notFound()
      const timeline = football.timeline(fixture)
      // Corners have two markets, 4 for the handicap and 5 for the total. Kind "2" asks for the
      // total, and anything else, even a missing kind, for the handicap. It is the bookmaker's
      // line number 1 in both cases.
      const line = { companyId: Number(cid), market: kind === '2' ? 5 : 4, num: 1 }
      // The newest entry comes first, so the last index is the opening price. It is marked INITIAL
      // whatever changeKind would say: of four entries, that is index 3. Each score is the corner
      // count at the entry's own time, such as "3-2".
      const history = lineHistory(football, fixture, line, clock.now)
      return envelope(
        written(VqCornerOddsSchema, {
          sche: cornerMatch(fixture, lang),
          detailList: history.map(({ at, market, isClosed }, index) => ({
            happenTime: shownMinute(timeline, at),
            score: footballStateAt(timeline, at).corners.join('-'),
            homeOdds: market.home,
            drawOdds: market.line,
            awayOdds: market.away,
            modifyTime: seconds(at),
            isClose: isClosed,
            kind:
              index === history.length - 1
                ? Kind.INITIAL
                : kinds[changeKind(fixture, kickOffOf(timeline), at)],
          })),
        }),
      )
    }),
    get(
      'txt',
      '/phone/txt/lastcornersche/:lang/:folder/:subfolder/:id.txt',
      ofFile((fixture, lang) => written(VqCornerScheSchema, cornerMatch(fixture, lang))),
    ),
    get('pcf', '/phone/txt/lastcorners1/:lang/:folder/:subfolder/:id.txt', trend('handicap')),
    get('pcf', '/phone/txt/lastcorners2/:lang/:folder/:subfolder/:id.txt', trend('total')),
  ]
})
