/*
 * Answers the requests for a football team's page, squad and transfers. The page goes out in an
 * envelope, which can carry a refusal, while squad and transfers are bare protobuf messages
 * without a check here for an unknown team. A missing language is passed on as an empty text.
 */
import {
  VqTeamLineupSchema,
  VqTeamSchedulesSchema,
  VqTeamTransferDetailSchema,
} from '#/match_detail_football/protos/team_pb.ts'
import { teamSquad, teamTransfers } from '../database/football_squad.ts'
import { teamPage } from '../database/football_team.ts'
import { endpoints, get } from '../http/endpoint.ts'
import { bytes, envelope, written } from '../http/reply.ts'

/** The page of a football team, without its schedule. */
export default endpoints(({ football, clock }) => [
  get('apk', '/phone/fbdatabase/teamleagueinfo.aspx', ({ query: { teamid, lang = '' } }) => {
    const page = teamPage(football, Number(teamid), clock.now, lang)
    // A status of 1 with an empty body tells the app that there is no page; the message says why.
    if (!page) return envelope(new Uint8Array(), { status: 1, message: '没有这支球队' })
    return envelope(written(VqTeamSchedulesSchema, page))
  }),
  get('pcf', '/bfmatch/api/team/lineup', ({ query: { teamId, lang = '' } }) =>
    bytes(written(VqTeamLineupSchema, teamSquad(Number(teamId), clock.now, lang))),
  ),
  get('pcf', '/bfmatch/api/team/playerTransfer', ({ query: { teamId, season, lang = '' } }) =>
    bytes(
      written(VqTeamTransferDetailSchema, teamTransfers(football, Number(teamId), season, clock.now, lang)),
    ),
  ),
])
