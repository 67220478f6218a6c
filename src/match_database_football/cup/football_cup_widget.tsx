/*
 * Shows a football cup by giving the shared cup widget what is special to football: the request
 * for a stage, the columns of the points table and of the schedule, and the view of the rules. The
 * shared widget gets the request as a function and decides itself when to call it.
 */
import { useMemo } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { leagueColorOf } from '#/match/helper/league_color.ts'
import { CupMainWidget } from '#/match_database/cup/cup_main_widget.tsx'
import type { LeagueTabProps } from '#/match_database/league/league_page_sport.ts'
import type { TableProps } from '#/match_database/league/table_props.ts'
import { type CupTeamPointsModel, getCupContent } from '#/match_database_football/cup/cup_content.ts'
import { footballLeagueTexts } from '#/match_database_football/intl/football_league_texts.ts'
import { LeagueRule } from '#/match_database_football/league/league_rule.tsx'
import { useScheduleTable } from '#/match_database_football/league/use_schedule_table.tsx'
import { withTitles } from '#/ui/view_kit/list/with_titles.ts'
import { fitted } from '#/ui/view_kit/text/fitting_text.tsx'
import styles from './football_cup_widget.module.css'

/**
 * These are field names of a team and also the order of the columns between the team's name and
 * its points. A change of order needs the same change in the titles.
 */
const figures = ['total', 'win', 'draw', 'loss', 'getScore', 'lossScore', 'net'] as const

/**
 * Ten columns: the rank, the team, seven figures and the points. The text with the titles must
 * hold as many parts, split at `$$`. The team's colour reaches the style sheet through the
 * variable `--team`.
 */
function usePointsTable(): TableProps<CupTeamPointsModel> {
  const { maDaFoCupMainGroupPointsHeaderItemNames: titles } = useTexts(footballLeagueTexts)
  return useMemo(
    () => ({
      columns: withTitles<CupTeamPointsModel>(
        titles,
        [
          { width: 50, cell: ({ rank }) => rank },
          {
            cell: ({ teamName, color }) => (
              <span className={styles.team} style={{ '--team': leagueColorOf(color) }}>
                {fitted(teamName, true)}
              </span>
            ),
          },
          ...figures.map((name) => ({ width: 25, cell: (team: CupTeamPointsModel) => team[name] })),
          { width: 35, cell: ({ points }) => points },
        ],
        '$$',
      ),
      // The team's id identifies the row, so a team may stand only once in a table.
      rowKey: ({ teamId }) => teamId,
      rowHeight: 34,
    }),
    [titles],
  )
}

export function FootballCupWidget(props: LeagueTabProps) {
  const { maDaFoCupMainGroupPointsSectionTitleSuffix: suffix } = useTexts(footballLeagueTexts)
  return (
    <CupMainWidget
      {...props}
      getCupContent={getCupContent}
      pointsTable={usePointsTable()}
      scheduleTable={useScheduleTable()}
      pointsTitle={(name) => name + suffix}
      ruleBuilder={(rule) => <LeagueRule rule={rule} />}
    />
  )
}
