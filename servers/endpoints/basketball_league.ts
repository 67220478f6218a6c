/*
 * Answers the requests of the basketball database: the index of countries and leagues, and the
 * tables, cup rounds, schedules and rankings of one season. The tabs first go through find, which
 * turns the query into a competition and a season; those two are then spread into the function
 * that makes the content. Some feeds are plain text and some are encoded messages, which decides
 * how a missing league is reported.
 */
import { InfoCupPointSchema } from '#/match_database_basketball/protos/cup_pb.ts'
import { InfoPointSchema } from '#/match_database_basketball/protos/points_pb.ts'
import { basketballCup } from '../database/basketball_cup.ts'
import { playerRanking, teamFigures } from '../database/basketball_rankings.ts'
import { basketballSchedule } from '../database/basketball_schedule.ts'
import { basketballTables } from '../database/basketball_table.ts'
import { betweenCountriesId, leagueRecord, leagueRecords } from '../database/league_records.ts'
import { endpoints, get, type HttpEndpoint } from '../http/endpoint.ts'
import { bytes, notFound, text, written } from '../http/reply.ts'
import type { ServerRequest } from '../http/request.ts'
import { record, records, sections } from '../http/text_feed.ts'
import { basketballLeagueToCome } from '../season/basketball_competitions.ts'
import type { Competition } from '../season/competition.ts'
import { countries } from '../season/countries.ts'
import { inLanguage } from '../season/names.ts'
import { seasonNamed } from '../season/season_sums.ts'

/**
 * The encoded feeds report a missing league inside a normal message, while the text feeds made by
 * answer use a not-found reply.
 */
const unknownLeague = { status: 1, errMessage: '没有这个赛事' }

/** The basketball database: all leagues, and the tabs of a league's page and of a cup's. */
export default endpoints(({ basketball, clock }) => {
  const { calendar } = basketball

  /** The league and the season that a request asks for. Each feed has its own names for these fields. */
  function find(
    { query }: ServerRequest,
    isCup = false,
  ): [competition: Competition, season: number] | undefined {
    // Numbers of competitions start at 1 and the list at 0, so number 1 is the first entry. A
    // missing or unknown number finds nothing, and the comparison below then fails, since
    // undefined equals neither true nor false. A cup asked for as a league is turned away there
    // too.
    const competition = calendar.competitions[Number(query.sclassid ?? query.ID ?? query.id) - 1]
    const name = query.season ?? query.Season
    if (competition?.isCup !== isCup) return undefined
    return [competition, seasonNamed(calendar, competition, name, clock.now)]
  }

  // Wraps a function that makes a text feed into an endpoint. The whole query is passed on, so
  // each feed can read further fields of its own.
  const answer =
    (tell: typeof basketballSchedule): HttpEndpoint['answer'] =>
    (request) => {
      const found = find(request)
      return found ? text(tell(basketball, ...found, clock.now, request.query)) : notFound()
    }

  return [
    get('apk', '/phone/LqInfoIndex.aspx', ({ query: { lang } }) => {
      // Countries without a competition in the calendar are left out of the index. The entry for
      // continental cups is added by hand after them.
      const told = new Set(calendar.competitions.map(({ countryId }) => countryId))
      const betweenCountries = inLanguage(['洲际杯赛', '洲際盃賽', 'Continental cups'], lang)
      return text(
        sections(
          records([
            ...countries
              .filter(({ id }) => told.has(id))
              .map(({ id, names }) => record(2, { 0: id, 1: inLanguage(names, lang) })),
            record(2, { 0: betweenCountriesId, 1: betweenCountries }),
          ]),
          records([
            ...leagueRecords(calendar, clock.now, lang),
            leagueRecord(basketballLeagueToCome, [], lang),
          ]),
        ),
      )
    }),

    get('apk', '/phone/LqJifen.aspx', (request) => {
      const found = find(request)
      const told = found ? { data: basketballTables(basketball, ...found, clock.now) } : unknownLeague
      return bytes(written(InfoPointSchema, told))
    }),
    get('apk', '/phone/LqCupSaiCheng.aspx', (request) => {
      const found = find(request, true)
      const told = found
        ? { data: basketballCup(basketball, ...found, clock.now, request.query.groupID) }
        : unknownLeague
      return bytes(written(InfoCupPointSchema, told))
    }),

    get('apk', '/phone/lqsaicheng2.aspx', answer(basketballSchedule)),
    get('apk', '/phone/lqteamcount.aspx', answer(teamFigures)),
    get('apk', '/phone/LqPlayerTechnic.aspx', answer(playerRanking)),
  ]
})
