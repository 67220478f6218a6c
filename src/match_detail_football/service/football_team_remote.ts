import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import type { LanguageType } from '#/core/type/language_type.ts'
import { MatchTabRemote, messageOf, payloadOf } from '#/match_detail/service/match_tab_remote.ts'
import {
  VqMyTeamScheduleSchema,
  VqTeamLineupSchema,
  VqTeamSchedulesSchema,
  VqTeamTransferDetailSchema,
} from '#/match_detail_football/protos/team_pb.ts'

const { apk, pcf } = HttpRequestUrlType

/** The requests of a team's page. */
export class FootballTeamRemote extends MatchTabRemote {
  /** `matchId` is the match from which the page was opened. */
  fetchTeamHomepage(language: LanguageType, teamId: number, matchId?: number) {
    return this.get(apk, '/phone/fbdatabase/teamleagueinfo.aspx', payloadOf(VqTeamSchedulesSchema), {
      scheid: matchId,
      teamid: teamId,
      lang: language,
      ver: 1,
    })
  }

  getTeamLineup(language: LanguageType, teamId: number) {
    return this.get(pcf, '/bfmatch/api/team/lineup', messageOf(VqTeamLineupSchema), {
      teamId,
      lang: language,
    })
  }

  getTeamTransfer(language: LanguageType, teamId: number, season: string) {
    return this.get(pcf, '/bfmatch/api/team/playerTransfer', messageOf(VqTeamTransferDetailSchema), {
      teamId,
      lang: language,
      season,
    })
  }

  /**
   * A page of the team's matches. `page` is a part of an address that the last reply gave; without it, the first page
   * is asked for.
   */
  getTeamSchedule(language: LanguageType, teamId: number, year?: number, page?: string) {
    const path = `/bfmatch/api/team/schedules/v1?lang=${language}&teamId=${teamId}&pageSize=20`
    return this.get(pcf, page ? `${path}&${page}` : path, messageOf(VqMyTeamScheduleSchema), { year })
  }
}
