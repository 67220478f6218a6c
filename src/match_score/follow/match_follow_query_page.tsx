/*
 * Lets the user look through followed matches that are over, month by month, and filter, select
 * and delete them or search their notes. The page creates one bloc and hands it to its parts,
 * which read its subjects and call its methods, so a new month or filter reaches the list and the
 * action bar through the bloc. A cloud sync runs beside the local reads, and its progress and
 * failure decide whether an empty list may be called empty.
 */
import { format, parseISO } from 'date-fns'
import { ListFilter, Search } from 'lucide-react'
import { useCallback, useEffect, useState } from 'react'
import { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { FailureExt } from '#/core/http/failure_ext.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { EmptyFailure } from '#/framework/vq/empty_state.ts'
import type { Failure } from '#/framework/vq/result.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { NoteBloc } from '#/match/note/note_bloc.ts'
import type { SportSchedule } from '#/match/sport_matches.ts'
import { toggled } from '#/match_score/filter/filter_option.ts'
import { FollowQueryActionBar } from '#/match_score/follow/follow_query_action_bar.tsx'
import { FollowQueryRow } from '#/match_score/follow/follow_query_row.tsx'
import { FollowSyncIndicator } from '#/match_score/follow/follow_sync_indicator.tsx'
import { MatchFollowQueryBloc } from '#/match_score/follow/match_follow_query_bloc.ts'
import { NoteSearchPage } from '#/match_score/follow/note_search_page.tsx'
import { matchScoreTexts } from '#/match_score/intl/match_score_texts.ts'
import { rowHeight } from '#/match_score/row/row_height.ts'
import type { SportList } from '#/match_score/sport_list.ts'
import { viewTexts } from '#/ui/intl/view_texts.ts'
import bars from '#/ui/theme/bar.module.css'
import { EmptyLayout } from '#/ui/view_kit/load_state/empty_layout.tsx'
import { AppBar } from '#/ui/view_kit/page/app_bar.tsx'
import { CustomPopupMenuButton } from '#/ui/view_kit/popup/custom_popup_menu_button.tsx'
import { DropdownMenuOutlineButton } from '#/ui/view_kit/popup/dropdown_menu_outline_button.tsx'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'
import { VirtualList } from '#/ui/view_kit/refresh/virtual_list.tsx'
import styles from './follow_query.module.css'

/**
 * The page does not wait for `choose`. The choice reaches the list through the bloc, whose
 * `setFilter` puts the narrowed matches into `content`.
 */
export interface QueryFilterKind<S extends SportSchedule> {
  title(): string
  /** Lets the user choose, and filters the month by the choice. */
  choose(bloc: MatchFollowQueryBloc<S>): Promise<void>
}

interface Props<S extends SportSchedule> {
  sport: SportList<S>
  /** Shows the teams side by side, even if the user has chosen another layout for the lists. */
  isAlwaysHorizontal?: boolean
  filters: readonly QueryFilterKind<S>[]
}

/** Shows the followed matches that are over. The user can delete those that are no longer wanted. */
export function MatchFollowQueryPage<S extends SportSchedule>(props: Props<S>) {
  const { sport, isAlwaysHorizontal, filters } = props
  const texts = useTexts(matchScoreTexts)
  const { viewSearch } = useTexts(viewTexts)
  const syncService = useService(sport.sync)
  const { user } = useService(ICurrentUserService)
  // Values strictly between 0 and 1, such as 0.4, mean that a sync is running and the list may
  // still grow. At 0 and at 1 the list is taken as it is.
  const progress = useSubject(syncService.progress)
  const bloc = useBloc(
    (it) =>
      new MatchFollowQueryBloc<S>({
        follow: it.getRequired(sport.follow),
        dao: it.getRequired(sport.dao),
        notes: it.getRequired(sport.notes),
        sport,
        syncService,
      }),
  )
  const { showMessage } = usePrompt()
  const selectedIds = useSubject(bloc.selectedIds)
  // The last failure stays here even after a later success. It is passed to the list only while
  // the progress is below 1, so a completed sync hides it.
  const [syncFailure, setSyncFailure] = useState<Failure>()
  // Keeps its identity between renders as long as its dependencies do. Otherwise the effect below
  // would start a sync on every render. The same function serves as the retry of the failure view.
  const sync = useCallback(() => {
    void syncService.sync((failure) => {
      setSyncFailure(failure)
      showMessage(failure)
    })
  }, [syncService, showMessage])
  // Non-VIP users see only what the local database holds, since no sync is started for them here.
  useEffect(() => {
    if (user.value?.isVip) sync()
  }, [user, sync])

  function search() {
    // The search covers notes on finished matches of all months, regardless of the month and
    // filter chosen on this page.
    const load = () => bloc.loadAllNoteSchedules()
    void router.showLayer(
      () => <NoteSearchPage sport={sport} isAlwaysHorizontal={isAlwaysHorizontal} load={load} />,
      { level: 'page' },
    )
  }
  return (
    <div className={styles.page}>
      <AppBar
        title={texts.maScMatchFollowQueryPageTitle}
        actions={
          <>
            <button type="button" className={bars.iconButton} aria-label={viewSearch} onClick={search}>
              <Search size={20} />
            </button>
            <QueryFilterButton filters={filters} bloc={bloc} />
          </>
        }
      />
      <MonthBar bloc={bloc} />
      <div className={styles.list}>
        <Matches
          sport={sport}
          isAlwaysHorizontal={isAlwaysHorizontal}
          bloc={bloc}
          mayBeMore={progress > 0 && progress < 1}
          syncFailure={progress < 1 ? syncFailure : undefined}
          onSync={sync}
        />
      </div>
      <FollowSyncIndicator progress={progress} />
      <FollowQueryActionBar
        selectedCount={selectedIds.length}
        onSelectAll={() => bloc.selectAll()}
        onUnselectAll={() => bloc.setSelectedScheduleIds([])}
        onDeleteSelected={() => void bloc.deleteSelected()}
      />
    </div>
  )
}

interface PartProps<S extends SportSchedule> extends Props<S> {
  bloc: MatchFollowQueryBloc<S>
}

function QueryFilterButton<S extends SportSchedule>({
  filters,
  bloc,
}: Pick<PartProps<S>, 'filters' | 'bloc'>) {
  const { maScFilterButton } = useTexts(matchScoreTexts)
  // A single kind of filter needs no menu, so the button opens it directly and takes its title as
  // the accessible label.
  if (filters.length === 1) {
    return (
      <button
        type="button"
        className={bars.iconButton}
        aria-label={filters[0]!.title()}
        onClick={() => void filters[0]!.choose(bloc)}
      >
        <ListFilter size={20} />
      </button>
    )
  }
  // With several kinds the user first picks one from a menu. An empty list of kinds also ends up
  // here and gives a menu without items.
  return (
    <CustomPopupMenuButton
      label={maScFilterButton}
      items={filters}
      itemBuilder={(kind) => kind.title()}
      onSelected={(kind) => void kind.choose(bloc)}
    >
      <span className={bars.iconButton}>
        <ListFilter size={20} />
      </span>
    </CustomPopupMenuButton>
  )
}

function MonthBar<S extends SportSchedule>({ bloc }: Pick<PartProps<S>, 'bloc'>) {
  const { maScFollowQueryYearMonthFormat } = useTexts(matchScoreTexts)
  const months = useSubject(bloc.months)
  const month = useSubject(bloc.month)
  // "2024-05" is parsed as the first of May in local time, so formatting it gives the same month
  // in every time zone.
  const textOf = (month: string) => format(parseISO(month), maScFollowQueryYearMonthFormat)
  // There is no month until the first load is through, and none when no followed match is over.
  // The bar is left out in both cases.
  if (!month) return null
  return (
    <div className={styles.month}>
      <DropdownMenuOutlineButton
        text={textOf(month)}
        items={months}
        value={month}
        itemTextBuilder={textOf}
        onChanged={(chosen) => chosen && bloc.setYearMonth(chosen)}
      />
    </div>
  )
}

interface MatchesProps<S extends SportSchedule> extends Omit<PartProps<S>, 'filters'> {
  /** The sync with the cloud is running and may bring more matches. */
  mayBeMore: boolean
  /** Why the matches of the user's cloud may be missing. */
  syncFailure: Failure | undefined
  /**
   * Called when the user retries from the failure view. It repeats the cloud sync, not the read of
   * the local database.
   */
  onSync: () => void
}

function Matches<S extends SportSchedule>(props: MatchesProps<S>) {
  const { sport, isAlwaysHorizontal, bloc, mayBeMore, syncFailure, onSync } = props
  const { isVerticalMode, isIfFollowedShowNote } = useSubject(useService(sport.liveSetting).settingController)
  // Notes have a bloc of their own, fed from the same store that the page's bloc searches. A
  // changed note therefore does not reload the matches.
  const noteBloc = useBloc((it) => new NoteBloc(it.getRequired(sport.notes)))
  const notes = useSubject(noteBloc.notes)
  const selectedIds = useSubject(bloc.selectedIds)
  // Holds the matches that pass the filter, or undefined while another month loads.
  const schedules = useSubject(bloc.content)
  // Loads the notes again whenever the shown matches change. The `void` makes the effect return
  // undefined, because React would take a returned promise for a cleanup function.
  useEffect(() => void noteBloc.loadNotes(schedules?.map(({ match }) => match.id)), [noteBloc, schedules])

  // Works on the selection of the current render and hands the bloc a complete new list of ids,
  // which replaces the old one.
  const toggle = ({ match }: S) => bloc.setSelectedScheduleIds(toggled(selectedIds, match.id))
  // While a month loads, `schedules` is undefined and its length is not 0, so loading does not
  // count as empty. Zero matches at a progress of 0.4 do not count either, but at 1 they do.
  const isEmpty = schedules?.length === 0 && !mayBeMore
  // The failure takes the place of the list only when there is nothing to show. If local matches
  // exist they stay visible, and the failure is known only from the message shown when the sync
  // failed.
  if (isEmpty && syncFailure)
    return <EmptyLayout state={new EmptyFailure(FailureExt.explain(syncFailure))} onRetry={onSync} />
  // The height estimate has to follow the same settings as the rows: the forced horizontal layout
  // overrides the user's vertical mode, and room for a note depends on the note setting. A change
  // to the row layout therefore needs a matching change in the estimate.
  return (
    <ContentView bloc={bloc} isFixed isEmpty={isEmpty}>
      {(matches) => (
        <VirtualList
          items={matches}
          itemKey={({ match }) => match.id}
          estimateHeight={(schedule) =>
            rowHeight({
              isVerticalMode: isVerticalMode && !isAlwaysHorizontal,
              hasOdds: false,
              hasNote: isIfFollowedShowNote,
              below: sport.heightBelow(schedule.match, { isShowExplain: true }),
            })
          }
          hasDividers
        >
          {(schedule) => (
            <FollowQueryRow
              sport={sport}
              schedule={schedule}
              note={notes.find(({ scheduleId }) => scheduleId === schedule.match.id)}
              isSelected={selectedIds.includes(schedule.match.id)}
              isAlwaysHorizontal={isAlwaysHorizontal}
              onSelectTap={toggle}
              onNoteChanged={(note) => void noteBloc.changeNote(note)}
            />
          )}
        </VirtualList>
      )}
    </ContentView>
  )
}
