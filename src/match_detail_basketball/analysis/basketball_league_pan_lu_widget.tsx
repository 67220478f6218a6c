/*
 * Shows how each team's league matches ended against the lines, for whole matches or first halves.
 * The chosen period picks one record from the list, and that record feeds the tables of both
 * teams. Both tables are drawn even if a team has no record.
 */
import { useMemo } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { AnalysisTeam } from '#/match_detail/analysis/analysis_team.ts'
import { count, percentage, text } from '#/match_detail/analysis/figure_columns.ts'
import { LeagueTrendTable } from '#/match_detail/analysis/league_trend_table.tsx'
import type { KeptChoice } from '#/match_detail/kept_choice.ts'
import { basketballAnalysisTexts } from '#/match_detail_basketball/intl/basketball_analysis_texts.ts'
import {
  type VqLeaguePanLu,
  type VqLeaguePanLu_VqPanLu,
  type VqLeaguePanLu_VqTeamPanLu,
  VqMatchStateKind,
} from '#/match_detail_basketball/protos/analysis_pb.ts'
import { withTitles } from '#/ui/view_kit/list/with_titles.ts'

/** The records for whole matches or for first halves. If there are several, the first one counts. */
const recordsOf = ({ nearList }: VqLeaguePanLu, isHalf: boolean) =>
  nearList.find(({ kind }) => kind === VqMatchStateKind[isHalf ? 'HALF_TIME' : 'FULL_TIME'])

/**
 * Looks at both periods, not just the chosen one, so the section doesn't vanish when the user
 * switches to a period without rows. Records of another kind don't count, nor does a team that
 * comes without rows.
 */
export const hasLeaguePanLu = (panLu: VqLeaguePanLu): boolean =>
  [true, false].some((isHalf) => {
    // Without a record for the period the empty object leaves both teams undefined, which counts
    // as no rows.
    const { homePanlus, awayPanlus } = recordsOf(panLu, isHalf) ?? {}
    return homePanlus?.panlus.length || awayPanlus?.panlus.length
  })

interface Props {
  panLu: VqLeaguePanLu
  isHalf: KeptChoice<boolean>
  home: AnalysisTeam
  away: AnalysisTeam
}

/** How both teams' matches in their league ended against the handicap and the line on points. */
export function BasketballLeaguePanLuWidget({ panLu, isHalf, home, away }: Props) {
  // Undefined if the list has no record of this period. Both tables then get no trend.
  const records = recordsOf(panLu, useSubject(isHalf.chosen))
  return (
    <>
      <TeamPanLu panLu={records?.homePanlus} team={home} />
      <TeamPanLu panLu={records?.awayPanlus} team={away} />
    </>
  )
}

function TeamPanLu({ panLu, team }: { panLu: VqLeaguePanLu_VqTeamPanLu | undefined; team: AnalysisTeam }) {
  const { maDeBaAnalysisLeaguePanLuSubTitles: titles, maDeBaAnalysisLeaguePanLuSubTitleNear6: near6 } =
    useTexts(basketballAnalysisTexts)
  // The order has to follow the titles: first the results against the handicap with their rate,
  // then those against the points with theirs.
  const columns = useMemo(
    () =>
      withTitles<VqLeaguePanLu_VqPanLu>(titles, [
        text('name'),
        count('win'),
        count('zou'),
        count('loss'),
        percentage('winScale'),
        count('over'),
        count('zouOu'),
        count('under'),
        percentage('overScale'),
      ]),
    [titles],
  )
  // The name given here serves when the trend has none of its own. A trend with its own teamName
  // is shown under that one.
  return <LeagueTrendTable name={team.name} trend={panLu} columns={columns} label={near6} />
}
