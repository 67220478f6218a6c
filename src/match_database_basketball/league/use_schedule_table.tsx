/*
 * Builds the table settings for a list of basketball matches: time, home team, score and away
 * team. The titles come from one text split at `$$`, and the router serves the tap on a row.
 * `Score` draws the cell between the teams.
 */
import { useMemo } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import type { BasketballMatchModel } from '#/match/model/basketball_match_model.ts'
import { matchTimeColumn } from '#/match_database/league/match_time_column.tsx'
import type { TableProps } from '#/match_database/league/table_props.ts'
import { basketballLeagueTexts } from '#/match_database_basketball/intl/basketball_league_texts.ts'
import { BasketballMatchDetail } from '#/pages/match_detail_basketball.ts'
import { withTitles } from '#/ui/view_kit/list/with_titles.ts'
import { FittingText } from '#/ui/view_kit/text/fitting_text.tsx'
import styles from './use_schedule_table.module.css'

/**
 * The columns and settings of a table with matches: `<DataTable {...useScheduleTable()} rows={matches} />`. A tap on a
 * row opens the match.
 */
export function useScheduleTable(): TableProps<BasketballMatchModel> {
  const router = useRouter()
  const { maDaBaCupMainScheduleHeaderItemNames: titles } = useTexts(basketballLeagueTexts)
  // The same object is returned until the router or the titles change, so a table can compare its
  // props by identity.
  return useMemo(
    () => ({
      columns: withTitles<BasketballMatchModel>(
        titles,
        [
          matchTimeColumn,
          { hasTwoLines: true, cell: ({ homeTeam }) => homeTeam },
          { width: 60, cell: (match) => <Score match={match} /> },
          { hasTwoLines: true, cell: ({ awayTeam }) => awayTeam },
        ],
        '$$',
      ),
      rowKey: ({ id }) => id,
      rowHeight: 38,
      isStriped: true,
      // A match whose id is 0 or less has no page to open, so the tap does nothing.
      onRowTap({ id }) {
        if (id > 0) void router.navigate(new BasketballMatchDetail({ matchId: id }))
      },
    }),
    [router, titles],
  )
}

/**
 * Marks the higher score with `data-won`: for 88-80 it is true on 88 and false on 80, and in a
 * draw it is false on both. The half-time score, such as "(45-40)", needs both of its values.
 */
function Score({
  match: { homeScore, awayScore, homeHalfScore, awayHalfScore },
}: {
  match: BasketballMatchModel
}) {
  // Compared with undefined and not by truth, since 0 is a real score: 0 and 0 must show "0-0" and
  // not "VS".
  if (homeScore === undefined || awayScore === undefined) return 'VS'
  return (
    <span className={styles.score}>
      <FittingText text={`${homeScore}-${awayScore}`}>
        <span data-won={homeScore > awayScore}>{homeScore}</span>-
        <span data-won={awayScore > homeScore}>{awayScore}</span>
      </FittingText>
      {homeHalfScore !== undefined && awayHalfScore !== undefined && (
        <FittingText>{`(${homeHalfScore}-${awayHalfScore})`}</FittingText>
      )}
    </span>
  )
}
