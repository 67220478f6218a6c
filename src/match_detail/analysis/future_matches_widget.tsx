/*
 * Shows a table of coming matches for each of two teams, the home team first. The model brings the
 * matches and the id of each team, while the names above the tables come from the caller. Fixtures
 * describes the columns, and TeamTable draws them.
 */
import { format } from 'date-fns'
import { useMemo } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import type {
  FutureMatch,
  FutureMatchesModel,
  TeamMatches,
} from '#/match_detail/analysis/future_matches_model.ts'
import { NameCell } from '#/match_detail/analysis/name_cell.tsx'
import { TeamTable } from '#/match_detail/analysis/team_table.tsx'
import { matchAnalysisTexts } from '#/match_detail/intl/match_analysis_texts.ts'
import { withTitles } from '#/ui/view_kit/list/with_titles.ts'

interface Props {
  matches: FutureMatchesModel
  homeName: string
  awayName: string
}

/** The next matches of both teams. */
export const FutureMatchesWidget = ({ matches, homeName, awayName }: Props) => (
  <>
    <Fixtures name={homeName} team={matches.home} />
    <Fixtures name={awayName} team={matches.away} />
  </>
)

function Fixtures({ name, team: { teamId, matches } }: { name: string; team: TeamMatches }) {
  const { maDeAnalysisFutureMatchesSubTitles: titles } = useTexts(matchAnalysisTexts)
  const columns = useMemo(() => {
    // The colour marks the table's own team, not a result: with teamId 7, a match of 7 against 9
    // colours only the name of 7, whichever side it is on.
    const team = (id: number, name: string) => (
      <NameCell color={id === teamId ? 'var(--win-color)' : undefined}>{name}</NameCell>
    )
    // The cells must stand in the order of the titles.
    return withTitles<FutureMatch>(titles, [
      { width: 60, cell: ({ matchTime }) => format(matchTime, 'yy-MM-dd') },
      { share: 2, cell: ({ leagueName }) => <NameCell>{leagueName}</NameCell> },
      { share: 4, cell: ({ homeTeamId, homeTeam }) => team(homeTeamId, homeTeam) },
      { share: 4, cell: ({ awayTeamId, awayTeam }) => team(awayTeamId, awayTeam) },
      { share: 1, width: 30, cell: ({ seperator }) => String(seperator) },
    ])
  }, [titles, teamId])
  return <TeamTable name={name} columns={columns} rows={matches} />
}
