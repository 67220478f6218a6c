/*
 * Shows one table of league points for each team, with the same columns for both. The half-time
 * choice decides two things that have to agree: which pair of lists is read from the message, and
 * what the first column is called.
 */
import { useMemo } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { AnalysisTeam } from '#/match_detail/analysis/analysis_team.ts'
import { count, percentage } from '#/match_detail/analysis/figure_columns.ts'
import { TeamTable } from '#/match_detail/analysis/team_table.tsx'
import type { Choice } from '#/match_detail/kept_choice.ts'
import { LeaguePointsKind } from '#/match_detail/type/league_points_kind.ts'
import { footballAnalysisTexts } from '#/match_detail_football/intl/football_analysis_texts.ts'
import type { VqCurrentPoints, VqCurrentPoints_VqPoint } from '#/match_detail_football/protos/analysis_pb.ts'
import { withTitles } from '#/ui/view_kit/list/with_titles.ts'

interface Props {
  points: VqCurrentPoints
  isHalf: Choice<boolean>
  home: AnalysisTeam
  away: AnalysisTeam
}

/** The places of both teams in the league, counted by whole matches or by first halves. */
export function LeaguePointsWidget({ points, isHalf: { chosen }, home, away }: Props) {
  const texts = useTexts(footballAnalysisTexts)
  const isHalf = useSubject(chosen)
  const columns = useMemo(() => {
    // The words for the kinds of rows, by the number that the message sends. A number without an
    // entry is shown as a dash.
    const kinds = {
      [LeaguePointsKind.all]: texts.maDeFoAnalysisLeguePointsKindAll,
      [LeaguePointsKind.home]: texts.maDeFoAnalysisLeguePointsKindHome,
      [LeaguePointsKind.away]: texts.maDeFoAnalysisLeguePointsKindAway,
      [LeaguePointsKind.near]: texts.maDeFoAnalysisLeguePointsKindNear,
    }
    // Only the first title depends on the choice. From 'A,B,C' the half-time table gets its own
    // word followed by 'B,C'; `join` puts the commas back, as `withTitles` takes one text.
    const [full, ...heads] = texts.maDeFoAnalysisLeguePointsSubTitles.split(',')
    const first = isHalf ? texts.maDeFoAnalysisLeaguePointsFilterTypeIsHalf : full
    // The order must be that of the titles. A `rank` of 0 means that there is no place to show, so
    // it becomes a dash.
    return withTitles<VqCurrentPoints_VqPoint>([first, ...heads].join(), [
      { share: 4, cell: ({ pointsKind }) => kinds[pointsKind as number as LeaguePointsKind] ?? '-' },
      count('total'),
      count('win'),
      count('draw'),
      count('loss'),
      count('getGoal'),
      count('lossGoal'),
      count('point', 4),
      { share: 4, cell: ({ rank }) => `${rank || '-'}` },
      percentage('winScale'),
    ])
  }, [texts, isHalf])
  // Either side may be missing from the message; its table then gets an empty list of rows.
  const [ofHome, ofAway] = isHalf
    ? [points.halfHomePoints, points.halfAwayPoints]
    : [points.homePoints, points.awayPoints]
  return (
    <>
      <TeamTable name={home.name} columns={columns} rows={ofHome?.points ?? []} />
      <TeamTable name={away.name} columns={columns} rows={ofAway?.points ?? []} />
    </>
  )
}
