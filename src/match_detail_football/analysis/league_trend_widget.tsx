/*
 * Shows for each team how its league matches ended against the lines, in whole matches or in first
 * halves. The parent subscribes to the choice and picks the matching pair of trends, then hands
 * the choice down so that each team's table can name its first column to fit.
 */
import { useMemo } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { AnalysisTeam } from '#/match_detail/analysis/analysis_team.ts'
import { count, percentage, text } from '#/match_detail/analysis/figure_columns.ts'
import { LeagueTrendTable } from '#/match_detail/analysis/league_trend_table.tsx'
import type { Choice } from '#/match_detail/kept_choice.ts'
import { footballAnalysisTexts } from '#/match_detail_football/intl/football_analysis_texts.ts'
import type {
  VqLeaguePanLu,
  VqLeaguePanLu_VqPanLu,
  VqLeaguePanLu_VqTeamPanLu,
} from '#/match_detail_football/protos/analysis_pb.ts'
import { withTitles } from '#/ui/view_kit/list/with_titles.ts'

interface Props {
  trend: VqLeaguePanLu
  isHalf: Choice<boolean>
  home: AnalysisTeam
  away: AnalysisTeam
}

/** How both teams' matches in this league ended against the bookmakers' lines. */
export function LeagueTrendWidget({ trend, isHalf: { chosen }, home, away }: Props) {
  const isHalf = useSubject(chosen)
  const [ofHome, ofAway] = isHalf
    ? [trend.homeHalfPanlus, trend.awayHalfPanlus]
    : [trend.homePanlus, trend.awayPanlus]
  return (
    <>
      <TeamTrend name={home.name} trend={ofHome} isHalf={isHalf} />
      <TeamTrend name={away.name} trend={ofAway} isHalf={isHalf} />
    </>
  )
}

interface TeamProps {
  name: string
  /**
   * Undefined if the message has nothing for this team and period; the table receives it as it is.
   */
  trend: VqLeaguePanLu_VqTeamPanLu | undefined
  isHalf: boolean
}

function TeamTrend({ name, trend, isHalf }: TeamProps) {
  const { maDeFoAnalysisLeagueTrendSubTitles: titles, maDeFoAnalysisLeagueTrendSubTitleLast6: last6 } =
    useTexts(footballAnalysisTexts)
  const columns = useMemo(() => {
    // The text starts with two titles for the same first column, the one for halves before the one
    // for whole matches. 'H,F,A,B' thus becomes 'H,A,B' for halves and 'F,A,B' otherwise. Without
    // dropping one of them, every later title would stand one column too far to the right.
    const [half, full, ...heads] = titles.split(',')
    // Nine columns, in the order of the titles that are left.
    return withTitles<VqLeaguePanLu_VqPanLu>([isHalf ? half : full, ...heads].join(), [
      text('name'),
      count('win'),
      count('zou'),
      count('loss'),
      percentage('winScale'),
      count('over'),
      percentage('overScale'),
      count('under'),
      percentage('underScale'),
    ])
  }, [titles, isHalf])
  return <LeagueTrendTable name={name} trend={trend} columns={columns} label={last6} />
}
