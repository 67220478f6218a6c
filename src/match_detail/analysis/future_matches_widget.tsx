import { format } from 'date-fns'
import { useMemo } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import type {
  FutureMatch,
  FutureMatchesModel,
  TeamMatches,
} from '#/match_detail/analysis/future_matches_model.ts'
import { TeamName, TeamTitleBar } from '#/match_detail/analysis/team_name.tsx'
import { matchAnalysisTexts } from '#/match_detail/intl/match_analysis_texts.ts'
import { NoData } from '#/match_detail/view/no_data.tsx'
import { type Column, DataTable } from '#/ui/view_kit/list/data_table.tsx'

interface Props {
  matches: FutureMatchesModel
  homeName: string
  awayName: string
}

/** What both teams play next. */
export const FutureMatchesWidget = ({ matches, homeName, awayName }: Props) => (
  <>
    <TeamTitleBar>{homeName}</TeamTitleBar>
    <Fixtures team={matches.home} />
    <TeamTitleBar>{awayName}</TeamTitleBar>
    <Fixtures team={matches.away} />
  </>
)

function Fixtures({ team: { teamId, matches } }: { team: TeamMatches }) {
  const { maDeAnalysisFutureMatchesSubTitles } = useTexts(matchAnalysisTexts)
  const columns = useMemo((): readonly Column<FutureMatch>[] => {
    const [date, league, home, away, days] = maDeAnalysisFutureMatchesSubTitles.split(',')
    const name = (id: number, team: string) => (
      <TeamName color={id === teamId ? 'var(--win-color)' : undefined}>{team}</TeamName>
    )
    return [
      { title: date, share: 3, cell: ({ matchTime }) => format(matchTime, 'yy-MM-dd') },
      { title: league, share: 2, cell: ({ leagueName }) => leagueName },
      { title: home, share: 4, cell: ({ homeTeamId, homeTeam }) => name(homeTeamId, homeTeam) },
      { title: away, share: 4, cell: ({ awayTeamId, awayTeam }) => name(awayTeamId, awayTeam) },
      { title: days, share: 1, width: 30, cell: ({ seperator }) => String(seperator) },
    ]
  }, [maDeAnalysisFutureMatchesSubTitles, teamId])
  return (
    <>
      <DataTable columns={columns} rows={matches} rowKey={(_, index) => index} />
      {matches.length === 0 && <NoData />}
    </>
  )
}
