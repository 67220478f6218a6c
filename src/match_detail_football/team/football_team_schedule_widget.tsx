/*
 * Describes football to the shared TeamScheduleWidget: how a page of matches is loaded, which page
 * a match opens, which state counts as ended and how lines are written. The loader asks the remote
 * for one page and hands toTeamSchedulePage a function that reads the fields particular to
 * football.
 */
import { HttpService } from '#/core/http/http_service.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { dataOrThrow } from '#/framework/vq/result.ts'
import { OddsDisplayHelper } from '#/match/helper/odds_display_helper.ts'
import { FootballMatchStatus } from '#/match/type/football_match_status.ts'
import {
  type PanKouResultMessage,
  toPanKouResultModel,
} from '#/match_detail/analysis/pan_kou_result_model.ts'
import { toTeamSchedulePage } from '#/match_detail/team/team_homepage_schedule_model.ts'
import { TeamScheduleBloc } from '#/match_detail/team/team_schedule_bloc.ts'
import type { TeamScheduleSport } from '#/match_detail/team/team_schedule_sport.ts'
import { TeamScheduleWidget } from '#/match_detail/team/team_schedule_widget.tsx'
import { FootballTeamRemote } from '#/match_detail_football/service/football_team_remote.ts'
import { FootballMatchDetail } from '#/pages/match_detail_football.ts'
import { OddsType } from '#/pages/type/odds_type.ts'

const { convertHandicapToDisplayText } = OddsDisplayHelper

/**
 * A line missing from the reply stays undefined and is not passed to the conversion.
 */
const lineOf = (line: PanKouResultMessage | undefined) => line && toPanKouResultModel(line)

export const footballTeamSchedule: TeamScheduleSport = {
  sportsType: SportsType.football,
  // One remote serves both the bloc and its loader. Team and year are fixed for the life of the
  // bloc, while language and page arrive with the call, so another year needs another bloc.
  createBloc(services, teamId, year) {
    const remote = new FootballTeamRemote(HttpService.createHttpClient(services))
    return new TeamScheduleBloc(services, remote, async (language, page) => {
      // A failed reply leaves the loader as an exception, so the conversion only runs on data.
      const schedule = dataOrThrow(await remote.getTeamSchedule(language, teamId, year, page))
      return toTeamSchedulePage(schedule, ({ sclassNameShort, letGoal, letGoalHalf, ou, ouHalf }) => ({
        sclassNameShort,
        letGoal: lineOf(letGoal),
        letGoalHalf: lineOf(letGoalHalf),
        ou: lineOf(ou),
        ouHalf: lineOf(ouHalf),
      }))
    })
  },
  matchPage: (matchId) => new FootballMatchDetail({ matchId }),
  hasEnded: (state) => state === FootballMatchStatus.end,
  // Both texts come from one converter, and the odds type alone tells it whether the number is a
  // handicap or a total.
  handicapText: (line) => convertHandicapToDisplayText(OddsType.asian, line),
  totalText: (line) => convertHandicapToDisplayText(OddsType.overUnder, line),
}

export const FootballTeamScheduleWidget = ({ teamId }: { teamId: number }) => (
  <TeamScheduleWidget sport={footballTeamSchedule} teamId={teamId} />
)
