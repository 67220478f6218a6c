/*
 * Puts the forum's four sections behind one tab bar. The `pages` table defines which tabs exist
 * and in which order; `useTabs` joins that list with the selected tab, and its result drives both
 * `TabBar` and `TabPages`, which keeps them in step.
 */
import { type ReactNode, useEffect, useState } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { UmengEventHelper } from '#/core/service/umeng_event_helper.ts'
import { UmengEventType } from '#/core/type/umeng_event_type.ts'
import { ForumCommunityPage } from '#/forum/community/forum_community_page.tsx'
import { ForumFocusPage } from '#/forum/focus/forum_focus_page.tsx'
import { forumMainTexts } from '#/forum/intl/forum_main_texts.ts'
import { ForumPlatePage } from '#/forum/plate/forum_plate_page.tsx'
import { ForumRankPage } from '#/forum/rank/forum_rank_page.tsx'
import { MessageWidget } from '#/ui/view/bar/message_widget.tsx'
import { KeepAliveWidget } from '#/ui/view_kit/list/keep_alive_widget.tsx'
import { TabBar } from '#/ui/view_kit/list/tab_bar.tsx'
import { TabPages } from '#/ui/view_kit/list/tab_pages.tsx'
import { useTabs } from '#/ui/view_kit/list/use_tabs.ts'
import { AppBar } from '#/ui/view_kit/page/app_bar.tsx'
import styles from './forum_main_page.module.css'

/**
 * A new tab needs an entry in both `pages` and `titles`; the `Record` types make a forgotten one a
 * compile error.
 */
type ForumMainTabType = 'community' | 'rank' | 'plate' | 'focus'

/**
 * The elements are created once, when the module loads, so each render reuses the same ones.
 */
const pages: Readonly<Record<ForumMainTabType, ReactNode>> = {
  community: <ForumCommunityPage />,
  rank: <ForumRankPage />,
  plate: <ForumPlatePage />,
  focus: <ForumFocusPage />,
}
/**
 * String keys keep their insertion order, so the tabs run community, rank, plate, focus. The cast
 * is needed because `Object.keys` returns `string[]`.
 */
const tabTypes = Object.keys(pages) as ForumMainTabType[]

/**
 * The main page of the forum. Its tabs have the popular topics, the best authors, the boards and the followed authors.
 */
export function ForumMainPage() {
  const texts = useTexts(forumMainTexts)
  const [tab, setTab] = useState<ForumMainTabType>('community')
  const tabs = useTabs(tabTypes, tab, setTab)
  // The first tab is titled "热门", as "社区" is already the title of the app bar.
  const titles: Readonly<Record<ForumMainTabType, string>> = {
    community: texts.forumMainTabOfHot,
    rank: texts.forumMainTabOfRank,
    plate: texts.forumMainTabOfPlate,
    focus: texts.forumMainTabOfFocus,
  }
  // The empty dependency list ties the event to mounting the page, so switching tabs doesn't send
  // it again.
  useEffect(() => UmengEventHelper.addEvent(UmengEventType.FORUM_MAIN_TAB), [])
  return (
    <div className={styles.page}>
      <AppBar title={texts.forumMainTabOfCommunity} actions={<MessageWidget />} />
      <TabBar tabs={tabs} className={styles.tabs} titleBuilder={(type) => titles[type]} />
      <TabPages tabs={tabs}>{(type) => <KeepAliveWidget>{pages[type]}</KeepAliveWidget>}</TabPages>
    </div>
  )
}
