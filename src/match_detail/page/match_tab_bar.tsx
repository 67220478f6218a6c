/*
 * Draws the titles of a match page's tabs, with an arrow for the chat's room list and a small
 * drawing on the tab with the role `cat`. An empty bar in the same style holds the place
 * beforehand.
 */
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { MatchDetailHeaderBloc } from '#/match_detail/header/match_detail_header_bloc.ts'
import type { MatchTab } from '#/match_detail/match_sport.ts'
import { TabBar } from '#/ui/view_kit/list/tab_bar.tsx'
import type { Tabs } from '#/ui/view_kit/list/use_tabs.ts'
import styles from './match_tab_bar.module.css'

interface Props<Header> {
  tabs: Tabs<number>
  tabOf: (type: number) => MatchTab<Header> | undefined
  bloc: MatchDetailHeaderBloc<Header>
}

export function MatchTabBar<Header>({ tabs, tabOf, bloc }: Props<Header>) {
  // The value isn't used. Listening redraws the bar when the chat's configuration arrives, and
  // `hasSeveralRooms`, a plain property, is read again.
  useSubject(bloc.matchChatConfig)
  const isRoomListShown = useSubject(bloc.isChatRoomListShow)
  return (
    <TabBar
      tabs={tabs}
      align="start"
      className={styles.bar}
      titleBuilder={(type) => {
        // Each type in `tabs` must be known to `tabOf`, or this throws.
        const { role, title } = tabOf(type)!
        // The arrow shows only on the open chat tab, where another tap toggles the room list.
        const hasRoomList = role === 'chat' && type === tabs.value && bloc.hasSeveralRooms
        return (
          <>
            {title()}
            {hasRoomList && <i className={styles.arrow} data-open={isRoomListShown || undefined} />}
            {role === 'cat' && catMark}
          </>
        )
      }}
    />
  )
}

/** Stands in for the bar until the tabs are known. */
export const MatchTabBarRoom = () => <div className={`${styles.bar} ${styles.room}`} />

const catMark = (
  <svg className={styles.cat} viewBox="0 0 16 14" aria-hidden="true">
    <path d="M2 1l4 2.5h4L14 1v7c0 3-2.5 5-6 5s-6-2-6-5z" fill="var(--special1)" />
    <path d="M5.5 7v1.5M10.5 7v1.5" stroke="white" strokeWidth="1.4" strokeLinecap="round" />
  </svg>
)
