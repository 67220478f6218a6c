/*
 * Shows each team's league record as a table with one row per entry of its points. The check and
 * the widget differ on purpose in strictness: a message with only a team's id passes
 * hasLeaguePoints, and the widget then draws both tables without rows. The table names come from
 * the match's teams, not from the message.
 */
import { isFieldSet } from '@bufbuild/protobuf'
import { useMemo } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import type { AnalysisTeam } from '#/match_detail/analysis/analysis_team.ts'
import { average, count, percentage, text } from '#/match_detail/analysis/figure_columns.ts'
import { TeamTable } from '#/match_detail/analysis/team_table.tsx'
import { basketballAnalysisTexts } from '#/match_detail_basketball/intl/basketball_analysis_texts.ts'
import {
  type VqCurrentPoints,
  type VqCurrentPoints_VqPoint,
  VqCurrentPoints_VqTeamPointsSchema,
} from '#/match_detail_basketball/protos/analysis_pb.ts'
import { withTitles } from '#/ui/view_kit/list/with_titles.ts'

/** Whether there is anything about the teams' places. A team that is named without a row counts too. */
export const hasLeaguePoints = ({ homePoints, awayPoints }: VqCurrentPoints): boolean =>
  [homePoints, awayPoints].some(
    (team) => team && VqCurrentPoints_VqTeamPointsSchema.fields.some((field) => isFieldSet(team, field)),
  )

interface Props {
  points: VqCurrentPoints
  home: AnalysisTeam
  away: AnalysisTeam
}

/** The places of both teams in their league. */
export function BasketballLeaguePointsWidget({ points, home, away }: Props) {
  const { maDeBaAnalysisLeguePointsSubTitles: titles } = useTexts(basketballAnalysisTexts)
  // The kind of column decides the format: counts stay whole, averages get one decimal, so that
  // 98.25 reads 98.3, and the rate gets a percent sign. The order has to follow the titles.
  const columns = useMemo(
    () =>
      withTitles<VqCurrentPoints_VqPoint>(titles, [
        text('name'),
        count('total'),
        count('win'),
        count('loss'),
        average('avgGet'),
        average('avgLoss'),
        average('avgNet'),
        count('rank'),
        percentage('winScale'),
      ]),
    [titles],
  )
  // A team that is missing from the message gets an empty list, so its table still appears.
  return (
    <>
      <TeamTable name={home.name} columns={columns} rows={points.homePoints?.points ?? []} />
      <TeamTable name={away.name} columns={columns} rows={points.awayPoints?.points ?? []} />
    </>
  )
}
