import { useRef, useState } from 'react'
import { NoticeType } from '#/core/contract/notice_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { UmengEventHelper } from '#/core/service/umeng_event_helper.ts'
import { UmengEventType } from '#/core/type/umeng_event_type.ts'
import { useIsPageVisible } from '#/framework/vq_router2/use_router.ts'
import { type HomeTab, homeTabs } from '#/plan/home/home_tabs.ts'
import { PlanHeader } from '#/plan/home/plan_header.tsx'
import { usePlanConfig } from '#/plan/home/use_plan_config.ts'
import { mainTexts } from '#/plan/intl/main_texts.ts'
import { useDarkStatusBar } from '#/ui/theme/theme_mode.ts'
import { MessageWidget } from '#/ui/view/bar/message_widget.tsx'
import { NoticeBroadcastWidget } from '#/ui/view/notice/notice_broadcast_widget.tsx'
import { FoldingPage } from '#/ui/view_kit/folding_page/folding_page.tsx'
import { KeepAliveWidget } from '#/ui/view_kit/list/keep_alive_widget.tsx'
import { TabBar } from '#/ui/view_kit/list/tab_bar.tsx'
import { useTabs } from '#/ui/view_kit/list/use_tabs.ts'
import { AppBar } from '#/ui/view_kit/page/app_bar.tsx'
import { useVisibility } from '#/ui/view_kit/visibility/use_visibility.ts'
import styles from './plan_main_page.module.css'

const tabKeys = Object.keys(homeTabs) as HomeTab[]
const noticeSeconds = 5

/** The home page of the plans: an explanation on top, and tabs with several lists below. */
export function PlanMainPage() {
  const texts = useTexts(mainTexts)
  const page = useRef<HTMLDivElement>(null)
  const [tab, setTab] = useState<HomeTab>('recommend')
  const tabs = useTabs(tabKeys, tab, setTab)
  const titles: Readonly<Record<HomeTab, string>> = {
    recommend: texts.planHomeTabRecommend,
    follow: texts.planHomeTabFollow,
    bought: texts.planHomeTabBought,
    rank: texts.planHomeTabRank,
  }
  const { config, isLate } = usePlanConfig()
  useDarkStatusBar(useIsPageVisible())
  useVisibility(page, {
    onFullyVisibleAfterDelay: () => UmengEventHelper.addEvent(UmengEventType.planMain),
  })
  return (
    <div ref={page} className={styles.page}>
      <FoldingPage
        tabs={tabs}
        bar={
          <div className={styles.bar}>
            <AppBar title={texts.planMainTitle} actions={<MessageWidget />} />
          </div>
        }
        header={config ? <PlanHeader config={config} /> : !isLate && <div className={styles.room} />}
        isHeaderLate={isLate}
        headerClass={styles.header}
        tabBar={
          <>
            <TabBar
              tabs={tabs}
              align="start"
              className={styles.tabs}
              titleBuilder={(it) => (
                <>
                  {titles[it]}
                  {it === 'rank' && <span className={styles.badge}>{texts.planHomeRankBadge}</span>}
                </>
              )}
            />
            <NoticeBroadcastWidget
              interval={noticeSeconds}
              noticeType={NoticeType.planMain}
              className={styles.notices}
            />
          </>
        }
      >
        {(it) => {
          const View = homeTabs[it]
          // The ranking starts anew each time it is opened. The other tabs stay as the user left them.
          return <KeepAliveWidget>{(it !== 'rank' || it === tab) && <View />}</KeepAliveWidget>
        }}
      </FoldingPage>
    </div>
  )
}
