import {
  VqMultiHandicapDetailPto_VqKind as Kind,
  VqMultiHandicapDetailPtoSchema,
  VqMultiHandicapPtoSchema,
} from '#/match_detail_football/protos/odds_pb.ts'
import { seconds } from '../analysis/analysed_sport.ts'
import { lineHistory, lineMarkets } from '../football/odds_history.ts'
import { endpoints, get } from '../http/endpoint.ts'
import { envelope, notFound, written } from '../http/reply.ts'
import { changeKind } from '../odds/change_kind.ts'
import { companiesWithLines, lineOf, oddsIdOf } from '../odds/lines.ts'
import { hasTeams } from '../season/calendar.ts'
import { kickOffOf } from '../season/football_match.ts'

/** The markets in the order of "oddskind": handicap and total of goals, then of corners. */
const fullMarkets = [0, 1, 4, 5]
const halfMarkets = [2, 3]
/** The only bookmaker who takes bets on corners in leagues that few people watch. */
const cornerCompanyId = 8

const kinds = { early: Kind.EARLY, live: Kind.REAL, running: Kind.RUNNING }

/** The lines of all bookmakers on a match, and how each has changed. */
export default endpoints(({ football, clock }) => [
  get('apk', '/Phone/FBOddsData/MultiHandicap.aspx', ({ query: { scheid, oddskind, half } }) => {
    const fixture = football.calendar.fixture(Number(scheid))
    if (!fixture) return notFound()
    const market = (half === '1' ? halfMarkets : fullMarkets)[Number(oddskind)]
    const isOnCorners = Number(oddskind) > 1
    const companies = companiesWithLines.filter(
      ({ id }) => !isOnCorners || fixture.competition.isHot || id === cornerCompanyId,
    )
    return envelope(
      written(VqMultiHandicapPtoSchema, {
        scheduleId: fixture.id,
        companies:
          market === undefined || !hasTeams(fixture)
            ? []
            : companies.map(({ id, names, nums }) => ({
                companyId: id,
                nameCn: names[0],
                nameEn: names[2],
                details: nums.map((num) => {
                  const line = { companyId: id, market, num }
                  const history = lineHistory(football, fixture, line, clock.now)
                  const [latest, first] = [history[0]!, history.at(-1)!]
                  return {
                    oddsId: oddsIdOf(line),
                    num,
                    firstHomeOdds: first.market.home,
                    firstDrawOdds: first.market.line,
                    firstAwayOdds: first.market.away,
                    homeOdds: latest.market.home,
                    drawOdds: latest.market.line,
                    awayOdds: latest.market.away,
                    modifyTime: seconds(latest.at),
                  }
                }),
              })),
      }),
    )
  }),

  /**
   * The history of one line. Only "oddsid" tells which: for a line of the first half, the other fields name the whole
   * match.
   */
  get('apk', '/Phone/FBOddsData/MultiHandicapDetail.aspx', ({ query: { scheid, oddsid } }) => {
    const fixture = football.calendar.fixture(Number(scheid))
    const line = lineOf(Number(oddsid))
    if (!fixture || !lineMarkets[line.market]) return notFound()
    const kickOff = kickOffOf(football.timeline(fixture))
    return envelope(
      written(VqMultiHandicapDetailPtoSchema, {
        oddsId: Number(oddsid),
        details: lineHistory(football, fixture, line, clock.now).map(({ at, market }) => ({
          homeOdds: market.home,
          drawOdds: market.line,
          awayOdds: market.away,
          modifyTime: seconds(at),
          kind: kinds[changeKind(fixture, kickOff, at)],
        })),
      }),
    )
  }),
])
