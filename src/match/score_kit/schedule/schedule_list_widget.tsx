/*
 * Shows one day's matches from a bloc, with a hint above the list while a list type other than the
 * full one is chosen. The loaded schedules pass through two steps, the user's filter and then the
 * setting that hides matches without odds. Both results are kept, because an empty screen has to
 * tell which step emptied it. `Matches` then draws what is left in a virtual list and connects the
 * rows to navigation and following.
 */
import { useEffect, useMemo } from 'react'
import type { AdvertModel } from '#/core/contract/advert_model.ts'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { Empty, HasContent } from '#/framework/vq/empty_state.ts'
import { Ioc } from '#/framework/vq/object_container.ts'
import { InProgress } from '#/framework/vq/progress.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { matchScoreTexts } from '#/match/score_kit/intl/match_score_texts.ts'
import { AllHidden, NoMatches } from '#/match/score_kit/list/empty_looks.tsx'
import { filterScheduleList } from '#/match/score_kit/live/schedule_filter.ts'
import type { OddsSource } from '#/match/score_kit/odds/odds_service.ts'
import type { MatchRowActions } from '#/match/score_kit/row/match_row.ts'
import { rowHeight } from '#/match/score_kit/row/row_height.ts'
import type { ScheduleListBloc } from '#/match/score_kit/schedule/schedule_list_bloc.ts'
import type { ScheduleWithOdds } from '#/match/score_kit/schedule/schedule_with_odds.ts'
import { MatchScoreSettingMain } from '#/match/score_kit/score_routes.ts'
import type { ScoreSchedule, SportList } from '#/match/score_kit/sport_list.ts'
import { ImageAd } from '#/ui/view/advert/image_ad.tsx'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import { EasyRefresh } from '#/ui/view_kit/refresh/easy_refresh.tsx'
import { VirtualList } from '#/ui/view_kit/refresh/virtual_list.tsx'
import styles from './schedule_list.module.css'

interface Props<S extends ScoreSchedule> {
  sport: SportList<S>
  bloc: ScheduleListBloc<S>
  oddsSource: OddsSource
  /** Says which list it is; what stands between two "#" is coloured. */
  topTips: (listTypeTitle: string) => string
  advert?: AdvertModel
}

/** The matches of one day. */
export function ScheduleListWidget<S extends ScoreSchedule>(props: Props<S>) {
  const { sport, bloc, oddsSource, topTips, advert } = props
  const texts = useTexts(matchScoreTexts)
  const { showMessage } = usePrompt()
  const { liveSetting } = sport.services()
  const { isProfessional, isOnlyShowHasOddsMatch } = useSubject(liveSetting.settingController)
  // The wish to hide matches without odds counts just in professional mode; outside it the stored
  // flag has no effect.
  const isOnlyWithOdds = isProfessional && isOnlyShowHasOddsMatch
  const listType = useSubject(bloc.scheduleListType)
  const filter = useSubject(bloc.filter)
  const state = useSubject(bloc.contentEmptyState)
  // Stays undefined until there is content. The steps below pass undefined on, which keeps
  // "nothing loaded" apart from "loaded, but everything is hidden".
  const all = state instanceof HasContent ? state.value : undefined
  const filtered = useMemo(() => all && filterScheduleList(all, filter), [all, filter])
  // Runs after the filter and not within it, so that `explainEmpty` can still see how many matches
  // the filter let through.
  const schedules = useMemo(
    () => (isOnlyWithOdds ? filtered?.filter(({ odds }) => odds) : filtered),
    [filtered, isOnlyWithOdds],
  )

  // What the day holds already stays on screen meanwhile.
  useEffect(() => {
    // Loads when the widget appears or gets another bloc, unless a load is already running. The
    // progress is read through `value` and not subscribed to, so the end of a load does not start
    // the next one.
    if (!(bloc.contentProgress.value instanceof InProgress)) void bloc.load(showMessage)
  }, [bloc, showMessage])

  // Works backwards through the steps. No filtered list means that there are no matches to speak
  // of. If the filter left some, say 4, and the screen is still empty, the odds setting hid them
  // and the way out is the settings. If the filter left none, the way out is to set the filter
  // anew with the current list type.
  function explainEmpty() {
    if (!filtered) return <NoMatches />
    return filtered.length > 0 ? (
      <AllHidden
        reason={texts.hiddenWithoutOdds}
        wayOut={texts.settings}
        onTap={() => void router.navigate(new MatchScoreSettingMain())}
      />
    ) : (
      <AllHidden
        reason={texts.hiddenByFilter}
        wayOut={texts.clearFilter}
        onTap={() => bloc.setFilter(listType)}
      />
    )
  }
  // The hint is split at "#", which puts the coloured parts at odd indexes: "Only #Top# shown"
  // gives "Only ", "Top" and " shown", and index 1 becomes bold. Below it, a list emptied by
  // filtering is passed to `EasyRefresh` as `Empty` although the bloc has content; otherwise the
  // state of the bloc is passed on unchanged.
  return (
    <div className={styles.day}>
      {listType !== sport.allListType && (
        <button type="button" className={styles.tips} onClick={() => bloc.setFilter(sport.allListType)}>
          {topTips(sport.listTypeTitle(listType))
            .split('#')
            .map((part, index) => (index % 2 === 0 ? part : <b key={part}>{part}</b>))}
        </button>
      )}
      <EasyRefresh
        state={schedules?.length === 0 ? new Empty() : state}
        empty={explainEmpty()}
        onRefresh={() => bloc.load(showMessage)}
      >
        {advert && <ImageAd advert={advert} />}
        {schedules && <Matches sport={sport} schedules={schedules} oddsSource={oddsSource} />}
      </EasyRefresh>
    </div>
  )
}

interface MatchesProps<S extends ScoreSchedule> extends Pick<Props<S>, 'sport' | 'oddsSource'> {
  schedules: readonly ScheduleWithOdds<S>[]
}

function Matches<S extends ScoreSchedule>({ sport, schedules, oddsSource }: MatchesProps<S>) {
  const { liveSetting, follow } = sport.services()
  const setting = useSubject(liveSetting.settingController)
  // A switch of the app's configuration, apart from the user's settings. It decides both whether
  // the rows show odds and whether the height estimate counts them, and the two must agree.
  const { isOpenScoreOdds } = useSubject(Ioc.getRequired(IAppConfigService).openControl)
  const followedIds = useSubject(follow.allFollowedScheduleIdsController)
  const { Row } = sport

  // There is no `onArticlesTap` here, so a row that draws its tag just for that handler shows none
  // in this list. While the followed ids are still undefined, a tap on the star follows the match.
  const actions: MatchRowActions<S> = {
    onItemTap: ({ match }) => void router.navigate(sport.routes.matchDetail(match.id)),
    onSelectTap: ({ match: { id } }) =>
      void (followedIds?.includes(id) ? follow.unfollowMatch(id) : follow.followMatch(id)),
  }
  // The key holds the layout mode, so a switch of mode mounts the list anew and nothing it kept
  // about rows of the other layout carries over. The estimate must be given the same facts as the
  // row below: `hasNote` is false because `isShowNote` is false.
  return (
    <VirtualList
      key={`${setting.isVerticalMode}`}
      items={schedules}
      itemKey={({ match }) => match.id}
      estimateHeight={(schedule) =>
        rowHeight({
          isVerticalMode: setting.isVerticalMode,
          hasOdds: isOpenScoreOdds && schedule.odds !== undefined,
          hasNote: false,
          below: sport.heightBelow(schedule, false),
        })
      }
      hasDividers
    >
      {(schedule) => {
        // The ids may not be there yet; until then each match counts as not followed.
        const { id, status } = schedule.match
        const isFollowed = followedIds?.includes(id) ?? false
        return (
          <Row
            schedule={schedule}
            row={{ setting, isShowOdds: isOpenScoreOdds, isFollowed, oddsSource, odds: schedule.odds }}
            actions={actions}
            isShowNote={false}
            isStill
            // A match that is over or was called off can only be let go.
            isHideSelect={!isFollowed && status < 0}
          />
        )
      }}
    </VirtualList>
  )
}
