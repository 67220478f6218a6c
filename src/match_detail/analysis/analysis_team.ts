import type { FocusTeam } from '#/match_detail/analysis/vs_data_selection.ts'

/** A team of this match, with the name that the analysis shows. */
export interface AnalysisTeam extends FocusTeam {
  readonly name: string
}
