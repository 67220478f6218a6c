import { useMemo } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { MatchSection } from '#/match_detail/sections/match_sections.tsx'
import type { MatchDetailAnalysisBloc } from '#/match_detail_football/analysis/match_detail_analysis_bloc.ts'
import { footballAnalysisTexts } from '#/match_detail_football/intl/football_analysis_texts.ts'
import type { VqLeagueStatistics_VqRoundStatistics } from '#/match_detail_football/protos/analysis_pb.ts'
import { type Column, DataTable } from '#/ui/view_kit/list/data_table.tsx'

/** How the teams and their league do, in figures. */
export function useTableSections(bloc: MatchDetailAnalysisBloc): Record<'leagueDataStatistic', MatchSection> {
  const { leagueStatistics } = useSubject(bloc.load.page.content) ?? {}
  const rounds = leagueStatistics?.statisticses ?? []
  return {
    leagueDataStatistic: { hasData: rounds.length > 0, body: <Rounds rounds={rounds} /> },
  }
}

function Rounds({ rounds }: { rounds: readonly VqLeagueStatistics_VqRoundStatistics[] }) {
  const { maDeFoAnalysisLeagueDataStatisticSubTitles: titles } = useTexts(footballAnalysisTexts)
  const columns = useMemo((): readonly Column<VqLeagueStatistics_VqRoundStatistics>[] => {
    const counts = ['round', 'shang', 'zou', 'xia', 'big', 'ou', 'small'] as const
    const averages = ['avgCorner', 'avgYellowCard'] as const
    const cells = [
      ...counts.map((name) => (it: VqLeagueStatistics_VqRoundStatistics) => String(it[name])),
      ...averages.map((name) => (it: VqLeagueStatistics_VqRoundStatistics) => it[name].toFixed(1)),
    ]
    return titles.split(',').map((title, index) => ({ title, cell: cells[index]! }))
  }, [titles])
  return <DataTable columns={columns} rows={rounds} rowKey={(_, index) => index} rowHeight={30} />
}
