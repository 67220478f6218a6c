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

/** For the page of a team. */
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

  /** Without `page`, a piece of an address that the reply before has named, it begins at the start. */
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
