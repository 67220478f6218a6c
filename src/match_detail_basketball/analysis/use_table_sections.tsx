import { useMemo } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { MatchSection } from '#/match_detail/sections/match_sections.tsx'
import type { BasketballMatchDetailAnalysisBloc } from '#/match_detail_basketball/analysis/basketball_match_detail_analysis_bloc.ts'
import { basketballAnalysisTexts } from '#/match_detail_basketball/intl/basketball_analysis_texts.ts'
import type { VqInjury_VqInjuryPlayer } from '#/match_detail_basketball/protos/analysis_pb.ts'
import { type Column, DataTable } from '#/ui/view_kit/list/data_table.tsx'

/** How the teams do, who plays and who can't. */
export function useTableSections(bloc: BasketballMatchDetailAnalysisBloc): Record<'injury', MatchSection> {
  const { injury } = useSubject(bloc.load.page.content) ?? {}
  const injuryList = injury?.injuryPlayers ?? []
  return {
    injury: {
      hasData: injuryList.length > 0,
      body: <BasketballInjuryWidget injuryList={injuryList} />,
    },
  }
}

const injuryShares = { teamName: 5, playerName: 5, position: 2, reason: 2, remarks: 5 } as const

function BasketballInjuryWidget({ injuryList }: { injuryList: readonly VqInjury_VqInjuryPlayer[] }) {
  const { maDeBaAnalysisInjurySubTitles: titles } = useTexts(basketballAnalysisTexts)
  const columns = useMemo((): readonly Column<VqInjury_VqInjuryPlayer>[] => {
    const heads = titles.split(',')
    return Object.entries(injuryShares).map(([name, share], index) => ({
      title: heads[index],
      share,
      cell: (player) => player[name as keyof typeof injuryShares],
    }))
  }, [titles])
  return <DataTable columns={columns} rows={injuryList} rowKey={(_, index) => index} rowHeight={30} />
}
