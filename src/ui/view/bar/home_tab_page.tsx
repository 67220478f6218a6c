import { type ReactNode, useRef } from 'react'
import { UmengEventHelper } from '#/core/service/umeng_event_helper.ts'
import type { UmengEventType } from '#/core/type/umeng_event_type.ts'
import { useIsEmbedded } from '#/framework/vq_router2/embedded_page.tsx'
import bars from '#/ui/theme/bar.module.css'
import { MessageWidget } from '#/ui/view/bar/message_widget.tsx'
import { BackButton } from '#/ui/view_kit/page/app_bar.tsx'
import { useVisibility } from '#/ui/view_kit/visibility/use_visibility.ts'
import styles from './home_tab_page.module.css'

interface HomeTabPageProps {
  title?: string
  /** Reported to the analytics when the user has looked at the tab for a while. */
  seenEvent: UmengEventType
  children: ReactNode
}

/**
 * A tab of the home page, with a title and the button for messages above it. If the page was opened by its address, it
 * also has a back button.
 */
export function HomeTabPage({ title, seenEvent, children }: HomeTabPageProps) {
  const page = useRef<HTMLDivElement>(null)
  useVisibility(page, { onFullyVisibleAfterDelay: () => UmengEventHelper.addEvent(seenEvent) })
  return (
    <div ref={page} className={styles.page}>
      <header className={bars.appBar}>
        {!useIsEmbedded() && <BackButton />}
        <h1 className={bars.appBarTitle}>{title}</h1>
        <div className={bars.appBarActions}>
          <MessageWidget />
        </div>
      </header>
      {children}
    </div>
  )
}
