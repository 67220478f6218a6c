/*
 * Answers with the page of a basketball team or with its squad, each written as a protobuf message
 * for the present time. Only the page can end in `notFound`. A query without a language passes on
 * an empty string.
 */
import { VqLqTeamLineupSchema, VqTeamInfoSchema } from '#/match_detail_basketball/protos/team_pb.ts'
import { basketballSquad, basketballTeamPage } from '../database/basketball_team.ts'
import { endpoints, get } from '../http/endpoint.ts'
import { bytes, notFound, written } from '../http/reply.ts'

/** The page of a basketball team, without its schedule. */
export default endpoints(({ basketball, clock }) => [
  get('pcf', '/bfmatch/api/team/lq/teamInfo/v1', ({ query: { teamId, lang = '' } }) => {
    const page = basketballTeamPage(basketball, Number(teamId), clock.now, lang)
    return page ? bytes(written(VqTeamInfoSchema, page)) : notFound()
  }),
  get('pcf', '/bfmatch/api/team/lq/lineup', ({ query: { teamId, language = '' } }) =>
    bytes(written(VqLqTeamLineupSchema, basketballSquad(Number(teamId), clock.now, language))),
  ),
])
