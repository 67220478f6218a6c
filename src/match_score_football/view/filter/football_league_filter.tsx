/*
 * Finds the leagues that belong to a list type and lets the user choose among them. On
 * confirmation the chosen ids become a league filter, and for the lists outside the lottery they
 * also decide which list type the result names.
 */
import type { FootballLeagueModel, LeagueAndCountryListModel } from '#/match/model/league_model.ts'
import { FootballScheduleListType } from '#/match/type/football_schedule_list_type.ts'
import { listTypeOfLeagues } from '#/match_score/filter/filter_option.ts'
import { LeagueFilterWidget } from '#/match_score/filter/league_filter_widget.tsx'
import { NoCustomLeagues } from '#/match_score/filter/no_custom_leagues.tsx'
import { footballSportList } from '#/match_score_football/football_sport_list.ts'
import type { FootballFilterResult } from '#/match_score_football/model/football_filter_model.ts'
import { leagueOfList } from '#/match_score_football/type/league_of_list.ts'

const { all, hot, zc, jc, bd, custom } = FootballScheduleListType

/**
 * Three list types have leagues of their own. Every other type, hot and custom among them, shares
 * allLeagueList.
 */
export function leaguesOf(
  lists: LeagueAndCountryListModel,
  listType: number,
): readonly FootballLeagueModel[] {
  if (listType === zc) return lists.zcLeagueList
  if (listType === jc) return lists.jcLeagueList
  return listType === bd ? lists.bdLeagueList : lists.allLeagueList
}

interface Props {
  lists: LeagueAndCountryListModel
  /** The list type whose leagues the user can choose. */
  listType: number
  selectedIds: readonly number[]
  onSelected: (ids: readonly number[]) => void
  onConfirm: (result: FootballFilterResult) => void
  /**
   * Handed to the view for an empty custom list, which calls it as onChosen.
   */
  reload: () => void
}

export function FootballLeagueFilter(props: Props) {
  const { lists, listType, selectedIds, onSelected, onConfirm, reload } = props
  const leagues = leaguesOf(lists, listType)
  // A lottery list keeps its type whatever is chosen. Elsewhere the type follows from the ids:
  // league 67 alone turns hot into euroCup, through leagueOfList. Lottery and custom lists also
  // pass no sport to the widget.
  const isLottery = [zc, jc, bd].includes(listType)
  return (
    <LeagueFilterWidget
      options={leagues}
      selectedIds={selectedIds}
      onSelected={onSelected}
      sport={isLottery || listType === custom ? undefined : footballSportList}
      empty={
        listType === custom ? <NoCustomLeagues sport={footballSportList} onChosen={reload} /> : undefined
      }
      onConfirm={() =>
        onConfirm({
          scheduleListType: isLottery
            ? listType
            : listTypeOfLeagues(selectedIds, leagues, { all, hot, leagueOfList }),
          filter: { leagueFilter: { ids: selectedIds } },
        })
      }
    />
  )
}
