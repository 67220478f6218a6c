import { useMemo, useRef } from 'react'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { UmengEventHelper } from '#/core/service/umeng_event_helper.ts'
import { Empty, HasContent } from '#/framework/vq/empty_state.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import type { SportSchedule } from '#/match/sport_matches.ts'
import { ArticlesBelow } from '#/match_score/list/articles_below.tsx'
import { CustomSettingButton, NoSelectedLeagues } from '#/match_score/list/empty_looks.tsx'
import { NoShownMatches } from '#/match_score/list/no_shown_matches.tsx'
import { ScoreList } from '#/match_score/list/score_list.tsx'
import { ListTypeBar } from '#/match_score/live/list_type_bar.tsx'
import type { LiveScoreBloc } from '#/match_score/live/live_score_bloc.ts'
import { ScrollButtons } from '#/match_score/live/scroll_buttons.tsx'
import { useSameList } from '#/match_score/live/use_same_list.ts'
import { withAdverts } from '#/match_score/live/with_adverts.ts'
import type { SportList } from '#/match_score/sport_list.ts'
import { MatchStatusSelectType } from '#/match_score/type/match_status_select_type.ts'
import { MatchDatabaseLeagueSelect } from '#/pages/match_database.ts'
import { LeagueSelectPageType } from '#/pages/type/league_select_page_type.ts'
import { EasyRefresh } from '#/ui/view_kit/refresh/easy_refresh.tsx'
import { useLoadPrompt } from '#/ui/view_kit/refresh/use_load_prompt.ts'
import { useVisibility } from '#/ui/view_kit/visibility/use_visibility.ts'
import { useWhenUnseen } from '#/ui/view_kit/visibility/use_when_unseen.ts'
import styles from './live_score_tab.module.css'

interface Props<S extends SportSchedule> {
  sport: SportList<S>
  bloc: LiveScoreBloc<S>
  status: MatchStatusSelectType
}

interface ListWithAdvertsProps<S extends SportSchedule> {
  sport: SportList<S>
  schedules: readonly S[]
}

/** The height of the bar with the list types and of the text in an empty custom list, in pixels. */
const wordsHeight = 272

/**
 * The list with its adverts. New adverts wait until the list is out of sight, so that they don't move what the user
 * reads.
 */
function ListWithAdverts<S extends SportSchedule>({ sport, schedules }: ListWithAdvertsProps<S>) {
  const list = useRef<HTMLDivElement>(null)
  const advertList = useWhenUnseen(list, useSubject(useService(IAppConfigService).advertList))
  const items = useMemo(
    () => withAdverts(schedules, advertList ? sport.adverts(advertList).live : [], sport.advertPlaces),
    [schedules, advertList, sport],
  )
  return (
    <div ref={list}>
      <ScoreList sport={sport} items={items} />
    </div>
  )
}

/** The live list with only the matches of one status. */
export function LiveScoreTab<S extends SportSchedule>({ sport, bloc, status }: Props<S>) {
  const showMessage = useLoadPrompt()
  const tab = useRef<HTMLDivElement>(null)
  const scroller = useRef<HTMLDivElement>(null)
  const live = useService(sport.live)
  const listType = useSubject(live.scheduleListTypeController)
  const state = useSubject(bloc.emptyState)
  const isCustom = listType === sport.customListType

  const all = state instanceof HasContent ? state.value : undefined
  const isOfStatus = ({ match }: S) => MatchStatusSelectType.isSelected(status, match.status)
  const schedules = useSameList(all?.filter(isOfStatus) ?? [])
  const isEmpty = state instanceof Empty || (all !== undefined && schedules.length === 0)

  useVisibility(tab, {
    onFullyVisibleAfterDelay: () => sport.seenEvent && UmengEventHelper.addEvent(sport.seenEvent),
  })
  const selectLeagues = () =>
    void router.navigate(
      new MatchDatabaseLeagueSelect({
        defaultSportsType: sport.sportsType,
        defaultLeagueSelectPageType: LeagueSelectPageType.mark,
      }),
    )
  return (
    <div ref={tab} className={styles.tab}>
      <EasyRefresh
        ref={scroller}
        top={<ListTypeBar sport={sport} bloc={bloc} onSelectLeagues={selectLeagues} />}
        state={isEmpty ? new Empty() : state}
        empty={
          <NoShownMatches
            sport={sport}
            schedules={bloc.schedules.filter(isOfStatus)}
            filter={bloc.filter.value}
            onClearFilter={() => bloc.setFilter(listType, { leagueFilter: {} })}
            none={isCustom ? <NoSelectedLeagues onSettingTap={selectLeagues} /> : undefined}
          />
        }
        source={live}
        onRefresh={() => (all ? bloc.refreshLoad(showMessage) : bloc.load(showMessage))}
      >
        <ListWithAdverts sport={sport} schedules={schedules} />
        {isCustom && (
          <div className={styles.setting}>
            <CustomSettingButton onTap={selectLeagues} />
          </div>
        )}
      </EasyRefresh>
      {isEmpty && isCustom ? (
        <ArticlesBelow sportsType={sport.sportsType} wordsHeight={wordsHeight} />
      ) : (
        <ScrollButtons scroller={scroller} />
      )}
    </div>
  )
}
