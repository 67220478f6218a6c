/*
 * Shows the leagues and teams of a search in one sectioned list. The bloc's content is mapped to
 * rows of one common shape, grouped under a title for each kind, and sections without rows are
 * dropped. ContentView gets the bloc for the state of the load, and the number of remaining
 * sections decides whether the result counts as empty.
 */
import { useTexts } from '#/core/intl/texts.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { SearchResultBloc } from '#/match_database/bloc/search_result_bloc.ts'
import { databaseTexts } from '#/match_database/intl/database_texts.ts'
import { SimpleListItem } from '#/match_database/view/simple_list_item.tsx'
import { SectionList } from '#/ui/view_kit/list/section_list.tsx'
import { NoDataPicture } from '#/ui/view_kit/load_state/no_data_picture.tsx'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'
import styles from './search_result_widget.module.css'

interface Props {
  bloc: Pick<SearchResultBloc, 'content' | 'contentEmptyState' | 'contentProgress' | 'lastAnswer' | 'load'>
  onLeagueTap: (leagueId: number) => void
  onTeamTap: (teamId: number) => void
}

/**
 * The common shape of a row. Each row carries its own callback, so the list needn't know whether
 * it shows a league or a team.
 */
interface Hit {
  readonly id: number
  readonly title: string
  readonly open: (id: number) => void
}

/** The leagues and teams that a search has found. */
export function SearchResultWidget({ bloc, onLeagueTap, onTeamTap }: Props) {
  const texts = useTexts(databaseTexts)
  // Before the first content arrives there is no value, and two empty lists stand in for it.
  const { leagueList, teamList } = useSubject(bloc.content) ?? { leagueList: [], teamList: [] }
  // The short name replaces a full name only when that is undefined. An empty string would be
  // shown as it is.
  const leagues = leagueList.map(({ id, name, fullName = name }) => ({
    id,
    title: fullName,
    open: onLeagueTap,
  }))
  const teams = teamList.map(({ id, name }) => ({ id, title: name, open: onTeamTap }))
  // Leagues come before teams. With two leagues and no team, only the section of leagues is left;
  // with neither, the list is empty and the empty view applies.
  const found = [
    { title: texts.maDaSearchPageSubTitleMatch, rows: leagues },
    { title: texts.maDaSearchPageSubTitleTeam, rows: teams },
  ].filter(({ rows }) => rows.length > 0)
  return (
    <ContentView
      bloc={bloc}
      isEmpty={found.length === 0}
      empty={
        <>
          <NoDataPicture />
          {texts.maDaSearchResultEmptyTips}
        </>
      }
    >
      {() => (
        <SectionList<Hit>
          sections={found.map(({ title, rows }) => ({
            key: title,
            header: <h2 className={styles.title}>{title}</h2>,
            rows,
          }))}
          rowKey={({ id }) => id}
          rowHeight={40}
          rowBuilder={({ id, title, open }) => <SimpleListItem isCard title={title} onTap={() => open(id)} />}
        />
      )}
    </ContentView>
  )
}
