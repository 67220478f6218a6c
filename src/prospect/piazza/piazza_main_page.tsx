import { UmengEventType } from '#/core/type/umeng_event_type.ts'
import type { ArgumentsOf } from '#/framework/vq_router2/page.ts'
import type { PiazzaMain } from '#/pages/prospect.ts'
import { PiazzaMainWidget } from '#/prospect/piazza/piazza_main_widget.tsx'
import { HomeTabPage } from '#/ui/view/bar/home_tab_page.tsx'

/** The tab 广场 of the home page. */
export const PiazzaMainPage = ({ title }: ArgumentsOf<typeof PiazzaMain>) => (
  <HomeTabPage title={title} seenEvent={UmengEventType.piazzaHome}>
    <PiazzaMainWidget />
  </HomeTabPage>
)
