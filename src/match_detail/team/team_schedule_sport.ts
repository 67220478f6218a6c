import type { SportsType } from '#/core/type/sports_type.ts'
import type { ObjectContainer } from '#/framework/vq/object_container.ts'
import type { RouterPage } from '#/framework/vq_router2/router_page.ts'
import type { TeamScheduleBloc } from '#/match_detail/team/team_schedule_bloc.ts'

/** What one sport brings to the schedules of its teams. */
export interface TeamScheduleSport {
  readonly sportsType: SportsType
  /** Without a year, the bloc loads the matches of all years. */
  createBloc(services: ObjectContainer, teamId: number, year?: number): TeamScheduleBloc
  matchPage(matchId: number): RouterPage
  hasEnded(state: number): boolean
  handicapText(line: number): string
  totalText(line: number): string
}
