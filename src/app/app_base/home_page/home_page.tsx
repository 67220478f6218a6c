import { useEffect, useRef, useState } from 'react'
import { refreshUntilKnown } from '#/account/service/refresh_until_known.ts'
import { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import { ActivityAdvert } from '#/app/app_base/home_page/activity_advert.tsx'
import { HomePageBloc } from '#/app/app_base/home_page/home_page_bloc.ts'
import { ChannelPage } from '#/app/app_base/home_tabs/channel_page.tsx'
import { HomeTabBar } from '#/app/app_base/home_tabs/home_tab_bar.tsx'
import { IHomeBloc } from '#/app/app_services/welcome/home_bloc.ts'
import { WelcomePage } from '#/app/app_services/welcome/welcome_page.tsx'
import { IVisibleService } from '#/core/contract/visible_service.ts'
import { HomePageChannel } from '#/core/type/home_page_channel.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { BottomNoticeWidget } from '#/ui/view/notice/bottom_notice_widget.tsx'
import { LazyIndexedStack } from '#/ui/view_kit/list/lazy_indexed_stack.tsx'
import { useWhenUnseen } from '#/ui/view_kit/visibility/use_when_unseen.ts'
import styles from './home_page.module.css'

/**
 * The home page with its tabs. It is built while the welcome page still covers it, so that the first lists load
 * meanwhile.
 */
export function HomePage() {
  const bloc = useBloc((it) => new HomePageBloc(it))
  const isShowHome = useSubject(useService(IHomeBloc).isShowHome)
  const visibleService = useService(IVisibleService)
  const loginManager = useService(IUserLoginManager)
  const latestChannels = useSubject(visibleService.homePageChannels)
  const current = useSubject(visibleService.currentHomePageChannel)
  const home = useRef<HTMLDivElement>(null)
  // The latest tabs, if the bar has to show them although the user sees it change.
  const [neededNow, setNeededNow] = useState<readonly HomePageChannel[]>()
  const channels = useWhenUnseen(home, latestChannels, neededNow)
  // A link may choose a tab that the bar doesn't have yet.
  if (!channels.includes(current) && neededNow !== latestChannels) setNeededNow(latestChannels)
  const notice = useSubject(bloc.notices.shown)

  function choose(channel: HomePageChannel) {
    if (channel === current) return
    const isOpen = visibleService.setCurrentHomePageChannel(channel)
    // The servers have closed the tab since the bar was drawn.
    if (!isOpen) setNeededNow(latestChannels)
  }
  // Runs at the start too: the last run may have ended during a payment, whose result isn't known yet.
  useEffect(() => {
    if (current !== HomePageChannel.mine) return
    const visit = new AbortController()
    void refreshUntilKnown(loginManager, visit.signal)
    return () => visit.abort()
  }, [current, loginManager])
  return (
    <>
      <div ref={home} className={styles.home} data-hidden={!isShowHome || undefined}>
        <div className={styles.body}>
          <LazyIndexedStack pages={channels} value={current}>
            {(channel) => <ChannelPage channel={channel} />}
          </LazyIndexedStack>
          <ActivityAdvert />
        </div>
        {notice && <BottomNoticeWidget model={notice} />}
        <HomeTabBar channels={channels} current={current} onChoose={choose} />
      </div>
      <div className={styles.welcome} data-hidden={isShowHome || undefined}>
        <WelcomePage />
      </div>
    </>
  )
}
