/*
 * Builds the filter page of the live list from up to four tabs and closes with the result of the
 * one tab that is confirmed. The tabs, the first tab and the starting selection are worked out
 * once, when the page opens. One draft holds the selections of all tabs and goes back to the start
 * when the tab changes, so a result carries one kind of filter. The tabs read their data through
 * blocs, and leagues and countries share one.
 */
import { type ReactNode, useState } from 'react'
import { useOpenControl } from '#/core/contract/use_open_control.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useClose } from '#/framework/vq_router2/use_router.ts'
import type { FootballScheduleModel } from '#/match/model/football_match_model.ts'
import { FootballScheduleListType } from '#/match/type/football_schedule_list_type.ts'
import { OddsCompany } from '#/match/type/odds_company.ts'
import { filterBlocOf } from '#/match_score/filter/filter_content_bloc.ts'
import styles from '#/match_score/filter/filter_page.module.css'
import { LeagueFilterWidget } from '#/match_score/filter/league_filter_widget.tsx'
import { noLines } from '#/match_score_football/helper/odds_filter_helper.ts'
import { matchScoreFootballTexts } from '#/match_score_football/intl/match_score_football_texts.ts'
import type {
  FootballFilterModel,
  FootballFilterResult,
} from '#/match_score_football/model/football_filter_model.ts'
import { IMatchScoreFootballRemoteService } from '#/match_score_football/service/match_score_football_remote_service.ts'
import { ConditionFilterWidget } from '#/match_score_football/view/filter/condition_filter_widget.tsx'
import { FootballLeagueFilter } from '#/match_score_football/view/filter/football_league_filter.tsx'
import { OddsFilterWidget } from '#/match_score_football/view/filter/odds_filter_widget.tsx'
import { LazyIndexedStack } from '#/ui/view_kit/list/lazy_indexed_stack.tsx'
import { TabBar } from '#/ui/view_kit/list/tab_bar.tsx'
import { useTabs } from '#/ui/view_kit/list/use_tabs.ts'
import { AppBar } from '#/ui/view_kit/page/app_bar.tsx'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'

const { all, hot, custom, euroCup } = FootballScheduleListType

/**
 * Text keys of the tab titles. The tab type is derived from the keys of this object, so a new tab
 * starts here and then needs an entry in contents and in offeredTabs.
 */
const tabTitles = {
  league: 'maScFoMultifunctionFilterTabLeague',
  country: 'maScFoMultifunctionFilterTabCountry',
  odds: 'maScFoMultifunctionFilterTabOdds',
  condition: 'maScFoMultifunctionFilterTabCondition',
} as const
type MultifunctionFilterTabType = keyof typeof tabTitles

interface Props {
  /** The type of the live list. */
  scheduleListType: FootballScheduleListType
  /** The bookmaker whose odds the live list shows. */
  companyId: number
  /** The present filter of the live list. */
  filter: FootballFilterModel | undefined
  /** The matches that pass the present filter. */
  schedules: readonly FootballScheduleModel[]
}

/** Lets the user filter the live list by leagues, countries, lines or a condition. */
export function MultifunctionFilterPage(props: Props) {
  const { scheduleListType, filter } = props
  const texts = useTexts(matchScoreFootballTexts)
  const close = useClose<FootballFilterResult>()
  const { isOpenScoreOddsFilter } = useOpenControl()
  // Kept in state, so the set of tabs stays the same while the page is open, even if the switch
  // for odds changes meanwhile.
  const [tabTypes] = useState(() => offeredTabs(props, isOpenScoreOddsFilter))
  const [tab, setTab] = useState(() => firstTab(tabTypes, filter))
  // Kept apart from the draft, as the point to which a change of tab returns. Matches that arrive
  // later don't alter it.
  const [start] = useState(() => startOf(props))
  const [draft, setDraft] = useState(start)
  // Replaces only the fields it is given and keeps the rest of the draft.
  const change = (changes: Partial<typeof start>) => setDraft({ ...draft, ...changes })
  // What was tried but not confirmed is dropped here. If the page starts with league 36 and the
  // user adds 140, a visit to another tab brings back [36].
  const tabs = useTabs(tabTypes, tab, (chosen) => {
    setTab(chosen)
    setDraft(start)
  })

  const remote = IMatchScoreFootballRemoteService
  const lists = useBloc(
    filterBlocOf(remote, (it, language) => it.getLiveScoreLeagueAndCountryList(language, scheduleListType)),
  )
  // This request takes neither a list type nor a language.
  const lines = useBloc(filterBlocOf(remote, (it) => it.getLiveScoreOddsFilterList()))
  // Conditions for hot are asked for under all, and a confirmed condition then moves the live list
  // to all as well. Other types, such as jc, stay as they are.
  const conditionListType = scheduleListType === hot ? all : scheduleListType
  const conditions = useBloc(
    filterBlocOf(remote, (it, language) => it.getLiveScoreConditionFilterList(language, conditionListType)),
  )

  // Functions and not elements, so the content of a tab is built only when the stack below asks
  // for it.
  const contents: Record<MultifunctionFilterTabType, () => ReactNode> = {
    // The league filter builds the whole result itself, list type included, so it gets close
    // directly.
    league: () => (
      <ContentView bloc={lists} isFixed isRenewed>
        {(lists, reload) => (
          <FootballLeagueFilter
            lists={lists}
            reload={reload}
            listType={scheduleListType}
            selectedIds={draft.leagueIds}
            onSelected={(leagueIds) => change({ leagueIds })}
            onConfirm={close}
          />
        )}
      </ContentView>
    ),
    // A missing country list counts as empty. The result names all even when the page was opened
    // from hot.
    country: () => (
      <ContentView bloc={lists} isFixed isRenewed>
        {({ countryList = [] }) => (
          <LeagueFilterWidget
            options={countryList}
            selectedIds={draft.countryIds}
            onSelected={(countryIds) => change({ countryIds })}
            onConfirm={() =>
              close({ scheduleListType: all, filter: { countryFilter: { ids: draft.countryIds } } })
            }
          />
        )}
      </ContentView>
    ),
    // As with countries, a confirmed choice of lines takes the live list from hot to all.
    odds: () => (
      <ContentView bloc={lines} isFixed isRenewed>
        {(lines) => (
          <OddsFilterWidget
            lines={lines}
            selected={draft.oddsFilter}
            onSelected={(oddsFilter) => change({ oddsFilter })}
            onConfirm={(oddsFilter) => close({ scheduleListType: all, filter: { oddsFilter } })}
          />
        )}
      </ContentView>
    ),
    condition: () => (
      <ContentView bloc={conditions} isFixed isRenewed>
        {(rows) => (
          <ConditionFilterWidget
            rows={rows}
            selected={draft.conditionFilter}
            onSelected={(conditionFilter) => change({ conditionFilter })}
            onConfirm={(conditionFilter) =>
              close({ scheduleListType: conditionListType, filter: { conditionFilter } })
            }
          />
        )}
      </ContentView>
    ),
  }
  // A single tab needs no bar, but the title still names it.
  return (
    <div className={styles.page}>
      <AppBar title={texts.maScFoMultifunctionFliterPageTitle(texts[tabTitles[tab]])} />
      {tabTypes.length > 1 && (
        <TabBar tabs={tabs} className={styles.tabs} titleBuilder={(type) => texts[tabTitles[type]]} />
      )}
      <LazyIndexedStack pages={tabTypes} value={tab}>
        {(type) => contents[type]()}
      </LazyIndexedStack>
    </div>
  )
}

/**
 * Works out the tabs from the list type, the bookmaker and the switch. With the switch on and
 * crown as the bookmaker, hot gives all four. The jc list gives leagues and conditions, since
 * countries and lines need all or hot, and custom gives leagues alone.
 */
function offeredTabs(
  { scheduleListType, companyId }: Props,
  isOpenScoreOddsFilter: boolean,
): MultifunctionFilterTabType[] {
  const isWhole = [all, hot].includes(scheduleListType)
  // The servers have lines and conditions for this bookmaker only.
  const hasOdds = isOpenScoreOddsFilter && companyId === OddsCompany.crown
  // Conditions depend on the same switch and bookmaker as the lines, but are also offered for
  // lists other than all and hot.
  const hasConditions = hasOdds && ![custom, euroCup].includes(scheduleListType)
  // The order of these keys is the order of the tabs, because Object.keys returns string keys in
  // the order in which they were added.
  const offered = { league: true, country: isWhole, odds: isWhole && hasOdds, condition: hasConditions }
  return (Object.keys(offered) as MultifunctionFilterTabType[]).filter((type) => offered[type])
}

/** The tab of the present filter. */
function firstTab(offered: readonly MultifunctionFilterTabType[], filter: Props['filter']) {
  // The league tab is left out, as it is the fallback with or without a league filter.
  const used = {
    condition: filter?.conditionFilter,
    odds: filter?.oddsFilter,
    country: filter?.countryFilter,
  }
  // A filter whose tab is not offered is passed over: a country filter on jc opens the leagues. If
  // more than one filter were set, the last tab in order would win.
  return offered.findLast((type) => type !== 'league' && used[type]) ?? 'league'
}

/** What is selected in each tab when the user opens it. */
function startOf({ filter, schedules }: Props) {
  // Drops repeated and missing ids, so [36, undefined, 36] becomes [36].
  const idsOf = (ids: readonly (number | undefined)[]) => [...new Set(ids)].filter((id) => id !== undefined)
  // A filter from the day before has lost its ids and hides nothing, so all leagues are selected.
  const leagueIds = !filter || filter.leagueFilter ? idsOf(schedules.map(({ league }) => league.id)) : []
  // A country filter that has lost its ids starts from the countries of the matches shown. Without
  // a country filter, no country is selected.
  const countryIds = filter?.countryFilter ? idsOf(schedules.map(({ match }) => match.countryId)) : []
  // Stored ids come before derived ones. An empty stored array is kept too, since only null and
  // undefined are replaced.
  return {
    leagueIds: filter?.leagueFilter?.ids ?? leagueIds,
    countryIds: filter?.countryFilter?.ids ?? countryIds,
    oddsFilter: filter?.oddsFilter ?? noLines,
    conditionFilter: filter?.conditionFilter ?? undefined,
  }
}
