/*
 * Draws the live list of one sport, with matches and adverts mixed in a virtual list. The items
 * and the followed ids pass through `useSteady` as one value, so a tap inside the list holds both
 * back together. Layout effects then hand what is shown to the shared `MatchRows`, which also
 * estimates the height of each match. `LiveMatch` takes its row from the store in `MatchRows`, so
 * a live change doesn't need to pass through the list. A long press offers actions that work on
 * the same rows.
 */
import { memo, type ReactNode, useCallback, useLayoutEffect, useMemo, useRef } from 'react'
import type { AdvertModel } from '#/core/contract/advert_model.ts'
import { UmengEventType } from '#/core/type/umeng_event_type.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { useRow } from '#/match/live/use_row.ts'
import type { SportSchedule } from '#/match/sport_matches.ts'
import { MatchActionBar } from '#/match_score/list/match_action_bar.tsx'
import { createMatchActions, type MatchActions } from '#/match_score/list/match_actions.ts'
import { MatchRows } from '#/match_score/list/match_rows.ts'
import { useSteady } from '#/match_score/list/use_steady.ts'
import type { SportList } from '#/match_score/sport_list.ts'
import { OddsType } from '#/pages/type/odds_type.ts'
import { ImageAd } from '#/ui/view/advert/image_ad.tsx'
import { LongPressOverlay } from '#/ui/view_kit/popup/long_press_overlay.tsx'
import { VirtualList } from '#/ui/view_kit/refresh/virtual_list.tsx'
import styles from './score_list.module.css'

type ScoreListItem<S> = S | AdvertModel

/**
 * The key `match` alone decides, so an advert model must not get a field of that name.
 */
const isMatch = <S extends SportSchedule>(item: ScoreListItem<S>): item is S => 'match' in item
const advertHeight = 80

interface Props<S extends SportSchedule> {
  sport: SportList<S>
  /** Pass the same array as long as its items and their order are the same. */
  items: readonly ScoreListItem<S>[]
  isShowDate?: boolean
}

/** The matches of a live list, with adverts between them. It works in any element that scrolls. */
export const ScoreList = memo(function ScoreList<S extends SportSchedule>(props: Props<S>) {
  const { sport, isShowDate } = props
  const list = useRef<HTMLDivElement>(null)
  const rows = useBloc((it) => new MatchRows(sport, it))
  const followedIds = useSubject(rows.services.follow.wantedScheduleIdsController)
  // `useSteady` sets its state when the identity of this object changes. A new object in each
  // render would therefore render without end.
  const latest = useMemo(() => ({ items: props.items, followedIds }), [props.items, followedIds])
  // A tap at 0 ms and another at 1000 ms hold changes back until 2500 ms. Use `steady` below, not
  // the props, or the rows would run ahead of the list.
  const steady = useSteady(list, latest)
  const { items } = steady
  // Effects run in the order they are written, so `rows` gets its matches before the followed ids.
  // Adverts have no row and are left out.
  useLayoutEffect(() => rows.show(items.filter(isMatch)), [rows, items])
  useLayoutEffect(() => rows.expand(steady.followedIds), [rows, steady.followedIds])
  const { isVerticalMode } = useSubject(useService(sport.liveSetting).settingController)
  const actions = useMemo(() => createMatchActions(sport, rows), [sport, rows])

  // The items are no dependency: each one comes as an argument, and `rows.shown` is read at the
  // tap, so following a league works with the matches shown then.
  const draw = useCallback(
    (item: ScoreListItem<S>, index: number) =>
      isMatch(item) ? (
        <MatchItem
          schedule={item}
          index={index}
          sport={sport}
          rows={rows}
          actions={actions}
          isShowDate={isShowDate}
          onFollowLeague={() => actions.followLeague(item, rows.shown.value)}
        />
      ) : (
        <ImageAd advert={item} eventType={UmengEventType.scoreBanner} />
      ),
    [sport, rows, actions, isShowDate],
  )
  return (
    <div ref={list} className={styles.list}>
      <VirtualList
        // All rows change their height with this setting, so the list must measure them again.
        key={`${isVerticalMode}`}
        items={items}
        itemKey={(item) => (isMatch(item) ? item.match.id : `advert${item.id}`)}
        estimateHeight={(item) => (isMatch(item) ? rows.heightOf(item) : advertHeight)}
        hasDividers
      >
        {draw}
      </VirtualList>
    </div>
  )
}) as <S extends SportSchedule>(props: Props<S>) => ReactNode

interface MatchItemProps<S extends SportSchedule> extends Omit<Props<S>, 'items'> {
  rows: MatchRows<S>
  actions: MatchActions<S>
  schedule: S
  index: number
  onFollowLeague: () => void
}

/** This part is not drawn again when the match changes. `LiveMatch` is. */
function MatchItem<S extends SportSchedule>({ index, onFollowLeague, ...match }: MatchItemProps<S>) {
  const { schedule, sport, rows, actions } = match
  const { id } = schedule.match

  // Reads the row when the bar is built instead of subscribing to it, which spares this component
  // a redraw for each live change.
  function actionBar(hide: () => void) {
    const { isSticked = false, odds, oddsSource } = rows.store.getRow(id)
    // A type without a page is dropped, so the bar offers just what can be opened; without odds
    // that is nothing. A row with `odds` must also have an `oddsSource`.
    const oddsPages = [OddsType.asian, OddsType.europe, OddsType.overUnder].flatMap((type) => {
      const page = odds && sport.routes.matchOdds(id, type, oddsSource!.companyId)
      return page ? { type, page } : []
    })
    // Hides the overlay before acting, since pinning or following can move the row under it.
    const hideAnd = (act: () => void) => () => {
      hide()
      act()
    }
    return (
      <MatchActionBar
        oddsTypes={oddsPages.map(({ type }) => type)}
        isPinned={isSticked}
        onPinTap={hideAnd(() => actions.togglePin(schedule))}
        onFollowTap={hideAnd(onFollowLeague)}
        oddsTitle={sport.oddsTitle}
        onOddsTap={(chosen) => {
          hide()
          // The bar must pass back one of the `oddsTypes` it was given, as the page is looked up
          // without a check.
          void router.navigate(oddsPages.find(({ type }) => type === chosen)!.page)
        }}
      />
    )
  }
  // The position key changes with the index too: a match that moves from fourth to first place
  // goes from `12 3` to `12 0`.
  return (
    <LongPressOverlay positionKey={`${id} ${index}`} overlayBuilder={actionBar}>
      <LiveMatch {...match} />
    </LongPressOverlay>
  )
}

function LiveMatch<S extends SportSchedule>(props: Omit<MatchItemProps<S>, 'index' | 'onFollowLeague'>) {
  const { schedule, sport, rows, actions, isShowDate } = props
  const row = useRow(rows.store, schedule.match.id)
  // JSX treats a lower-case tag as an HTML element, so the sport's component needs this
  // capitalised name.
  const { Row } = sport
  return <Row schedule={schedule} row={row} actions={actions} isShowDate={isShowDate} />
}
