/*
 * Opens the filter pages of the live list and of the schedule list as full-page layers. The live
 * function waits for the result and applies it to its bloc, while the schedule function returns
 * the promise and leaves the result to its caller.
 */
import { UmengEventHelper } from '#/core/service/umeng_event_helper.ts'
import { UmengEventType } from '#/core/type/umeng_event_type.ts'
import { lazyScreen } from '#/framework/vq_router2/lazy_screen.tsx'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import type { FootballScheduleModel } from '#/match/model/football_match_model.ts'
import type { LiveScoreBloc } from '#/match_score/live/live_score_bloc.ts'
import type { ScheduleListBloc } from '#/match_score/schedule/schedule_list_bloc.ts'
import { linesOf } from '#/match_score_football/helper/odds_filter_helper.ts'
import type {
  FootballFilterModel,
  FootballFilterResult,
} from '#/match_score_football/model/football_filter_model.ts'

/**
 * The dynamic import keeps the page out of this module's static imports, so it is loaded on
 * demand.
 */
const MultifunctionFilterPage = lazyScreen(() =>
  import('./multifunction_filter_page.tsx').then((file) => file.MultifunctionFilterPage),
)
const ScheduleMixtureFilterPage = lazyScreen(() =>
  import('./schedule_mixture_filter_page.tsx').then((file) => file.ScheduleMixtureFilterPage),
)

export async function openLiveFilter(
  bloc: LiveScoreBloc<FootballScheduleModel, FootballFilterModel>,
): Promise<void> {
  // The list type and the bookmaker are read once, before the page opens. The filter and the
  // matches are read from the bloc whenever the layer's builder runs.
  const { live, oddsSetting } = bloc.services
  const scheduleListType = live.scheduleListTypeController.value
  const { companyId } = oddsSetting.settingController.value
  const chosen = await router.showLayer<FootballFilterResult>(
    () => (
      <MultifunctionFilterPage
        scheduleListType={scheduleListType}
        companyId={companyId}
        filter={bloc.filter.value}
        schedules={bloc.filteredSchedules}
      />
    ),
    { level: 'page' },
  )
  // Without a result the present filter stays. The list type is set together with the filter, as
  // confirming may change it, for example from hot to all.
  if (chosen) bloc.setFilter(chosen.scheduleListType, chosen.filter)
  // Reached after the page has closed, with or without a result.
  UmengEventHelper.addEvent(UmengEventType.scoreMatchFilter)
}

export function openScheduleFilter(bloc: ScheduleListBloc<FootballScheduleModel, FootballFilterModel>) {
  const { query, selectedLeagueIds } = bloc
  // The lines are taken from the matches already loaded. While there is no content, an empty list
  // is used.
  const lines = linesOf(bloc.content.value ?? [])
  // Turns null into undefined, so the page has one form of no filter to deal with.
  const oddsFilter = bloc.filter.value?.oddsFilter ?? undefined
  return router.showLayer<FootballFilterResult>(
    () => (
      <ScheduleMixtureFilterPage
        query={query}
        lines={lines}
        leagueIds={selectedLeagueIds}
        oddsFilter={oddsFilter}
      />
    ),
    { level: 'page' },
  )
}
