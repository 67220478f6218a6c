/*
 * Loads the matches of one round at a time and offers the stages and rounds that the content
 * names. The list of rounds is made from their total, so it is empty for a season without rounds.
 */
import type { HttpClient } from '#/framework/vq_http/http_client.ts'
import type { LeagueSeason } from '#/match_database/league/league_season.ts'
import { LeagueTabBloc } from '#/match_database/league/league_tab_bloc.ts'
import {
  getLeagueScheduleContent,
  type LeagueRoundModel,
  type LeagueScheduleContentModel,
} from '#/match_database_football/league/league_schedule.ts'

/** All rounds of a season, from 1. */
const roundsOf = ({ total, current, curRound }: LeagueRoundModel) =>
  Array.from({ length: total }, (_, index) => ({
    number: index + 1,
    isSelected: index + 1 === current,
    isPresent: index + 1 === curRound,
  }))

export class LeagueScheduleBloc extends LeagueTabBloc<LeagueScheduleContentModel> {
  readonly subLeague = this.choice(
    ({ subLeagues }) => subLeagues,
    ({ id }) => id,
  )
  readonly round = this.choice(
    ({ round }) => (round ? roundsOf(round) : []),
    ({ number }) => number,
  )

  /** Chooses the previous or next round, if there is one. */
  moveRound(step: -1 | 1): void {
    const { options, selected } = this.round.offer.value
    // Rounds count from 1 but indexes from 0: from round 5, a step of 1 reads index 5, which is
    // round 6. Before round 1 the index is -1, which gives undefined, so nothing happens.
    const next = selected && options[selected.number - 1 + step]
    if (next) this.round.choose(next)
  }

  protected ask(client: HttpClient, season: LeagueSeason) {
    return getLeagueScheduleContent(client, season, this.subLeague.selected?.id, this.round.selected?.number)
  }
}
