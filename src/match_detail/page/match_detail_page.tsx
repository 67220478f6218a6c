import {
  type ComponentType,
  type FocusEvent,
  memo,
  useDeferredValue,
  useEffect,
  useMemo,
  useState,
} from 'react'
import { UmengEventHelper } from '#/core/service/umeng_event_helper.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { preloadScreen } from '#/framework/vq_router2/lazy_screen.tsx'
import { useBackHandler } from '#/framework/vq_router2/use_router.ts'
import {
  type MatchDetailArguments,
  MatchDetailHeaderBloc,
} from '#/match_detail/header/match_detail_header_bloc.ts'
import { useMatchHeader } from '#/match_detail/header/use_match_header.ts'
import { type MatchPage, MatchPageContext } from '#/match_detail/match_page.ts'
import type { MatchSport, MatchTab } from '#/match_detail/match_sport.ts'
import { useMatchMedia } from '#/match_detail/media/use_match_media.tsx'
import { MatchNote } from '#/match_detail/note/match_note.tsx'
import { MatchBar } from '#/match_detail/page/match_bar.tsx'
import { MatchHeader } from '#/match_detail/page/match_header.tsx'
import { MatchTabBar, MatchTabBarRoom } from '#/match_detail/page/match_tab_bar.tsx'
import { MatchWaiting } from '#/match_detail/page/match_waiting.tsx'
import { SectionSettingButton } from '#/match_detail/page/section_setting_button.tsx'
import { MatchInformationTabType } from '#/pages/type/match_information_tab_type.ts'
import type { OddsType } from '#/pages/type/odds_type.ts'
import { FloatingAside } from '#/ui/view_kit/floating_aside/floating_aside.tsx'
import { FoldingPage } from '#/ui/view_kit/folding_page/folding_page.tsx'
import { KeepAliveWidget } from '#/ui/view_kit/list/keep_alive_widget.tsx'
import { useTabs } from '#/ui/view_kit/list/use_tabs.ts'
import styles from './match_detail_page.module.css'

interface Props<Header> extends MatchDetailArguments {
  sport: MatchSport<Header>
  defaultOddsType?: OddsType
  informationTab?: MatchInformationTabType
}

/** Stands in for the tab until it is known which one opens. */
const waiting = -1

/**
 * The content of a tab. `memo` keeps it from being drawn again with the page: that would delay the swipe from one tab
 * to the next.
 */
const TabView = memo(({ View }: { View: ComponentType }) => {
  /** The tab is built a moment after its title was tapped, so that the title reacts at once. */
  const isBuilt = useDeferredValue(true, false)
  return <KeepAliveWidget>{isBuilt && <View />}</KeepAliveWidget>
})

const isTextField = ({ target }: FocusEvent) => target.matches('input, textarea')

/** The other tabs are loaded after this time, when the first tab has been drawn. */
const preloadAfterMs = 1000

/** Loads the tabs' code one after the other. All at once they would block the user's taps. */
async function preloadTabs(tabs: readonly MatchTab<never>[]): Promise<void> {
  for (const { View } of tabs) await preloadScreen(View)
}

/** The page with everything about one match, in either sport. */
export function MatchDetailPage<Header>({
  sport,
  defaultOddsType,
  informationTab,
  ...request
}: Props<Header>) {
  const { matchId, defaultTab } = request
  const feed = useMatchHeader(sport, matchId)
  const bloc = useBloc((it) => new MatchDetailHeaderBloc(sport, request, it))
  const isGuessWanted = sport.tabs.some(
    ({ guessType }) => guessType !== undefined && guessType === defaultTab,
  )
  const page = useMemo<MatchPage<Header>>(
    () => ({
      sportsType: sport.matches.sportsType,
      matchId,
      header: feed.header,
      feed,
      summary: bloc.summary,
      informationTab: isGuessWanted ? MatchInformationTabType.guess : informationTab,
      defaultOddsType,
      bloc,
    }),
    [sport, matchId, isGuessWanted, informationTab, feed, defaultOddsType, bloc],
  )

  const offered = useSubject(bloc.tabs.tabTypes)
  const type = useSubject(bloc.tabs.currentTabType) ?? waiting
  const types = offered ?? [type]
  const tabs = useTabs(types, type, (next) => {
    if (next !== type) {
      bloc.tabs.setCurrentTabType(next)
      // The tab loads anew. After a correction, an old header would contradict it.
      void feed.load()
    } else if (isChat && bloc.hasSeveralRooms) bloc.setIsChatRoomListShow(!bloc.isChatRoomListShow.value)
  })
  const tabOf = (type: number) => sport.tabs.find((tab) => tab.type === type)
  const tab = tabOf(type)
  const isChat = tab?.role === 'chat'
  useEffect(() => {
    if (tab?.openedEvent) UmengEventHelper.addEvent(tab.openedEvent)
  }, [tab])

  useEffect(() => {
    const timer = setTimeout(() => void preloadTabs(sport.tabs), preloadAfterMs)
    return () => clearTimeout(timer)
  }, [sport])

  const { media, mediaPlace } = useMatchMedia(bloc, matchId)
  /** Subjects that only the bar listens to. If the whole page were drawn again, folding the header would stutter. */
  const [isScrolledAway] = useState(() => new ValueSubject(false))
  const [isHeaderGone] = useState(() => new ValueSubject(false))
  const [isTyping, setIsTyping] = useState(false)
  /** While the user types in the chat, everything else makes room for the keyboard. */
  const isChatAlone = isChat && isTyping
  useBackHandler(isChatAlone, () => (document.activeElement as HTMLElement | null)?.blur())

  return (
    <MatchPageContext value={page}>
      <div
        className={styles.page}
        onFocus={(event) => setIsTyping(isTextField(event))}
        onBlur={() => setIsTyping(false)}
      >
        <FoldingPage
          tabs={tabs}
          bar={
            <MatchBar
              sport={sport}
              page={page}
              bloc={bloc}
              isScrolledAway={isScrolledAway}
              isHeaderGone={isHeaderGone}
              hasMedia={media !== undefined}
              isHidden={isChatAlone}
            />
          }
          header={
            !media && (
              <MatchHeader
                sport={sport}
                matchId={matchId}
                header={feed.header}
                bloc={bloc}
                onGone={(isGone) => isHeaderGone.next(isGone)}
              />
            )
          }
          headerClass={sport.headerClass}
          media={media}
          mediaPlace={mediaPlace}
          tabBar={offered ? <MatchTabBar tabs={tabs} tabOf={tabOf} bloc={bloc} /> : <MatchTabBarRoom />}
          isFilling={(type) => tabOf(type)?.isFilling ?? false}
          isTabAlone={isChatAlone}
          onFolded={(isFolded) => isScrolledAway.next(isFolded)}
        >
          {(type) => {
            const View = tabOf(type)?.View
            return View ? <TabView View={View} /> : <MatchWaiting feed={feed} />
          }}
        </FoldingPage>
        {tab && (
          // It is hidden but stays mounted, because it keeps a note that the user has typed but not saved.
          <FloatingAside
            tab={type}
            className={styles.edge!}
            isHidden={isChatAlone || mediaPlace === 'fullScreen'}
          >
            <div className={styles.note}>
              <MatchNote matchId={matchId} notes={sport.matches.notes} />
            </div>
            {tab.personalization && <SectionSettingButton name={tab.personalization} />}
          </FloatingAside>
        )}
      </div>
    </MatchPageContext>
  )
}
