import { useRef } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { UmengEventHelper } from '#/core/service/umeng_event_helper.ts'
import { UmengEventType } from '#/core/type/umeng_event_type.ts'
import { hubTexts } from '#/hub/intl/hub_texts.ts'
import { BallHubMainWidget } from '#/hub/main/ball_hub_main_widget.tsx'
import bars from '#/ui/theme/bar.module.css'
import { MessageWidget } from '#/ui/view/bar/message_widget.tsx'
import { useVisibility } from '#/ui/view_kit/visibility/use_visibility.ts'
import styles from './ball_hub_main_page.module.css'

/** The tab 球迷圈 of the home page. */
export function BallHubMainPage() {
  const page = useRef<HTMLDivElement>(null)
  useVisibility(page, {
    onFullyVisibleAfterDelay: () => UmengEventHelper.addEvent(UmengEventType.channelBallHub),
  })
  return (
    <div ref={page} className={styles.page}>
      <header className={bars.appBar}>
        <h1 className={`${bars.appBarTitle} ${styles.title}`}>{useTexts(hubTexts).hubTitle}</h1>
        <div className={bars.appBarActions}>
          <MessageWidget umengEventType={UmengEventType.hubMessage} />
        </div>
      </header>
      <div className={styles.body}>
        <BallHubMainWidget />
      </div>
    </div>
  )
}
