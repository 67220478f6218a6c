import { memo, useState } from 'react'
import { useOpenControl } from '#/core/contract/use_open_control.ts'
import type { LeagueTab, LeagueTabProps } from '#/match_database/league/league_page_sport.ts'
import { KeepAliveWidget } from '#/ui/view_kit/list/keep_alive_widget.tsx'
import { TabBar } from '#/ui/view_kit/list/tab_bar.tsx'
import { TabPages } from '#/ui/view_kit/list/tab_pages.tsx'
import { useTabs } from '#/ui/view_kit/list/use_tabs.ts'
import styles from './league_main_widget.module.css'

interface Props extends LeagueTabProps {
  tabs: readonly LeagueTab[]
}

/** One tab. `memo` keeps it from being drawn again while the user swipes from one tab to the next. */
const TabView = memo(({ View, ...props }: LeagueTabProps & Pick<LeagueTab, 'View'>) => (
  <KeepAliveWidget>
    <View {...props} />
  </KeepAliveWidget>
))

/** The page of a league, with its tabs. */
export function LeagueMainWidget({ tabs: all, leagueId, season }: Props) {
  const control = useOpenControl()
  /** The tabs are fixed when the page opens. One that came later would move the others while the user taps. */
  const [offered] = useState(() => all.filter(({ isOffered }) => isOffered?.(control) ?? true))
  const [key, setKey] = useState(offered[0]!.key)
  const tabs = useTabs(
    offered.map((tab) => tab.key),
    key,
    setKey,
  )
  const tabOf = (key: string) => offered.find((tab) => tab.key === key)!
  return (
    <>
      <TabBar tabs={tabs} className={styles.bar} titleBuilder={(key) => tabOf(key).title()} />
      <TabPages tabs={tabs}>
        {(key) => <TabView View={tabOf(key).View} leagueId={leagueId} season={season} />}
      </TabPages>
    </>
  )
}
