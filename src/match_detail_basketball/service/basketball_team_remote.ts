import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import type { LanguageType } from '#/core/type/language_type.ts'
import { MatchTabRemote, messageOf } from '#/match_detail/service/match_tab_remote.ts'
import {
  VqLqTeamLineupSchema,
  VqLqTeamScheduleInfoSchema,
  VqTeamInfoSchema,
} from '#/match_detail_basketball/protos/team_pb.ts'
import { withoutCrown } from '#/match_detail_basketball/service/without_crown.ts'

const { pcf } = HttpRequestUrlType
const played = 2

/** The requests of a team's page. */
export class BasketballTeamRemote extends MatchTabRemote {
  fetchTeamHomepage(language: LanguageType, teamId: number) {
    return this.get(pcf, '/bfmatch/api/team/lq/teamInfo/v1', messageOf(VqTeamInfoSchema), {
      lang: withoutCrown(language),
      teamId,
    })
  }

  fetchLqTeamLineup(language: LanguageType, teamId: number) {
    return this.get(pcf, '/bfmatch/api/team/lq/lineup', messageOf(VqLqTeamLineupSchema), {
      teamId,
      language: withoutCrown(language),
    })
  }

  /**
   * A page of the team's matches. `page` is a part of an address that the last reply gave; without it, the first page
   * is asked for.
   */
  fetchTeamHomepageSchedule(language: LanguageType, teamId: number, year?: number, page?: string) {
    const isPast = year !== undefined && year <= new Date().getFullYear()
    const path = `/bfmatch/api/team/lq/schedules/v3?lang=${withoutCrown(language)}&teamId=${teamId}&pageSize=20`
    return this.get(pcf, page ? `${path}&${page}` : path, messageOf(VqLqTeamScheduleInfoSchema), {
      year,
      state: !page && isPast ? played : undefined,
      pageIndex: page ? undefined : 0,
    })
  }
}
