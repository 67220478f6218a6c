/*
 * Fits the shared cup page to basketball by giving it the request for a stage, a table of group
 * points and a table of matches. The points table is built here from the localized titles, while
 * the schedule table comes from a hook shared with the league pages.
 */
import { useMemo } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { CupMainWidget } from '#/match_database/cup/cup_main_widget.tsx'
import type { LeagueTabProps } from '#/match_database/league/league_page_sport.ts'
import type { TableProps } from '#/match_database/league/table_props.ts'
import { type CupTeamPointsModel, getCupContent } from '#/match_database_basketball/cup/cup_content.ts'
import { basketballLeagueTexts } from '#/match_database_basketball/intl/basketball_league_texts.ts'
import { Streak } from '#/match_database_basketball/league/streak.tsx'
import { useScheduleTable } from '#/match_database_basketball/league/use_schedule_table.tsx'
import { withTitles } from '#/ui/view_kit/list/with_titles.ts'
import { fitted } from '#/ui/view_kit/text/fitting_text.tsx'
import styles from './basketball_cup_widget.module.css'

/**
 * Nine titles, joined by "$$" in one text, meet nine columns in the same order. Adding or moving a
 * column means changing the titles in each language too.
 */
function usePointsTable(): TableProps<CupTeamPointsModel> {
  const { maDaBaCupMainGroupPointsHeaderItemNames: titles } = useTexts(basketballLeagueTexts)
  // Keeps the same table object between renders until the titles change, for example with the
  // language.
  return useMemo(
    () => ({
      columns: withTitles<CupTeamPointsModel>(
        titles,
        [
          { width: 30, cell: ({ rank }) => rank },
          {
            // React writes false into a data attribute as "false", so the attribute is also there
            // for teams that aren't qualified. Styles must look at its value.
            cell: ({ teamName, isQualified }) => (
              <span className={styles.team} data-qualified={isQualified}>
                {fitted(teamName, true)}
              </span>
            ),
          },
          { width: 25, cell: ({ total }) => total },
          { width: 25, cell: ({ win }) => win },
          { width: 25, cell: ({ loss }) => loss },
          { width: 39, cell: ({ winScale }) => winScale.toFixed(1) },
          { width: 39, cell: ({ avgGet }) => avgGet.toFixed(1) },
          { width: 39, cell: ({ avgLoss }) => avgLoss.toFixed(1) },
          { width: 45, cell: ({ streak }) => <Streak value={streak} /> },
        ],
        '$$',
      ),
      rowKey: ({ teamId }) => teamId,
      rowHeight: 34,
    }),
    [titles],
  )
}

/**
 * The two hooks run on each render, whatever the props are. The props given after the spread win
 * over any of the same name.
 */
export const BasketballCupWidget = (props: LeagueTabProps) => (
  <CupMainWidget
    {...props}
    getCupContent={getCupContent}
    pointsTable={usePointsTable()}
    scheduleTable={useScheduleTable()}
  />
)
