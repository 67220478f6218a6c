/*
 * Answers two requests for files about a basketball match, its analysis and its lottery odds, by
 * finding the fixture from the path and encoding what the basketball modules work out for the
 * current time.
 */
import { LqJcOddsSchema, VqAnalysisPageSchema } from '#/match_detail_basketball/protos/analysis_pb.ts'
import { analysisPage } from '../basketball/analysis_page.ts'
import { basketballLotteryOdds } from '../basketball/lottery_odds.ts'
import { endpoints, get } from '../http/endpoint.ts'
import { isInItsReversedFolder } from '../http/match_folder.ts'
import { bytes, envelope, notFound, written } from '../http/reply.ts'
import type { ServerRequest } from '../http/request.ts'
import { hasTeams } from '../season/calendar.ts'
import { LotteryGame } from '../season/lottery.ts'

/** The languages by the names of their folders. */
const languages: Readonly<Record<string, string>> = { cn: '0', hk: '1', en: '4' }

/** A league whose matches have no analysis. */
const forgottenId = 3

/** What was known about the teams before a basketball match. */
export default endpoints(({ basketball, clock }) => {
  // The folders in the path must fit the number of the match. If they don't, the calendar isn't
  // asked and the request ends as not found.
  const fixtureOf = ({ params }: ServerRequest) =>
    isInItsReversedFolder(params) ? basketball.calendar.fixture(Number(params.id)) : undefined

  return [
    get('txt', '/phone/txt/lqanalysis/:lang/:folder/:subfolder/:id.txt', (request) => {
      const fixture = fixtureOf(request)
      const lang = languages[request.params.lang ?? '']
      // The teams must be known before there is anything to analyse, and a folder that isn't in
      // languages is refused too.
      if (!fixture || !hasTeams(fixture) || !lang || fixture.competition.id === forgottenId) return notFound()
      return envelope(written(VqAnalysisPageSchema, analysisPage(basketball, fixture, clock.now, lang)))
    }),

    get('txt', '/phone/txt/basketball/jcodds/:folder/:subfolder/:id.txt', (request) => {
      const fixture = fixtureOf(request)
      // Only matches with a number in the sports lottery have these odds.
      if (!fixture || !basketball.lottery.numberOf(fixture, LotteryGame.sports)) return notFound()
      const odds = basketballLotteryOdds(fixture, basketball.eveOf(fixture, clock.now))
      return bytes(written(LqJcOddsSchema, odds))
    }),
  ]
})
