/*
 * Fills tabs of a match page with pages that belong to other areas. The components take no props:
 * they read the match, and for the chat also the selected room, from `useMatchPage`, build the
 * page object from that and hand it to `EmbeddedPage`.
 */
import { useRef } from 'react'
import { UmengEventHelper } from '#/core/service/umeng_event_helper.ts'
import { UmengEventType } from '#/core/type/umeng_event_type.ts'
import { useSelected, useSubject } from '#/framework/vq/use_subject.ts'
import { EmbeddedPage } from '#/framework/vq_router2/embedded_page.tsx'
import { useMatchPage } from '#/match_detail/match_page.ts'
import { MatchChat } from '#/match_detail/routes.ts'
import { CatDetail } from '#/pages/cat.ts'
import { ProspectMatchInformation } from '#/pages/prospect.ts'
import { MatchDetailVip } from '#/pages/wallet.ts'
import { useVisibility } from '#/ui/view_kit/visibility/use_visibility.ts'
import styles from './shared_tabs.module.css'

/* The tabs that are the same in both sports. Most of them show a page of another area. */

export function InformationTab() {
  const { sportsType, matchId: scheduleId, summary, informationTab: defaultTab } = useMatchPage()
  // Both names are undefined as long as the summary has no value. The tab doesn't wait for them,
  // because the sport and the id are there without the summary.
  const homeName = useSelected(summary, (it) => it?.match.homeName)
  const awayName = useSelected(summary, (it) => it?.match.awayName)
  return (
    <EmbeddedPage
      page={new ProspectMatchInformation({ sportsType, scheduleId, homeName, awayName, defaultTab })}
    />
  )
}

export const CatTab = () => <EmbeddedPage page={new CatDetail({ scheduleId: useMatchPage().matchId })} />

export function VipTab() {
  const { sportsType, matchId: scheduleId } = useMatchPage()
  return <EmbeddedPage page={new MatchDetailVip({ sportsType, scheduleId })} />
}

/** The tab with the chosen chat room. The `key` gives each room a new view. */
export function ChatTab() {
  const roomId = useSubject(useMatchPage().bloc.selectedChatRoomId)
  // The ref belongs to the outer element, which is drawn even while no room is chosen, so the
  // visibility hook has something to watch from the first render on.
  const tab = useRef<HTMLDivElement>(null)
  useVisibility(tab, { onFullyVisibleAfterDelay: () => UmengEventHelper.addEvent(UmengEventType.chatRoom) })
  return (
    <div ref={tab} className={styles.chat}>
      {roomId && <EmbeddedPage key={roomId} page={new MatchChat({ roomId })} />}
    </div>
  )
}
