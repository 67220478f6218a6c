/*
 * Loads the leagues and countries for the day in `query` and lets the user narrow the list on
 * tabs, of which the last is for lines and the others are for leagues. `Filter` holds the open tab
 * and both selections, so the two kinds of content are controlled from one place. Changing the tab
 * resets the selection that the new tab shows. Either kind of tab closes the page with a
 * `FootballFilterResult`, which carries the lines or the leagues but is built in different places:
 * here for lines, in the league filter for leagues.
 */
import { useState } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useClose } from '#/framework/vq_router2/use_router.ts'
import type { LeagueAndCountryListModel } from '#/match/model/league_model.ts'
import type { OddsFilterListModel } from '#/match/model/odds_model.ts'
import { FootballScheduleListType } from '#/match/type/football_schedule_list_type.ts'
import { filterBlocOf } from '#/match_score/filter/filter_content_bloc.ts'
import styles from '#/match_score/filter/filter_page.module.css'
import type { MatchDayQuery } from '#/match_score/schedule/match_day.ts'
import { footballSportList } from '#/match_score_football/football_sport_list.ts'
import { noLines } from '#/match_score_football/helper/odds_filter_helper.ts'
import { matchScoreFootballTexts } from '#/match_score_football/intl/match_score_football_texts.ts'
import type {
  FootballFilterResult,
  OddsFilterSelectedModel,
} from '#/match_score_football/model/football_filter_model.ts'
import { IMatchScoreFootballRemoteService } from '#/match_score_football/service/match_score_football_remote_service.ts'
import {
  FootballLeagueFilter,
  leaguesOf,
} from '#/match_score_football/view/filter/football_league_filter.tsx'
import { OddsFilterWidget } from '#/match_score_football/view/filter/odds_filter_widget.tsx'
import { TabBar } from '#/ui/view_kit/list/tab_bar.tsx'
import { useTabs } from '#/ui/view_kit/list/use_tabs.ts'
import { AppBar } from '#/ui/view_kit/page/app_bar.tsx'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'

const { all, zc, jc, bd, custom } = FootballScheduleListType

interface Props {
  query: MatchDayQuery
  /** The lines of the day's matches. */
  lines: OddsFilterListModel
  leagueIds: readonly number[]
  oddsFilter?: OddsFilterSelectedModel
}

/** Lets the user filter the list of another day by leagues or by lines. */
export function ScheduleMixtureFilterPage(props: Props) {
  const { query } = props
  const texts = useTexts(matchScoreFootballTexts)
  const lists = useBloc(
    filterBlocOf(IMatchScoreFootballRemoteService, (remote, language) =>
      remote.getScheduleLeagueAndCountryList(query, language),
    ),
  )
  // Inside the render function `lists` is the loaded model and hides the outer `lists`, which is
  // the bloc.
  return (
    <div className={styles.page}>
      <AppBar title={texts.maScFoMixtureFilterPageTitle} />
      <ContentView bloc={lists} isFixed isRenewed>
        {(lists, reload) => <Filter {...props} lists={lists} reload={reload} />}
      </ContentView>
    </div>
  )
}

/** A tab shows the leagues of one list type, or the lines. */
type Tab = FootballScheduleListType | 'odds'

interface FilterProps extends Props {
  lists: LeagueAndCountryListModel
  reload: () => void
}

/**
 * `start` collects `leagueIds` and `oddsFilter`. They seed the state below and aren't read again,
 * so a later change of these props has no effect.
 */
function Filter({ query, lines, lists, reload, ...start }: FilterProps) {
  const { listType } = query
  const texts = useTexts(matchScoreFootballTexts)
  const close = useClose<FootballFilterResult>()
  // The first tab stands for the whole list. It is `custom` if the page was opened from that list
  // type, otherwise `all`, so the two never appear together.
  const whole = listType === custom ? custom : all
  const tabTypes: readonly Tab[] = [whole, jc, bd, zc, 'odds']
  // A line filter that is already set decides the first tab, whatever the list type. Otherwise the
  // tab of the list type opens, such as `jc` for `jc`, and a type without a tab falls back to the
  // first one.
  const [tab, setTab] = useState<Tab>(() => {
    if (start.oddsFilter) return 'odds'
    return tabTypes.find((type) => type === listType) ?? whole
  })
  const [leagueIds, setLeagueIds] = useState(start.leagueIds)
  const [oddsFilter, setOddsFilter] = useState(start.oddsFilter ?? noLines)
  // The ids the page was opened with last until the user changes the tab. Then a league tab starts
  // with the leagues of its list type selected, and the tab for lines starts with `noLines`;
  // choices made before on that kind of tab are lost.
  const tabs = useTabs(tabTypes, tab, (chosen) => {
    setTab(chosen)
    if (chosen === 'odds') setOddsFilter(noLines)
    else setLeagueIds(leaguesOf(lists, chosen).map(({ id }) => id))
  })
  // The `key` makes React mount a new league filter for each list type, so no inner state passes
  // from one tab to the next. Confirming lines keeps the list type of the query, because that tab
  // has none of its own.
  return (
    <>
      <TabBar
        tabs={tabs}
        className={styles.tabs}
        titleBuilder={(type) =>
          type === 'odds' ? texts.maScFoFilterTabOdds : footballSportList.listTypeTitle(type)
        }
      />
      {tab === 'odds' ? (
        <OddsFilterWidget
          lines={lines}
          selected={oddsFilter}
          onSelected={setOddsFilter}
          onConfirm={(oddsFilter) => close({ scheduleListType: listType, filter: { oddsFilter } })}
        />
      ) : (
        <FootballLeagueFilter
          key={tab}
          lists={lists}
          reload={reload}
          listType={tab}
          selectedIds={leagueIds}
          onSelected={setLeagueIds}
          onConfirm={close}
        />
      )}
    </>
  )
}
