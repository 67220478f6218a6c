/*
 * Puts the sport's hot leagues page above the tree of its whole index. The hot leagues stand
 * outside the ContentView, so they aren't tied to the loading of the index.
 */
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { EmbeddedPage } from '#/framework/vq_router2/embedded_page.tsx'
import { DatabaseContentBloc } from '#/match_database/bloc/database_content_bloc.ts'
import { LeagueTree } from '#/match_database/league_select/league_tree.tsx'
import type { SportDatabase } from '#/match_database/sport_database.ts'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'
import styles from './league_rows.module.css'

/** All leagues of one sport, each with a button that adds it to the user's own leagues. */
export function MarkLeagueWidget({ sport }: { sport: SportDatabase }) {
  // The selector returns the index unchanged, because LeagueTree needs its continents, countries
  // and leagues together.
  const bloc = useBloc((it) => new DatabaseContentBloc(it.getRequired(sport.content), (index) => index))
  return (
    <div className={styles.list}>
      <EmbeddedPage page={sport.hotLeaguesRoute()} />
      <ContentView bloc={bloc} isFixed>
        {(index) => <LeagueTree sport={sport} index={index} />}
      </ContentView>
    </div>
  )
}
