/*
 * Shows the standings of a league, one table for each group in the reply. `LeaguePointsBloc` loads
 * the groups, `ContentView` waits for them, and `Tables` draws them with one set of columns shared
 * by all tables. A group with a known conference number gets a title, and the user can fold it by
 * that title.
 */
import { useMemo } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { DoubleExt } from '#/core/text/number_text.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { LeagueTabProps } from '#/match_database/league/league_page_sport.ts'
import { SectionWidget } from '#/match_database/league/section_widget.tsx'
import { useOpenTeam } from '#/match_database/league/use_open_team.ts'
import { basketballDatabase } from '#/match_database_basketball/basketball_database.ts'
import { basketballLeagueTexts } from '#/match_database_basketball/intl/basketball_league_texts.ts'
import type {
  TeamPointsGroupModel,
  TeamPointsModel,
} from '#/match_database_basketball/league/league_points.ts'
import { LeaguePointsBloc } from '#/match_database_basketball/league/league_points_bloc.ts'
import { Streak } from '#/match_database_basketball/league/streak.tsx'
import { DataTable } from '#/ui/view_kit/list/data_table.tsx'
import { withTitles } from '#/ui/view_kit/list/with_titles.ts'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'
import { fitted } from '#/ui/view_kit/text/fitting_text.tsx'
import styles from './league_point_widget.module.css'

/** The names of the conferences by the servers' numbers. The tables of other leagues have no names. */
const conferenceNames: Partial<Record<number, keyof (typeof basketballLeagueTexts)['zh_CN']>> = {
  1: 'maDaBaEasternConference',
  2: 'maDaBaWesternConference',
  12: 'maDaBaEasternConference',
  13: 'maDaBaWesternConference',
  37: 'maDaBaSouthernConference',
  38: 'maDaBaNorthernConference',
}

/** The tab with the standings of a league, in one table or in one for each conference. */
export function LeaguePointWidget(props: LeagueTabProps) {
  // The bloc gets the league and the season from the props of the tab.
  const bloc = useBloc((it) => new LeaguePointsBloc(it, props))
  // Before the first reply the content is undefined, and its length isn't 0 then. So the tab
  // counts as empty only after a reply without groups, not while it is loading.
  return (
    <ContentView bloc={bloc} isFixed isRenewed isEmpty={useSubject(bloc.content)?.length === 0}>
      {(groups) => <Tables groups={groups} />}
    </ContentView>
  )
}

/**
 * Rounds to one decimal: 66.67 is shown as 66.7, while a plain 0 stays 0.
 */
const decimal = (value: number) => DoubleExt.formatFromFractionDigits(value, 1)

function Tables({ groups }: { groups: readonly TeamPointsGroupModel[] }) {
  const texts = useTexts(basketballLeagueTexts)
  const openTeam = useOpenTeam(basketballDatabase)
  // The titles come from one text with `$$` between them and are matched to the columns by place.
  // A column that is added, removed or moved here needs the same change in that text in every
  // language.
  const columns = useMemo(
    () =>
      withTitles<TeamPointsModel>(
        texts.maDaBaLeaguePointHeaderItemNames,
        [
          { width: 30, cell: ({ rank }) => rank },
          { cell: (team) => <TeamCell team={team} />, onTap: openTeam },
          { width: 24, cell: ({ win }) => win },
          { width: 24, cell: ({ loss }) => loss },
          { width: 32, cell: ({ winScale }) => decimal(winScale) },
          {
            width: 32,
            // The one column with a background of its own, which is the same for every team.
            cell: ({ winCha }) => decimal(winCha),
            backgroundOf: () => 'var(--match-database-item-background-color)',
          },
          { width: 40, cell: ({ conferenceWin, conferenceLoss }) => `${conferenceWin}-${conferenceLoss}` },
          { width: 40, cell: ({ last10Win, last10Loss }) => `${last10Win}-${last10Loss}` },
          { width: 38, cell: ({ streak }) => <Streak value={streak} /> },
        ],
        '$$',
      ),
    [texts, openTeam],
  )
  // The groups stay in the order of the reply. The columns are built outside this loop, so the
  // tables line up with each other.
  return (
    <div className={styles.tables}>
      {groups.map(({ teamLocationId, teamPointsList }, index) => {
        // Number 2 gives the western conference. A number that isn't in the map, such as 5, gives
        // undefined; the section then has no title and can't be folded.
        const name = conferenceNames[teamLocationId]
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: a table is identified by its place.
          <SectionWidget key={index} title={name && texts[name]}>
            <DataTable
              columns={columns}
              rows={teamPointsList}
              rowKey={({ teamId }) => teamId}
              isStriped
              className={styles.table}
            />
          </SectionWidget>
        )
      })}
    </div>
  )
}

/**
 * `styleKind` is only passed on as a data attribute, which leaves the look of a team to the
 * stylesheet.
 */
const TeamCell = ({ team: { teamName, styleKind } }: { team: TeamPointsModel }) => (
  <span className={styles.team} data-style={styleKind}>
    {fitted(teamName, true)}
  </span>
)
