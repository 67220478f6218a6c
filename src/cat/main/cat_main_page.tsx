/*
 * Shows the list of briefings inside the frame of a home tab. The inner widget owns the bloc,
 * loads it again at a fixed interval and draws its content as a virtual list of cards. A card
 * reports a tap on its share button, and the widget passes the match, title and content on to the
 * share helper.
 */
import { useRef } from 'react'
import { CatMainBloc } from '#/cat/main/cat_main_bloc.ts'
import { CatMatchCard } from '#/cat/main/cat_match_card.tsx'
import { ICatRemoteService } from '#/cat/service/cat_remote_service.ts'
import { useShareHelper } from '#/cat/share/use_share_helper.ts'
import { IAppService } from '#/core/contract/app_service.ts'
import { UmengEventType } from '#/core/type/umeng_event_type.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import type { ArgumentsOf } from '#/framework/vq_router2/page.ts'
import type { CatMain } from '#/pages/cat.ts'
import { HomeTabPage } from '#/ui/view/bar/home_tab_page.tsx'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'
import { usePeriodicRefresh } from '#/ui/view_kit/refresh/use_periodic_refresh.ts'
import { VirtualList } from '#/ui/view_kit/refresh/virtual_list.tsx'
import styles from './cat_main_page.module.css'

/**
 * Ten minutes.
 */
const refreshSeconds = 600

/** The tab 凯朗猫 of the home page. */
export const CatMainPage = ({ title }: ArgumentsOf<typeof CatMain>) => (
  <HomeTabPage title={title} seenEvent={UmengEventType.catMain}>
    <CatMainWidget />
  </HomeTabPage>
)

/**
 * A component of its own, so its hooks belong to the content inside the tab's frame and not to the
 * page.
 */
function CatMainWidget() {
  const bloc = useBloc(
    (it) => new CatMainBloc(it.getRequired(ICatRemoteService), it.getRequired(IAppService)),
  )
  const shareHelper = useShareHelper()
  const scroller = useRef<HTMLDivElement>(null)
  // The ref is null during the first render. ContentView gets the same ref, so the refresh and the
  // view work on one element.
  usePeriodicRefresh(scroller, refreshSeconds, bloc, () => bloc.load())
  // The items are keyed by sport and match id together, which keeps matches of two sports with the
  // same id apart. Match 7 of sport 1 has the key "1 7"; without a sport it is "undefined 7".
  return (
    <ContentView bloc={bloc} ref={scroller}>
      {(briefings) => (
        <div className={styles.list}>
          <VirtualList
            items={briefings}
            itemKey={({ match }) => `${match.sportType} ${match.scheduleId}`}
            estimateHeight={() => 236}
            gap={10}
          >
            {(briefing) => (
              <CatMatchCard
                briefing={briefing}
                onShare={({ match, title, content }) => void shareHelper.share(match, title, content)}
              />
            )}
          </VirtualList>
        </div>
      )}
    </ContentView>
  )
}
