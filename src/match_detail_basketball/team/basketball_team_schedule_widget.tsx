/*
 * Adapts the shared team schedule to basketball. `basketballTeamSchedule` tells
 * `TeamScheduleWidget` how to load a page of matches in the common row shape, which page a match
 * opens, when it has ended and how its figures are written. The component at the end only binds
 * that object to a team.
 */
import { HttpService } from '#/core/http/http_service.ts'
import { doubleText } from '#/core/text/number_text.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { dataOrThrow } from '#/framework/vq/result.ts'
import { BasketballMatchStatus } from '#/match/type/basketball_match_status.ts'
import type { PanKouResultModel } from '#/match_detail/analysis/pan_kou_result_model.ts'
import { toTeamSchedulePage } from '#/match_detail/team/team_homepage_schedule_model.ts'
import { TeamScheduleBloc } from '#/match_detail/team/team_schedule_bloc.ts'
import type { TeamScheduleSport } from '#/match_detail/team/team_schedule_sport.ts'
import { TeamScheduleWidget } from '#/match_detail/team/team_schedule_widget.tsx'
import { MatchStateKind } from '#/match_detail/type/match_state_kind.ts'
import { BasketballTeamRemote } from '#/match_detail_basketball/service/basketball_team_remote.ts'
import { BasketballMatchDetail } from '#/pages/match_detail_basketball.ts'

const { full, half } = MatchStateKind

/**
 * Only an undefined `panKou` means that there is no line. A line of 0 is kept: 0 with `full` gives
 * `{ panKou: 0, result, kind: full }`, which a plain truth test would drop.
 */
const lineOf = (
  kind: MatchStateKind,
  panKou: number | undefined,
  result: string,
): PanKouResultModel | undefined => (panKou === undefined ? undefined : { panKou, result, kind })

export const basketballTeamSchedule: TeamScheduleSport = {
  sportsType: SportsType.basketball,
  createBloc(services, teamId, year) {
    const remote = new BasketballTeamRemote(HttpService.createHttpClient(services))
    // The bloc and its page loader share one remote. `teamId` and `year` are fixed here, while the
    // language and the page come with each call, so another year needs another bloc.
    return new TeamScheduleBloc(services, remote, async (language, page) => {
      const schedule = dataOrThrow(await remote.fetchTeamHomepageSchedule(language, teamId, year, page))
      return toTeamSchedulePage(schedule, (row) => ({
        sclassNameShort: row.sclassName,
        letGoal: lineOf(full, row.letGoalF, row.letgoalResult),
        letGoalHalf: lineOf(half, row.letGoalHalfF, row.letgoalHalfResult),
        ou: lineOf(full, row.totalScoreF, row.totalResult),
        ouHalf: lineOf(half, row.totalScoreHalfF, row.totalHalfResult),
      }))
    })
  },
  matchPage: (matchId) => new BasketballMatchDetail({ matchId }),
  hasEnded: (state) => state === BasketballMatchStatus.end,
  handicapText: doubleText,
  totalText: doubleText,
}

export const BasketballTeamScheduleWidget = ({ teamId }: { teamId: number }) => (
  <TeamScheduleWidget sport={basketballTeamSchedule} teamId={teamId} />
)
