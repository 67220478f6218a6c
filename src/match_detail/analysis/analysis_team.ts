import type { FocusTeam } from '#/match_detail/analysis/vs_data_selection.ts'

/** A team of this match, as the sections of the analysis name it. */
export interface AnalysisTeam extends FocusTeam {
  readonly name: string
}
