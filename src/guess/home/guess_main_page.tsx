/*
 * Shows the game's home page: a title bar, a tab bar and the page of the chosen tab. The tab on
 * screen isn't stored but worked out in each render from the wanted tab and the tabs that are
 * switched on. useTabs gives the tab bar and the pages the same list and choice, and hands a new
 * choice back to the state here. The sport is shared the same way: the toggle in the bar sets it
 * and the tab pages receive it. One RefreshEventBus reaches everything below through its context.
 */
import { Flame } from 'lucide-react'
import { useEffect, useState } from 'react'
import { IRedDotService } from '#/core/contract/red_dot_service.ts'
import { useOpenControl } from '#/core/contract/use_open_control.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { RefreshEventBus, RefreshEventBusContext } from '#/core/service/refresh_event_bus.ts'
import { UmengEventHelper } from '#/core/service/umeng_event_helper.ts'
import { RedDotType } from '#/core/type/red_dot_type.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { UmengEventType } from '#/core/type/umeng_event_type.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { ArgumentsOf } from '#/framework/vq_router2/page.ts'
import { GuessMenuButton } from '#/guess/home/guess_menu_button.tsx'
import { mainTabs, mainTabTypes } from '#/guess/home/main_tabs.tsx'
import { mainTexts } from '#/guess/intl/main_texts.ts'
import type { GuessMain } from '#/guess/routes.ts'
import { GuessMainPageType } from '#/guess/type/guess_main_page_type.ts'
import { SportToggle } from '#/guess/view/sport_toggle.tsx'
import { KeepAliveWidget } from '#/ui/view_kit/list/keep_alive_widget.tsx'
import { TabBar } from '#/ui/view_kit/list/tab_bar.tsx'
import { TabPages } from '#/ui/view_kit/list/tab_pages.tsx'
import { useTabs } from '#/ui/view_kit/list/use_tabs.ts'
import { AppBar } from '#/ui/view_kit/page/app_bar.tsx'
import styles from './guess_main_page.module.css'

const { hot, game, ranking, follow } = GuessMainPageType

/**
 * The usage events to report when a tab is shown. The Record type demands an entry for each page
 * type, so a new tab without events doesn't compile.
 */
const events: Readonly<Record<GuessMainPageType, readonly UmengEventType[]>> = {
  [hot]: [UmengEventType.guessTabHot, UmengEventType.GUESS_TAB_RECOMMEND],
  [game]: [UmengEventType.guessTabPrediction, UmengEventType.GUESS_TAB_GUESS],
  [ranking]: [UmengEventType.guessTabRanking, UmengEventType.GUESS_RANKING],
  [follow]: [UmengEventType.GUESS_TAB_FOLLOW, UmengEventType.GUESS_TAB_FOLLOW],
}

/** The home page of the prediction game. */
export function GuessMainPage({ defaultPageType }: ArgumentsOf<typeof GuessMain>) {
  const texts = useTexts(mainTexts)
  const { isOpenPersonalGuess } = useOpenControl()
  // It is kept here and not in the ranking page, because the toggle that changes it stands in the
  // bar, outside the tab pages.
  const [sportsType, setSportsType] = useState(SportsType.football)
  /**
   * The tab to show. If it is switched off, it appears as soon as the servers switch it on, unless the user has chosen
   * another one.
   */
  const [wanted, setWanted] = useState(defaultPageType)
  const types = mainTabTypes.filter((type) => type !== game || isOpenPersonalGuess)
  // A wanted tab that isn't in the list gives hot. With game wanted but switched off, the list is
  // hot, ranking and follow, so find returns undefined.
  const tab = types.find((type) => type === wanted) ?? hot
  const refreshEventBus = useBloc(() => new RefreshEventBus())
  // It gets the tab that is really shown, not the wanted one, so that the choice is one of the
  // given types.
  const tabs = useTabs(types, tab, setWanted)
  useEffect(() => UmengEventHelper.addEvent(UmengEventType.GUESS_MAIN_TAB), [])
  // It depends on the shown tab, not on the wanted one. So the fallback to hot is reported as hot,
  // and a game tab that appears later without a tap is reported then.
  useEffect(() => {
    for (const event of events[tab]) UmengEventHelper.addEvent(event)
  }, [tab])

  const titles: Readonly<Record<GuessMainPageType, string>> = {
    [hot]: texts.gusMainTitleTabHot,
    [game]: texts.gusMainTitleTabGuess,
    [ranking]: texts.gusMainTitleTabRanking,
    [follow]: texts.gusMainTitleTabFollowed,
  }
  return (
    <RefreshEventBusContext value={refreshEventBus}>
      <div className={styles.page}>
        <AppBar title={texts.gusMainTitle} actions={isOpenPersonalGuess && <GuessMenuButton />} />
        <div className={styles.bar}>
          <TabBar
            tabs={tabs}
            align="start"
            className={styles.tabs}
            titleBuilder={(type) => (
              <>
                {titles[type]}
                {type === ranking && <Flame size={12} className={styles.hot} />}
                {type === follow && <NewsDot />}
              </>
            )}
          />
          {tab === ranking && (
            <SportToggle value={sportsType} onChanged={setSportsType} className={styles.sports} />
          )}
        </div>
        <TabPages tabs={tabs}>
          {(type) => {
            // The capital letter matters: JSX takes a lower-case name for an HTML element.
            const Page = mainTabs[type]
            return (
              <KeepAliveWidget>
                <Page sportsType={sportsType} />
              </KeepAliveWidget>
            )
          }}
        </TabPages>
      </div>
    </RefreshEventBusContext>
  )
}

/** The red dot that announces new predictions by followed predictors. */
function NewsDot() {
  const redDots = useSubject(useService(IRedDotService).redDotListController)
  // One entry of the right type with a count above zero is enough. An entry with num 0 doesn't
  // light the dot.
  const isNew = redDots.some(({ type, num }) => type === RedDotType.guessFollow && num > 0)
  return isNew && <span className={styles.dot} />
}
