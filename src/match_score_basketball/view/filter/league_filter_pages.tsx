/*
 * Pages on which the user picks the leagues to show. The live and the schedule page both wrap
 * LeagueFilterPage and differ in the request they pass as fetch. That page loads the leagues,
 * keeps the selection in local state and, on confirmation, closes with the list type and the
 * chosen ids as its result. The page for followed matches loads nothing here: its leagues arrive
 * as page arguments and go straight to the shared query page.
 */
import { useState } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import type { LanguageType } from '#/core/type/language_type.ts'
import type { Result } from '#/framework/vq/result.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import type { ArgumentsOf } from '#/framework/vq_router2/page.ts'
import { useClose } from '#/framework/vq_router2/use_router.ts'
import type { BasketballLeagueModel } from '#/match/model/league_model.ts'
import { BasketballScheduleListType } from '#/match/type/basketball_schedule_list_type.ts'
import { filterBlocOf } from '#/match_score/filter/filter_content_bloc.ts'
import { listTypeOfLeagues } from '#/match_score/filter/filter_option.ts'
import styles from '#/match_score/filter/filter_page.module.css'
import { LeagueFilterWidget } from '#/match_score/filter/league_filter_widget.tsx'
import type { MixtureFilterResultModel } from '#/match_score/filter/mixture_filter_result_model.ts'
import { NoCustomLeagues } from '#/match_score/filter/no_custom_leagues.tsx'
import { QueryLeagueFilterPage } from '#/match_score/filter/query_league_filter_page.tsx'
import { basketballSportList } from '#/match_score_basketball/basketball_sport_list.ts'
import { matchScoreBasketballTexts } from '#/match_score_basketball/intl/match_score_basketball_texts.ts'
import type {
  MatchScoreBasketballLiveLeagueFilter,
  MatchScoreBasketballQueryLeagueFilter,
  MatchScoreBasketballScheduleLeagueFilter,
} from '#/match_score_basketball/routes.ts'
import { IMatchScoreBasketballRemoteService } from '#/match_score_basketball/service/match_score_basketball_remote_service.ts'
import { leagueOfList } from '#/match_score_basketball/type/league_of_list.ts'
import { AppBar } from '#/ui/view_kit/page/app_bar.tsx'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'

/**
 * Taken out of the enum under short names because the page below compares with them and passes all
 * and hot on as an object.
 */
const { all, hot, jc, custom } = BasketballScheduleListType

/** The filter of the live list. */
export const LiveLeagueFilterPage = (page: ArgumentsOf<typeof MatchScoreBasketballLiveLeagueFilter>) => (
  <LeagueFilterPage
    {...page}
    fetch={(remote, language, listType) => remote.getLiveScoreLeagueList(language, listType)}
  />
)

/** The filter of another day's list. */
export const ScheduleLeagueFilterPage = ({
  beginTime,
  ...page
}: ArgumentsOf<typeof MatchScoreBasketballScheduleLeagueFilter>) => (
  <LeagueFilterPage
    {...page}
    fetch={(remote, language, listType) =>
      remote.getScheduleLeagueList({ day: beginTime.getTime(), listType }, language)
    }
  />
)

/** The filter of a month's followed matches. */
export function BasketballQueryLeagueFilterPage({
  leagues,
  defaultSelectedLeagueIds,
}: ArgumentsOf<typeof MatchScoreBasketballQueryLeagueFilter>) {
  const texts = useTexts(matchScoreBasketballTexts)
  // The selection made here comes back as the result of the navigation that opened the page, which
  // the follow query page awaits.
  return (
    <QueryLeagueFilterPage
      title={texts.maScBaMixtureFilterPageTitle}
      leagues={leagues}
      defaultSelectedLeagueIds={defaultSelectedLeagueIds}
    />
  )
}

/**
 * The live filter's arguments serve both callers: the schedule page takes beginTime out first and
 * uses it inside its own fetch, so the shared page knows nothing of days.
 */
interface Props extends ArgumentsOf<typeof MatchScoreBasketballLiveLeagueFilter> {
  /** Loads the leagues of a list. */
  fetch: (
    remote: IMatchScoreBasketballRemoteService,
    language: LanguageType,
    listType: BasketballScheduleListType,
  ) => Promise<Result<readonly BasketballLeagueModel[]>>
}

/**
 * Without preselected ids the selection starts empty.
 */
function LeagueFilterPage({
  defaultScheduleListType: scheduleListType,
  defaultSelectedLeagueIds = [],
  fetch,
}: Props) {
  const texts = useTexts(matchScoreBasketballTexts)
  const close = useClose<MixtureFilterResultModel>()
  // The defaults only seed the state. Later changes of the page arguments don't touch what the
  // user has selected.
  const [selectedIds, setSelectedIds] = useState(defaultSelectedLeagueIds)
  // False for jc and custom, which have a league set of their own. The other list types are
  // treated as views of one whole: opened from nba, the page still loads the leagues of all, so
  // the user can widen the choice.
  const isWhole = scheduleListType !== jc && scheduleListType !== custom
  const bloc = useBloc(
    filterBlocOf(IMatchScoreBasketballRemoteService, (remote, language) =>
      fetch(remote, language, isWhole ? all : scheduleListType),
    ),
  )
  // On confirmation a whole list gets its type worked out anew from the chosen ids, with
  // leagueOfList supplying 1 for nba and 5 for cba, while jc and custom go back unchanged. The
  // sport is passed only for a whole list. The hint for an empty list appears only for custom, and
  // choosing leagues there reloads the content.
  return (
    <div className={styles.page}>
      <AppBar title={texts.maScBaMixtureFilterPageTitle} />
      <ContentView bloc={bloc} isFixed isRenewed>
        {(leagues, reload) => (
          <LeagueFilterWidget
            options={leagues}
            selectedIds={selectedIds}
            onSelected={setSelectedIds}
            sport={isWhole ? basketballSportList : undefined}
            empty={
              scheduleListType === custom && <NoCustomLeagues sport={basketballSportList} onChosen={reload} />
            }
            onConfirm={() =>
              close({
                scheduleListType: isWhole
                  ? listTypeOfLeagues(selectedIds, leagues, { all, hot, leagueOfList })
                  : scheduleListType,
                filter: { leagueFilter: { ids: selectedIds } },
              })
            }
          />
        )}
      </ContentView>
    </div>
  )
}
