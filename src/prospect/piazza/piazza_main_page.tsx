import { useRef } from 'react'
import { UmengEventHelper } from '#/core/service/umeng_event_helper.ts'
import { UmengEventType } from '#/core/type/umeng_event_type.ts'
import { useIsEmbedded } from '#/framework/vq_router2/embedded_page.tsx'
import type { ArgumentsOf } from '#/framework/vq_router2/page.ts'
import type { PiazzaMain } from '#/pages/prospect.ts'
import { PiazzaMainWidget } from '#/prospect/piazza/piazza_main_widget.tsx'
import bars from '#/ui/theme/bar.module.css'
import { MessageWidget } from '#/ui/view/bar/message_widget.tsx'
import { useVisibility } from '#/ui/view/use_visibility.ts'
import { BackButton } from '#/ui/view_kit/page/app_bar.tsx'
import styles from './piazza_main_page.module.css'

/** The tab 广场 of the home page. */
export function PiazzaMainPage({ title }: ArgumentsOf<typeof PiazzaMain>) {
  const page = useRef<HTMLDivElement>(null)
  useVisibility(page, {
    onFullyVisibleAfterDelay: () => UmengEventHelper.addEvent(UmengEventType.piazzaHome),
  })
  return (
    <div ref={page} className={styles.page}>
      <header className={bars.appBar}>
        {!useIsEmbedded() && <BackButton />}
        <h1 className={bars.appBarTitle}>{title}</h1>
        <div className={bars.appBarActions}>
          <MessageWidget />
        </div>
      </header>
      <PiazzaMainWidget />
    </div>
  )
}
