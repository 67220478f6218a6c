import type { DescMessage, MessageInitShape } from '@bufbuild/protobuf'
import {
  VqAnalysisPageSchema,
  VqAnalysisRefreshPageSchema,
  VqNearMatchesSchema,
  VqVsMatchesSchema,
} from '#/match_detail_football/protos/analysis_pb.ts'
import { VqMatchProbabilityListSchema } from '#/match_detail_football/protos/match_probability_pb.ts'
import { analysisPage } from '../football/analysis_page.ts'
import { meetingOdds, recentOdds } from '../football/played_odds.ts'
import { probabilityList } from '../football/probability.ts'
import { refreshPage } from '../football/refresh_page.ts'
import { endpoints, get } from '../http/endpoint.ts'
import { isInItsReversedFolder } from '../http/match_folder.ts'
import { bytes, envelope, notFound, type Reply, written } from '../http/reply.ts'
import { type Fixture, hasTeams } from '../season/calendar.ts'
import type { Football } from '../season/football.ts'
import { isYouthLeague } from '../season/football_competitions.ts'
import { languages, languagesWithBig } from '../season/names.ts'

const numbers = { 0: '0', 1: '1', 2: '2', 4: '4' }

/** Leagues whose matches have no analysis. One of them plays each day. */
const forgottenIds = [10, 20, 30, 40, 50, 60, 91]

type Answer<T extends DescMessage> = (
  football: Football,
  fixture: Fixture,
  now: number,
  lang: string,
) => MessageInitShape<T>

/** What was known about the teams before a football match. */
export default endpoints(({ football, clock }) => {
  const file = <T extends DescMessage>(
    path: string,
    folders: Readonly<Record<string, string>>,
    schema: T,
    answer: Answer<T>,
    {
      reply = envelope,
      isKept = () => true,
    }: { reply?: (body: Uint8Array) => Reply; isKept?: (fixture: Fixture) => boolean } = {},
  ) =>
    get('txt', `/phone/txt/${path}/:lang/:folder/:subfolder/:id.txt`, ({ params }) => {
      const lang = folders[params.lang ?? '']
      const fixture = isInItsReversedFolder(params) ? football.calendar.fixture(Number(params.id)) : undefined
      if (
        !lang ||
        !fixture ||
        !hasTeams(fixture) ||
        forgottenIds.includes(fixture.competition.id) ||
        !isKept(fixture)
      )
        return notFound()
      return reply(written(schema, answer(football, fixture, clock.now, lang)))
    })
  const isGrownUp = { isKept: ({ competition }: Fixture) => !isYouthLeague(competition) }

  return [
    file('zqanalysis', languages, VqAnalysisPageSchema, analysisPage),
    file('zqfreshanaly', languagesWithBig, VqAnalysisRefreshPageSchema, refreshPage),
    file('zqanalysis_vsodds', languages, VqVsMatchesSchema, meetingOdds, isGrownUp),
    file('zqanalysis_nearodds', languages, VqNearMatchesSchema, recentOdds, isGrownUp),
    file('football/percent', numbers, VqMatchProbabilityListSchema, probabilityList, { reply: bytes }),
  ]
})
