/*
 * Searches one sport for a keyword and shows what is found. The page creates a SearchResultBloc
 * for the search and leaves the display to SearchResultWidget, which reports taps on leagues and
 * teams by id.
 */
import { IAppService } from '#/core/contract/app_service.ts'
import { HttpService } from '#/core/http/http_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { SearchResultBloc } from '#/match_database/bloc/search_result_bloc.ts'
import { databaseTexts } from '#/match_database/intl/database_texts.ts'
import type { SportDatabase } from '#/match_database/sport_database.ts'
import { SearchResultWidget } from '#/match_database/view/search_result_widget.tsx'
import { AppBar } from '#/ui/view_kit/page/app_bar.tsx'
import styles from './search_result_page.module.css'

interface Props {
  sport: SportDatabase
  keyword: string
}

export function SearchResultPage({ sport, keyword }: Props) {
  const texts = useTexts(databaseTexts)
  // What differs between sports comes from the SportDatabase: the key of the index service and the
  // path of the search. The same page can therefore serve each sport.
  const bloc = useBloc(
    (it) =>
      new SearchResultBloc(
        HttpService.createHttpClient(it),
        it.getRequired(IAppService),
        it.getRequired(sport.content),
        sport.searchPath,
        keyword,
      ),
  )
  // Leagues and teams have separate callbacks, because an id alone doesn't tell which of the two
  // routes it belongs to.
  return (
    <div className={styles.page}>
      <AppBar title={texts.maDaSearchResultPageTitle} />
      <SearchResultWidget
        bloc={bloc}
        onLeagueTap={(id) => router.navigate(sport.leagueRoute(id))}
        onTeamTap={(id) => router.navigate(sport.teamRoute(id))}
      />
    </div>
  )
}
