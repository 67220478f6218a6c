/*
 * Draws the score page of one sport, which is described by the sport object passed in. Two blocs
 * hold the state: one serves the tabs of all and of running matches, the filter button and the
 * links, the other serves the followed matches. The selected tab is local state and decides which
 * button the header offers. Choosing a sport goes through the sports service, which the page sets
 * itself only when it stands alone. Analytics events are sent from effects and from taps, never
 * while rendering.
 */
import { Flame, Settings } from 'lucide-react'
import { type Ref, useEffect, useRef, useState } from 'react'
import { OpenUrl } from '#/core/config/open_url.ts'
import { IAppService } from '#/core/contract/app_service.ts'
import { ISportsService } from '#/core/contract/sports_service.ts'
import { useOpenControl } from '#/core/contract/use_open_control.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { getMarkUri } from '#/core/http/server_url.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { UmengEventHelper } from '#/core/service/umeng_event_helper.ts'
import { UmengEventType } from '#/core/type/umeng_event_type.ts'
import { IStorage } from '#/framework/vq/storage.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { useIsEmbedded } from '#/framework/vq_router2/embedded_page.tsx'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { IMatchRemoteService } from '#/match/service/match_remote_service.ts'
import type { SportSchedule } from '#/match/sport_matches.ts'
import { ActionButton, FilterButton } from '#/match_score/filter/app_bar_buttons.tsx'
import { FollowedMatchesBloc } from '#/match_score/follow/followed_matches_bloc.ts'
import { FollowedMatchesTab } from '#/match_score/follow/followed_matches_tab.tsx'
import { matchScoreTexts } from '#/match_score/intl/match_score_texts.ts'
import { LiveScoreBloc } from '#/match_score/live/live_score_bloc.ts'
import { LiveScoreTab } from '#/match_score/live/live_score_tab.tsx'
import { StandstillLine } from '#/match_score/live/standstill_line.tsx'
import { scoreServicesOf } from '#/match_score/score_services.ts'
import type { SportList } from '#/match_score/sport_list.ts'
import { MatchStatusSelectType } from '#/match_score/type/match_status_select_type.ts'
import { MatchScoreSettingMain } from '#/pages/match_score.ts'
import { Web } from '#/pages/web.ts'
import bars from '#/ui/theme/bar.module.css'
import { PageLink } from '#/ui/view_kit/button/page_link.tsx'
import { KeepAliveWidget } from '#/ui/view_kit/list/keep_alive_widget.tsx'
import { TabBar } from '#/ui/view_kit/list/tab_bar.tsx'
import { TabPages } from '#/ui/view_kit/list/tab_pages.tsx'
import { useTabs } from '#/ui/view_kit/list/use_tabs.ts'
import { BackButton } from '#/ui/view_kit/page/app_bar.tsx'
import { useWhenUnseen } from '#/ui/view_kit/visibility/use_when_unseen.ts'
import styles from './sport_main_page.module.css'

/**
 * The order of the keys is the order of the tabs, and the values are keys of the texts. A new key
 * also needs a case where the pages are built, because there a type that is neither favourites nor
 * ongoing shows all matches.
 */
const tabTitles = {
  liveScore: 'maScAllText',
  ongoing: 'maScOngoingText',
  favourites: 'maScScoreMainTabFavourites',
} as const
type TabType = keyof typeof tabTitles

/**
 * The type parameter ties the sport, its blocs and its tabs to the same kind of match.
 */
interface Props<S extends SportSchedule> {
  sport: SportList<S>
  /** Absent if the page around this one shows the title. */
  title?: string
  settingButton?: Ref<HTMLButtonElement>
}

/** The scores of one sport: all matches of the day, those that run, and those that the user follows. */
export function SportMainPage<S extends SportSchedule>({ sport, title, settingButton }: Props<S>) {
  const texts = useTexts(matchScoreTexts)
  // One bloc for two tabs: they differ only in the status that they pass to LiveScoreTab. The
  // filter and the standstill line use the same bloc, so what they show belongs to the same list.
  const bloc = useBloc(
    (it) =>
      new LiveScoreBloc(
        sport,
        scoreServicesOf(it, sport),
        it.getRequired(IStorage),
        it.getRequired(IMatchRemoteService),
      ),
  )
  const followedBloc = useBloc(
    (it) => new FollowedMatchesBloc(sport, scoreServicesOf(it, sport), it.getRequired(IAppService)),
  )
  // Undefined while the followed ids are unknown. The badge is left out then and also for 0, so it
  // never shows an empty count.
  const followedCount = useSubject(useService(sport.follow).followedScheduleIdsController)?.length
  const [tab, setTab] = useState<TabType>('liveScore')
  const tabs = useTabs(Object.keys(tabTitles) as TabType[], tab, setTab)

  // Sent after the page is first drawn, and again only if it is given another sport.
  useEffect(() => UmengEventHelper.addEvent(sport.openedEvent), [sport])
  const sportsService = useService(ISportsService)
  // False while another sport is the current one, even if this page is still mounted.
  const isShown = useSubject(sportsService.currentSportsType) === sport.sportsType
  // A page that stands alone also needs its own back button.
  const isAlone = !useIsEmbedded()
  useEffect(() => {
    // Usually the user chooses the sport on the page around this one. Without that page it must be set here, because
    // only the matches of the current sport are loaded.
    if (isAlone) sportsService.setCurrentSportsType(sport.sportsType)
  }, [isAlone, sport, sportsService])
  // Needs both conditions, so a followed tab that is open under another sport isn't counted. It is
  // counted when the user opens the tab, and once more when they come back to this sport with the
  // tab still open.
  useEffect(() => {
    if (isShown && tab === 'favourites') UmengEventHelper.addEvent(UmengEventType.scoreMatchFollow)
  }, [isShown, tab])

  // The tab of running matches has no action button in the header. The standstill line lies
  // outside the tab pages and therefore stays in place when the tab changes.
  return (
    <div className={styles.page}>
      <header className={bars.appBar}>
        <div>
          {isAlone && <BackButton />}
          <PageLink
            ref={settingButton}
            className={bars.iconButton}
            aria-label={texts.settings}
            page={new MatchScoreSettingMain()}
          >
            <Settings size={20} />
          </PageLink>
        </div>
        {title && <h1 className={bars.appBarTitle}>{title}</h1>}
        <div className={bars.appBarActions}>
          {tab === 'liveScore' && <LiveFilterButton sport={sport} bloc={bloc} />}
          {tab === 'favourites' && <FollowQueryButton sport={sport} />}
        </div>
      </header>
      <nav className={styles.header}>
        <TabBar
          tabs={tabs}
          className={styles.tabs}
          titleBuilder={(type) => (
            <>
              {texts[tabTitles[type]]}
              {type === 'favourites' && followedCount ? (
                <span className={styles.badge}>{followedCount}</span>
              ) : null}
            </>
          )}
        />
        <Links sport={sport} bloc={bloc} />
      </nav>
      <TabPages tabs={tabs}>
        {(type) => (
          <KeepAliveWidget>
            {type === 'favourites' ? (
              <FollowedMatchesTab sport={sport} bloc={followedBloc} />
            ) : (
              <LiveScoreTab
                sport={sport}
                bloc={bloc}
                status={type === 'ongoing' ? MatchStatusSelectType.playing : MatchStatusSelectType.all}
              />
            )}
          </KeepAliveWidget>
        )}
      </TabPages>
      <StandstillLine {...bloc.services} />
    </div>
  )
}

/**
 * The bloc has the same match type as the sport, so the two can't be mixed up between sports.
 */
interface PartProps<S extends SportSchedule> extends Pick<Props<S>, 'sport'> {
  bloc: LiveScoreBloc<S>
}

function LiveFilterButton<S extends SportSchedule>({ sport, bloc }: PartProps<S>) {
  // Subscribing here and not in the page redraws just this button when the filter changes.
  const isFiltered = useSubject(bloc.isScheduleListFiltered)
  // The filter gets the very bloc that feeds the tabs. Nothing waits for it to close.
  return <FilterButton isFiltered={isFiltered} onTap={() => void sport.openFilter(bloc)} />
}

/** Opens the followed matches that are over. A dot shows that some have just moved there. */
function FollowQueryButton<S extends SportSchedule>({ sport }: Pick<Props<S>, 'sport'>) {
  const texts = useTexts(matchScoreTexts)
  const follow = useService(sport.follow)
  // Undefined and an empty list both mean no dot; a single id is enough for one.
  const newIds = useSubject(follow.allNewPutScheduleIdsController)
  return (
    <ActionButton
      text={texts.maScScoreMainFollowQueryButton}
      hasDot={newIds !== undefined && newIds.length > 0}
      onTap={() => {
        // The ids were read when the button was drawn, so the route still gets them although the
        // service's list is set anew right after.
        void router.navigate(sport.routes.followQuery(newIds))
        follow.setAllNewPutScheduleIds()
      }}
    />
  )
}

/** These buttons look like tabs but open pages. */
function Links<S extends SportSchedule>({ sport, bloc }: PartProps<S>) {
  const texts = useTexts(matchScoreTexts)
  // Points to the schedule link because that one is always drawn. The AI link can't serve here: it
  // doesn't exist until the switch has been let through.
  const firstLink = useRef<HTMLButtonElement>(null)
  // A switch that changes while the links are in sight has no effect yet, so no link appears or
  // vanishes under the user's finger. The new value is taken over once the links are out of sight.
  const isOpenAiPredict = useWhenUnseen(firstLink, useOpenControl().isOpenAiPredict)

  // Opens the schedule with the list type and leagues of the live list. Both are read at the tap,
  // so this component needn't be redrawn when they change.
  function openSchedule() {
    const listType = bloc.services.live.scheduleListTypeController.value
    // Without a filter, or with one that doesn't choose leagues, this is undefined and not an
    // empty list.
    const leagueIds = bloc.filter.value?.leagueFilter?.ids
    void router.navigate(sport.routes.schedule(listType, leagueIds))
  }
  // The event doesn't wait for the navigation, so it is sent however long the page takes to open.
  function openDatabase() {
    void router.navigate(sport.routes.database())
    UmengEventHelper.addEvent(UmengEventType.scoreDatabase)
  }
  // The address is built at the tap and not when the link is drawn. The web page gets the link's
  // own text as its title.
  function openAi() {
    const url = getMarkUri(HttpRequestUrlType.api, OpenUrl.aiService())
    void router.navigate(new Web({ url, title: texts.maScScoreMainTabAI }))
    UmengEventHelper.addEvent(UmengEventType.scoreAiPredictionEntry)
  }
  // A fragment, so that the links become direct children of the nav, side by side with the tab
  // bar. They are plain buttons without the role of a tab, and the selected tab stays as it is
  // when one is tapped.
  return (
    <>
      <button ref={firstLink} type="button" className={styles.link} onClick={openSchedule}>
        {texts.maScScoreMainTabSchedule}
      </button>
      <button type="button" className={styles.link} onClick={openDatabase}>
        {texts.maScScoreMainTabDatabase}
      </button>
      {isOpenAiPredict && (
        <button type="button" className={styles.link} onClick={openAi}>
          {texts.maScScoreMainTabAI}
          <Flame className={styles.hot} size={12} />
        </button>
      )}
    </>
  )
}
