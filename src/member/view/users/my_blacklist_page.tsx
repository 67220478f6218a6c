/*
 * Shows the blocked users in two tabs, one for `ballPubUser` and one for `prospectUser`. `type`
 * holds the chosen kind, and `useTabs` connects it with the bar and the pages, so that both follow
 * the same choice.
 */
import { useState } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { BlacklistTargetType } from '#/core/type/blacklist_target_type.ts'
import { followTexts } from '#/member/intl/follow_texts.ts'
import { BlockedUsers } from '#/member/view/users/blocked_users.tsx'
import { TabBar } from '#/ui/view_kit/list/tab_bar.tsx'
import { TabPages } from '#/ui/view_kit/list/tab_pages.tsx'
import { useTabs } from '#/ui/view_kit/list/use_tabs.ts'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'
import styles from './my_blacklist_page.module.css'

const { ballPubUser, prospectUser, ballPub } = BlacklistTargetType

/** The users who are blocked on this phone. */
export function MyBlacklistPage() {
  const texts = useTexts(followTexts)
  const [type, setType] = useState(ballPubUser)
  const tabs = useTabs([ballPubUser, prospectUser], type, setType)
  // `type` can be any member of the enum as far as the compiler knows, so the lookup needs a title
  // for `ballPub` too, although it has no tab.
  const titles = {
    [ballPubUser]: texts.meMyBlacklistTabBallPubUser,
    [prospectUser]: texts.meMyBlacklistTabProspectUser,
    [ballPub]: texts.meMyBlacklistTabBallPub,
  }
  return (
    <PageFrame title={texts.meMyBlacklistPageTitle}>
      <TabBar tabs={tabs} titleBuilder={(type) => titles[type]} className={styles.tabs} />
      <TabPages tabs={tabs}>{(type) => <BlockedUsers type={type} />}</TabPages>
    </PageFrame>
  )
}
