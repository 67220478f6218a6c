/*
 * Draws the head of the player page and three tabs below it: data, statistics and matches. The
 * chosen tab is held in `PlayerInfoWidget`, and `useTabs` links it to both the tab bar and the
 * pages. `views` decides which tabs there are, and each view gets the same two props.
 */
import { type ComponentType, memo, useState } from 'react'
import { OpenUrl } from '#/core/config/open_url.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { UrlExt, url } from '#/core/http/server_url.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { footballPlayerTexts } from '#/match_database_football/intl/football_player_texts.ts'
import { PlayStatsWidget } from '#/match_database_football/player/play_stats_widget.tsx'
import { PlayerDataWidget } from '#/match_database_football/player/player_data_widget.tsx'
import type { PlayerBaseInfoModel, PlayerInfoModel } from '#/match_database_football/player/player_info.ts'
import { PlayerMatchWidget } from '#/match_database_football/player/player_match_widget.tsx'
import { KeepAliveWidget } from '#/ui/view_kit/list/keep_alive_widget.tsx'
import { TabBar } from '#/ui/view_kit/list/tab_bar.tsx'
import { TabPages } from '#/ui/view_kit/list/tab_pages.tsx'
import { useTabs } from '#/ui/view_kit/list/use_tabs.ts'
import { UserPicture } from '#/ui/view_kit/picture/user_picture.tsx'
import styles from './player_info_widget.module.css'

interface Props {
  playerId: number
  player: PlayerInfoModel
}

/**
 * The order of the keys is the order of the tabs. A new tab needs an entry here and a title of the
 * same key in `PlayerInfoWidget`.
 */
const views = { data: PlayerDataWidget, stats: PlayStatsWidget, match: PlayerMatchWidget }
type TabType = keyof typeof views
/**
 * `Object.keys` is typed as plain strings, hence the cast. It stands outside the component so that
 * the list stays the same object from one drawing to the next.
 */
const types = Object.keys(views) as TabType[]

/** One tab. `memo` keeps it from being drawn again while the user swipes from one tab to the next. */
const TabView = memo(({ type, ...props }: Props & { type: TabType }) => {
  // The declared type gives the three views one common form, so that the same props fit them all;
  // a view that needs just the id can ignore the player.
  const View: ComponentType<Props> = views[type]
  return (
    <KeepAliveWidget>
      <View {...props} />
    </KeepAliveWidget>
  )
})

/** The player's name and picture, with the tabs below. */
export function PlayerInfoWidget({ playerId, player }: Props) {
  const texts = useTexts(footballPlayerTexts)
  // Built on each drawing from the current texts, so the titles change along with them.
  const titles = {
    data: texts.maDaFoPlayerInfoTabInfo,
    stats: texts.maDaFoPlayerInfoTabStats,
    match: texts.maDaFoPlayerInfoTabMatch,
  }
  const [type, setType] = useState<TabType>('data')
  const tabs = useTabs(types, type, setType)
  return (
    <>
      <Header {...player.baseInfo} />
      <TabBar tabs={tabs} className={styles.tabBar} titleBuilder={(type) => titles[type]} />
      <TabPages tabs={tabs}>{(type) => <TabView type={type} playerId={playerId} player={player} />}</TabPages>
    </>
  )
}

/**
 * An empty `playerPic` is passed on as it is. Without the `&&`, an address without a file name
 * would be built from it.
 */
const Header = ({ playerName, playerNameAlias, playerPic }: PlayerBaseInfoModel) => (
  <div className={styles.header}>
    <UserPicture
      path={playerPic && UrlExt.fillWith(OpenUrl.footballPlayerPath(playerPic), url(HttpRequestUrlType.zq))}
      size={56}
    />
    <div className={styles.names}>
      <h1 className={styles.name}>{playerName}</h1>
      <p className={styles.alias}>{playerNameAlias}</p>
    </div>
  </div>
)
