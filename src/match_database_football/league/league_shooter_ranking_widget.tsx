import { useMemo } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { LeagueTabProps } from '#/match_database/league/league_page_sport.ts'
import { TablePage, TableRows } from '#/match_database/league/table_page.tsx'
import { useOpenTeam } from '#/match_database/league/use_open_team.ts'
import { footballDatabase } from '#/match_database_football/football_database.ts'
import { footballLeagueTexts } from '#/match_database_football/intl/football_league_texts.ts'
import { LeagueShooterRankingBloc } from '#/match_database_football/league/league_shooter_ranking_bloc.ts'
import type { ShooterModel } from '#/match_database_football/league/shooter_list.ts'
import { withTitles } from '#/ui/view_kit/list/with_titles.ts'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'

/** The tab with the top scorers of a league. */
export function LeagueShooterRankingWidget(props: LeagueTabProps) {
  const { maDaFoLeagueShooterRankingHeaderItemNames: titles } = useTexts(footballLeagueTexts)
  const bloc = useBloc((it) => new LeagueShooterRankingBloc(it, props))
  const openTeam = useOpenTeam(footballDatabase)
  const columns = useMemo(
    () =>
      withTitles<ShooterModel>(
        titles,
        [
          { width: 35, cell: ({ rank }) => rank },
          { cell: ({ playerName }) => playerName, hasTwoLines: true },
          { cell: ({ teamName }) => teamName, hasTwoLines: true, onTap: openTeam },
          { width: 36, cell: ({ total }) => total },
          { width: 36, cell: ({ home }) => home },
          { width: 36, cell: ({ away }) => away },
        ],
        '$$',
      ),
    [titles, openTeam],
  )
  return (
    <TablePage columns={columns}>
      <ContentView bloc={bloc} isFixed isRenewed isEmpty={useSubject(bloc.content)?.length === 0}>
        {(shooters) => (
          <TableRows
            columns={columns}
            rows={shooters}
            rowKey={(_, index) => index}
            rowHeight={34}
            isStriped
          />
        )}
      </ContentView>
    </TablePage>
  )
}
