/*
 * Loads the schedule of a league for the chosen period, and within it for a month or a play-off
 * stage. The options of each choice come from the latest content, and the selected ones go into
 * the next request.
 */
import type { HttpClient } from '#/framework/vq_http/http_client.ts'
import type { LeagueSeason } from '#/match_database/league/league_season.ts'
import {
  getLeagueScheduleContent,
  type LeagueScheduleContentModel,
} from '#/match_database_basketball/league/league_schedule.ts'
import { SeasonPeriodBloc } from '#/match_database_basketball/league/season_period_bloc.ts'

export class LeagueScheduleBloc extends SeasonPeriodBloc<LeagueScheduleContentModel> {
  /** Only has options in the play-offs. */
  readonly playoffProgressItem = this.choice(
    ({ playoffProgress }) => playoffProgress?.itemList ?? [],
    ({ id }) => id,
  )
  /** Only has options outside the play-offs. */
  readonly month = this.choice(
    ({ monthProgress }) => monthProgress?.monthList ?? [],
    ({ month }) => month,
  )

  /**
   * Month and stage can both be passed on without a check of the period: a choice without options
   * has nothing selected, so at most the fitting one is sent.
   */
  protected ask(client: HttpClient, season: LeagueSeason) {
    return getLeagueScheduleContent(client, season, {
      period: this.seasonPeriod.selected?.type,
      stageId: this.playoffProgressItem.selected?.id,
      month: this.month.selected?.month,
    })
  }
}
