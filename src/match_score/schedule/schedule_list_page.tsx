/*
 * Shows the matches of a sport day by day, with tabs, a calendar sheet and a filter button. A bloc
 * for each day is made when the page opens, but it loads nothing until the list of its day is
 * mounted. The selected `day` ties the parts together: the tabs and the sheet change it, and the
 * filter button works on the bloc found under it. List type and filter live in that bloc, so a
 * change on one day leaves the others as they are.
 */
import { CalendarDays } from 'lucide-react'
import { useMemo, useState } from 'react'
import type { AdvertModel } from '#/core/contract/advert_model.ts'
import { IAppService } from '#/core/contract/app_service.ts'
import { ITimeService } from '#/core/contract/time_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import type { ObjectContainer } from '#/framework/vq/object_container.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { WeekdayHelper } from '#/match/helper/weekday_helper.ts'
import { matchTexts } from '#/match/intl/match_texts.ts'
import type { SportSchedule } from '#/match/sport_matches.ts'
import { DayTabBar } from '#/match_score/day/day_tab_bar.tsx'
import { ScheduleQueryDaysHelper } from '#/match_score/day/schedule_query_days_helper.ts'
import { FilterButton } from '#/match_score/filter/app_bar_buttons.tsx'
import type { MixtureFilterResultModel } from '#/match_score/filter/mixture_filter_result_model.ts'
import { matchScoreTexts } from '#/match_score/intl/match_score_texts.ts'
import type { ScheduleFilterSelectedModel } from '#/match_score/live/schedule_filter.ts'
import { ScheduleListBloc } from '#/match_score/schedule/schedule_list_bloc.ts'
import { ScheduleListWidget } from '#/match_score/schedule/schedule_list_widget.tsx'
import type { SportList } from '#/match_score/sport_list.ts'
import bars from '#/ui/theme/bar.module.css'
import { TabPages } from '#/ui/view_kit/list/tab_pages.tsx'
import { useTabs } from '#/ui/view_kit/list/use_tabs.ts'
import { AppBar } from '#/ui/view_kit/page/app_bar.tsx'
import { showGenerallyBottomModalPopup } from '#/ui/view_kit/sheet/generally_bottom_modal_popup.tsx'
import styles from './schedule_list.module.css'

/** The index of the day after the current match day. */
const firstShownDay = 8

interface Props<S extends SportSchedule> {
  sport: SportList<S>
  title: string
  /** The text that tells which list a day shows. The part between two "#" is coloured. */
  topTips: (listTypeTitle: string) => string
  /** Shown above the matches of every day. */
  advert?: AdvertModel
  /** Every day starts with this list type and this filter. */
  defaultScheduleListType: number
  /**
   * All days share this object at the start. Choosing another filter replaces it in one bloc and
   * doesn't change the object itself.
   */
  defaultFilter?: ScheduleFilterSelectedModel
  /** Lets the user choose the filter of a day. */
  openFilter(bloc: ScheduleListBloc<S>): Promise<MixtureFilterResultModel | undefined>
}

/** The matches of one sport on the days around today, with a tab for each day. */
export function ScheduleListPage<S extends SportSchedule>(props: Props<S>) {
  const { sport, title, topTips, advert, openFilter } = props
  const texts = useTexts(matchScoreTexts)
  const weekdays = useTexts(matchTexts)
  const time = useService(ITimeService)
  // Computed once, so the days stay the same even if the page is open past midnight. The blocs are
  // keyed by these numbers, and a new list of days could ask for a bloc that doesn't exist.
  const [days] = useState(() => ScheduleQueryDaysHelper.getDays(sport.sportsType, time.now()))
  const [day, setDay] = useState(days[firstShownDay]!)
  const tabs = useTabs(days, day, setDay)
  // The defaults in the props are only read while the blocs are made. After that each bloc goes by
  // its own list type and filter.
  const { blocs } = useBloc((it) => createBlocs(it, days, props))
  // The lookup finds a bloc because the first day, the tabs and the sheet all take their value
  // from `days`.
  const bloc = blocs.get(day)!

  // The subscription gives the rows a new odds source when the setting changes. The blocs read the
  // same setting themselves, at the time they ask the remote.
  const oddsSetting = useSubject(useService(sport.oddsSetting).settingController)
  // All lists of this page show the same odds. Only live lists can show the odds of their own lottery.
  const oddsSource = useMemo(() => sport.oddsSourceOf(sport.allListType, oddsSetting), [sport, oddsSetting])

  async function chooseDay() {
    const chosen = await showGenerallyBottomModalPopup(
      days.map((value) => {
        const date = ScheduleQueryDaysHelper.getDate(value)
        const weekday = `${weekdays.maWeekdayLongPrefix}${WeekdayHelper.getText(weekdays, date)}`
        // `toISOString` writes the date in UTC, so the helper's date has to carry the shown day in
        // its UTC fields. The first ten characters are the date alone, such as `2024-01-06`.
        return { title: `${date.toISOString().slice(0, 10)} ${weekday}`, value, isSelected: value === day }
      }),
    )
    // `undefined` means that no day was chosen, and the current one stays.
    if (chosen !== undefined) setDay(chosen)
  }
  async function chooseFilter() {
    // `bloc` is the one of the day shown at the tap, so the choice goes to that day even if
    // another one is selected by the time it is made.
    const chosen = await openFilter(bloc)
    // Without a result, both list type and filter stay. With one, matches are only requested if
    // the list type differs, since a mere filter works on those already loaded.
    if (chosen) bloc.setFilter(chosen.scheduleListType, chosen.filter)
  }

  return (
    <div className={styles.page}>
      <AppBar
        title={title}
        actions={
          <>
            <button
              type="button"
              className={bars.iconButton}
              aria-label={texts.chooseDay}
              onClick={chooseDay}
            >
              <CalendarDays size={20} />
            </button>
            <DayFilterButton bloc={bloc} onTap={chooseFilter} />
          </>
        }
      />
      <DayTabBar tabs={tabs} />
      <TabPages tabs={tabs}>
        {(day) => (
          <ScheduleListWidget
            sport={sport}
            bloc={blocs.get(day)!}
            oddsSource={oddsSource}
            topTips={topTips}
            advert={advert}
          />
        )}
      </TabPages>
    </div>
  )
}

interface DayFilterButtonProps<S extends SportSchedule> {
  bloc: ScheduleListBloc<S>
  onTap: () => void
}

/**
 * Has its own component so that new matches or a new filter on the shown day render this button
 * again without the whole page.
 */
function DayFilterButton<S extends SportSchedule>({ bloc, onTap }: DayFilterButtonProps<S>) {
  // The values of both subjects are read inside `isScheduleListFiltered`, which doesn't subscribe
  // to anything. Without these two lines the button would keep its old state after a load or a
  // choice.
  useSubject(bloc.content)
  useSubject(bloc.filter)
  return <FilterButton isFiltered={bloc.isScheduleListFiltered} onTap={onTap} />
}

/** Creates a bloc for each day. The blocs keep what they have loaded while the page is open. */
function createBlocs<S extends SportSchedule>(it: ObjectContainer, days: readonly number[], props: Props<S>) {
  const { sport, defaultScheduleListType, defaultFilter } = props
  const blocs = new Map(
    days.map((day) => [
      day,
      new ScheduleListBloc<S>({
        day,
        defaultScheduleListType,
        defaultFilter,
        appService: it.getRequired(IAppService),
        filterKinds: sport.filterKinds,
        oddsSetting: it.getRequired(sport.oddsSetting),
        remote: it.getRequired(sport.scoreRemote),
      }),
    ]),
  )
  return {
    blocs,
    // Each bloc also disposes of the remote it was given and closes its subjects, so no list of
    // this page may use a bloc afterwards.
    dispose() {
      for (const bloc of blocs.values()) bloc.dispose()
    },
  }
}
