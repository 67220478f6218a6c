/*
 * Loads a player by id and shows the result below an app bar. The bloc gets `getPlayerInfo` as its
 * way to load, and `ContentView` draws the widget once it has a player to pass on.
 */
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useIsPageVisible } from '#/framework/vq_router2/use_router.ts'
import { PlayerBloc } from '#/match_database_football/player/player_bloc.ts'
import { getPlayerInfo } from '#/match_database_football/player/player_info.ts'
import { PlayerInfoWidget } from '#/match_database_football/player/player_info_widget.tsx'
import { useDarkStatusBar } from '#/ui/theme/theme_mode.ts'
import { AppBar } from '#/ui/view_kit/page/app_bar.tsx'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'
import styles from './player_info_page.module.css'

/** The page of a football player. */
export function PlayerInfoPage({ playerId }: { playerId: number }) {
  const bloc = useBloc((it) => new PlayerBloc(it, playerId, getPlayerInfo))
  // The flag follows the page's visibility, so a page that lies hidden doesn't ask for the dark
  // status bar.
  useDarkStatusBar(useIsPageVisible())
  return (
    <div className={styles.page}>
      <AppBar />
      <main className={styles.body}>
        <ContentView bloc={bloc} isFixed>
          {(player) => <PlayerInfoWidget playerId={playerId} player={player} />}
        </ContentView>
      </main>
    </div>
  )
}
