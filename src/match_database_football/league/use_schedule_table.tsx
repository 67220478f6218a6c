import { useMemo } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import { FootballExplainHelper } from '#/match/helper/football_explain_helper.ts'
import { FootballMatchStatusHelper } from '#/match/helper/football_match_status_helper.ts'
import { footballTexts } from '#/match/intl/football_texts.ts'
import type { FootballMatchModel } from '#/match/model/football_match_model.ts'
import { matchTimeColumn } from '#/match_database/league/match_time_column.tsx'
import type { TableProps } from '#/match_database/league/table_props.ts'
import { footballLeagueTexts } from '#/match_database_football/intl/football_league_texts.ts'
import { FootballMatchDetail } from '#/pages/match_detail_football.ts'
import { withTitles } from '#/ui/view_kit/list/with_titles.ts'
import styles from './use_schedule_table.module.css'

/**
 * The columns and settings of a table with matches: `<DataTable {...useScheduleTable()} rows={matches} />`. A tap on a
 * row opens the match.
 */
export function useScheduleTable(): TableProps<FootballMatchModel> {
  const router = useRouter()
  const texts = useTexts(footballTexts)
  const { maDaFoLeagueScheduleHeaderItemNames: titles } = useTexts(footballLeagueTexts)
  return useMemo(
    () => ({
      columns: withTitles<FootballMatchModel>(
        titles,
        [
          matchTimeColumn,
          {
            width: 40,
            cell: ({ status }) => (
              <span style={{ color: FootballMatchStatusHelper.color(status) }}>
                {FootballMatchStatusHelper.description(texts, status)}
              </span>
            ),
          },
          {
            hasTwoLines: true,
            cell: ({ homeTeam, homeRanking }) => (homeRanking ? `[${homeRanking}]${homeTeam}` : homeTeam),
          },
          { width: 60, cell: (match) => <Score match={match} /> },
          {
            hasTwoLines: true,
            cell: ({ awayTeam, awayRanking }) => (awayRanking ? `${awayTeam}[${awayRanking}]` : awayTeam),
          },
        ],
        '$$',
      ),
      rowKey: ({ id }) => id,
      rowHeight: 34,
      isStriped: true,
      onRowTap({ id }) {
        if (id > 0) void router.navigate(new FootballMatchDetail({ matchId: id }))
      },
      noteOf: ({ awayTeam, explain, homeTeam }) =>
        explain && FootballExplainHelper.decode(texts, awayTeam, explain, homeTeam),
    }),
    [router, texts, titles],
  )
}

function Score({
  match: { status, homeScore, awayScore, homeHalfScore, awayHalfScore },
}: {
  match: FootballMatchModel
}) {
  if (homeScore === undefined || awayScore === undefined) return 'VS'
  return (
    <span className={styles.score}>
      <span style={{ color: FootballMatchStatusHelper.color(status) }}>{`${homeScore}:${awayScore}`}</span>
      {homeHalfScore !== undefined && awayHalfScore !== undefined && (
        <span className={styles.half}>{`(${homeHalfScore}:${awayHalfScore})`}</span>
      )}
    </span>
  )
}
