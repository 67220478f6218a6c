/*
 * Draws one day from its bloc: a tip if it isn't the full list, then the advert and the rows, or a
 * hint if no match is left. What has to outlast the widget, such as matches, filter and scroll
 * position, is kept in the bloc, because the widget is removed when another day is shown. Matches
 * pass from the bloc through its filter and the odds setting into a virtual list. Taps go back to
 * the bloc, the follow service or the router.
 */
import { useEffect, useLayoutEffect, useMemo, useRef } from 'react'
import type { AdvertModel } from '#/core/contract/advert_model.ts'
import { useOpenControl } from '#/core/contract/use_open_control.ts'
import { InProgress } from '#/framework/vq/progress.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import type { SportSchedule } from '#/match/sport_matches.ts'
import { NoCustomLeagues } from '#/match_score/filter/no_custom_leagues.tsx'
import { NoShownMatches } from '#/match_score/list/no_shown_matches.tsx'
import { filterScheduleList } from '#/match_score/live/schedule_filter.ts'
import type { OddsSource } from '#/match_score/odds/odds_service.ts'
import type { MatchRowActions } from '#/match_score/row/match_row.ts'
import { rowHeight } from '#/match_score/row/row_height.ts'
import type { ScheduleListBloc } from '#/match_score/schedule/schedule_list_bloc.ts'
import type { ScheduleWithOdds } from '#/match_score/schedule/schedule_with_odds.ts'
import type { SportList } from '#/match_score/sport_list.ts'
import { ImageAd } from '#/ui/view/advert/image_ad.tsx'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'
import { useLoadPrompt } from '#/ui/view_kit/refresh/use_load_prompt.ts'
import { VirtualList } from '#/ui/view_kit/refresh/virtual_list.tsx'
import { useWhenUnseen } from '#/ui/view_kit/visibility/use_when_unseen.ts'
import styles from './schedule_list.module.css'

interface Props<S extends SportSchedule> {
  sport: SportList<S>
  bloc: ScheduleListBloc<S>
  oddsSource: OddsSource
  /** The text that tells which list is shown. The part between two "#" is coloured. */
  topTips: (listTypeTitle: string) => string
  advert?: AdvertModel
}

/** The matches of one day. */
export function ScheduleListWidget<S extends SportSchedule>(props: Props<S>) {
  const { sport, bloc, oddsSource, topTips } = props
  const showMessage = useLoadPrompt()
  const { isProfessional, isOnlyShowHasOddsMatch } = useSubject(
    useService(sport.liveSetting).settingController,
  )
  // The wish to see only matches with odds counts in the professional mode alone. In the simple
  // mode, matches without odds stay in the list.
  const isOnlyWithOdds = isProfessional && isOnlyShowHasOddsMatch
  const listType = useSubject(bloc.scheduleListType)
  const filter = useSubject(bloc.filter)
  const all = useSubject(bloc.content)
  // `undefined` means that nothing is loaded yet, an empty array that nothing is left to show. The
  // two must stay apart, or the hint for an empty list would appear during the first load. Of
  // three matches, one hidden by the filter and one without odds, a single row remains if odds are
  // required.
  const schedules = useMemo(
    () =>
      all && filterScheduleList(all, filter, sport.filterKinds).filter(({ odds }) => odds || !isOnlyWithOdds),
    [sport, all, filter, isOnlyWithOdds],
  )

  const scroller = useRef<HTMLDivElement>(null)
  const advert = useWhenUnseen(scroller, props.advert)
  // A layout effect runs before the browser paints, so the list doesn't visibly jump from the top.
  // Its cleanup runs while the element is still in the document; in a plain effect the element
  // could already be removed, and its `scrollTop` would read 0. Restoring works because the rows
  // come from the bloc in the first render.
  useLayoutEffect(() => {
    const list = scroller.current!
    list.scrollTop = bloc.scrollTop
    return () => {
      bloc.scrollTop = list.scrollTop
    }
  }, [bloc])

  // If there are matches already, a failure is not reported: they stay, and the user has not asked for newer ones.
  useEffect(() => {
    // Somebody who leaves a day and returns while its request is still running waits for that
    // request, and no second one is sent.
    if (bloc.contentProgress.value instanceof InProgress) return
    void bloc.load(bloc.content.value ? undefined : showMessage)
  }, [bloc, showMessage])

  // The tip is split at "#", so the parts with an odd index are coloured: `仅显示#精简#，#[显示全部]#` gives
  // five parts, with 1 and 3 in bold. The coloured parts are also keys and must differ from each
  // other. Tapping the tip changes the list type, so `setFilter` loads. Clearing the filter keeps
  // the list type and loads nothing. Newly chosen leagues don't change the list type either, which
  // is why `load` is called directly there.
  return (
    <div className={styles.day}>
      {listType !== sport.allListType && (
        <button type="button" className={styles.tips} onClick={() => bloc.setFilter(sport.allListType)}>
          {topTips(sport.listTypeTitle(listType))
            .split('#')
            .map((part, index) => (index % 2 === 0 ? part : <b key={part}>{part}</b>))}
        </button>
      )}
      <ContentView
        bloc={bloc}
        ref={scroller}
        isEmpty={schedules?.length === 0}
        isRenewed
        empty={
          <NoShownMatches
            sport={sport}
            schedules={all ?? []}
            filter={filter}
            onClearFilter={() => bloc.setFilter(listType)}
            none={
              listType === sport.customListType ? (
                <NoCustomLeagues sport={sport} onChosen={() => void bloc.load(showMessage)} />
              ) : undefined
            }
          />
        }
      >
        {() => (
          <>
            {advert && <ImageAd advert={advert} />}
            {schedules && <Matches sport={sport} schedules={schedules} oddsSource={oddsSource} />}
          </>
        )}
      </ContentView>
    </div>
  )
}

interface MatchesProps<S extends SportSchedule> extends Pick<Props<S>, 'sport' | 'oddsSource'> {
  schedules: readonly ScheduleWithOdds<S>[]
}

/**
 * Draws the matches that passed the filter. It subscribes to the followed matches itself, so a tap
 * on a star doesn't render the widget around it again.
 */
function Matches<S extends SportSchedule>({ sport, schedules, oddsSource }: MatchesProps<S>) {
  const follow = useService(sport.follow)
  const setting = useSubject(useService(sport.liveSetting).settingController)
  const { isOpenScoreOdds } = useOpenControl()
  const followedIds = useSubject(follow.wantedScheduleIdsController)
  // JSX treats only a capitalised name as a component held in a variable.
  const { Row } = sport
  // A match that is over or was called off can only be unfollowed.
  const hasStar = ({ match: { id, status } }: S) => status >= 0 || followedIds.includes(id)
  // Rows without a star are told to hide it only if another row has one. If all matches are over
  // and none is followed, `isHideSelect` is false for each row.
  const hasStars = schedules.some(hasStar)

  const actions: MatchRowActions<S> = {
    onItemTap: ({ match }) => void router.navigate(sport.routes.matchDetail(match.id)),
    onSelectTap: ({ match: { id } }, isWanted) =>
      isWanted ? follow.followMatch(id) : follow.unfollowMatch(id),
  }
  // The two modes have different row heights, so the key makes React build a new list when the
  // mode changes, and nothing measured for the old one is kept. The estimate has to agree with
  // what `Row` gets below: no note, and odds only if they are open and the match has them.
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
          below: sport.heightBelow(schedule.match, {}),
        })
      }
      hasDividers
    >
      {(schedule) => {
        const isFollowed = followedIds.includes(schedule.match.id)
        // A match that is over but followed keeps its star until it is unfollowed. Then this turns
        // false, the handler is withheld, and it can't be followed again from here.
        const canSelect = hasStar(schedule)
        return (
          <Row
            schedule={schedule}
            row={{ setting, isShowOdds: isOpenScoreOdds, isFollowed, oddsSource, odds: schedule.odds }}
            actions={canSelect ? actions : { ...actions, onSelectTap: undefined }}
            isShowNote={false}
            isStill
            isHideSelect={hasStars && !canSelect}
          />
        )
      }}
    </VirtualList>
  )
}
