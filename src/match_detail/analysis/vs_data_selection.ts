import type { PanKouResultModel } from '#/match_detail/analysis/pan_kou_result_model.ts'
import type { VsDataModel } from '#/match_detail/analysis/vs_data_model.ts'
import { MatchDetailHelper } from '#/match_detail/helper/match_detail_helper.ts'
import type { MatchStateKind } from '#/match_detail/type/match_state_kind.ts'

/** The team of this match whose earlier matches are shown and counted. */
export interface FocusTeam {
  readonly id: number
  /** Whether the team plays this match at home or away. */
  readonly side: 'home' | 'away'
}

export interface VsDataFilter {
  readonly count: number
  readonly period: MatchStateKind
  /** Shows only matches in which the team was on the same side as in this match. */
  readonly isSameHomeAway: boolean
  /** Shows only matches of this league. */
  readonly leagueId?: number
}

/** What the shown matches add up to. Rates are percentages; a rate is undefined if no match counts for it. */
export interface VsDataStatisticModel {
  readonly count: number
  readonly win: number
  readonly draw: number
  readonly loss: number
  readonly winRate: number | undefined
  readonly letGoalWinRate: number | undefined
  readonly overRate: number | undefined
}

export interface VsDataSelection {
  readonly rows: readonly VsDataModel[]
  readonly statistic: VsDataStatisticModel
}

/** The result for one part of the match. If there are several, the first one counts. */
export const resultOf = (results: readonly PanKouResultModel[], period: MatchStateKind) =>
  results.find(({ kind }) => kind === period)

/** The matches that the filter leaves, and what they add up to. A match without a line is neither won nor lost. */
export function selectVsData(
  matches: readonly VsDataModel[],
  team: FocusTeam,
  { count, period, isSameHomeAway, leagueId }: VsDataFilter,
): VsDataSelection {
  const rows = matches
    .filter((match) => !isSameHomeAway || match[`${team.side}Team`].id === team.id)
    .filter((match) => leagueId === undefined || match.leagueId === leagueId)
    .slice(0, count)
  const leads = rows.map(({ homeTeam, awayTeam }) => {
    const lead = homeTeam.scores[period] - awayTeam.scores[period]
    if (homeTeam.id === team.id) return lead
    return awayTeam.id === team.id ? -lead : undefined
  })
  const win = leads.filter((lead) => lead !== undefined && lead > 0).length
  const rateOf = (resultsOf: (row: VsDataModel) => readonly PanKouResultModel[]) => {
    const results = rows.flatMap((row) => resultOf(resultsOf(row), period) ?? [])
    const won = results.filter(({ result }) => MatchDetailHelper.getOutcome(result) === 'win')
    return percent(won.length, results.length)
  }
  return {
    rows,
    statistic: {
      count: rows.length,
      win,
      draw: leads.filter((lead) => lead === 0).length,
      loss: leads.filter((lead) => lead !== undefined && lead < 0).length,
      winRate: percent(win, rows.length),
      letGoalWinRate: rateOf(({ letgoal }) => letgoal),
      overRate: rateOf(({ ou }) => ou),
    },
  }
}

const percent = (part: number, all: number) => (all > 0 ? (100 * part) / all : undefined)
