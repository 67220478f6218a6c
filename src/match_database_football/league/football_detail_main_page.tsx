/*
 * Describes football to the shared league page in one constant object with the tabs, the view for
 * cups and the event for each kind of competition, then shows that page for a league id. Next to
 * that, an effect adds the league to the recently viewed ones if the loaded index lists it. The
 * shared page and this effect depend on nothing but the same `leagueId`.
 */
import { useEffect } from 'react'
import { currentTexts } from '#/core/intl/texts.ts'
import { UmengEventType } from '#/core/type/umeng_event_type.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { DetailMainPage } from '#/match_database/league/detail_main_page.tsx'
import type { LeaguePageSport } from '#/match_database/league/league_page_sport.ts'
import { LeagueType } from '#/match_database/type/league_type.ts'
import { FootballCupWidget } from '#/match_database_football/cup/football_cup_widget.tsx'
import {
  FootballDatabaseContentService,
  footballDatabase,
} from '#/match_database_football/football_database.ts'
import { footballLeagueTexts } from '#/match_database_football/intl/football_league_texts.ts'
import {
  LeagueLetGoalWidget,
  LeagueOverUnderWidget,
} from '#/match_database_football/league/league_line_widgets.tsx'
import { LeaguePointWidget } from '#/match_database_football/league/league_point_widget.tsx'
import { LeagueScheduleWidget } from '#/match_database_football/league/league_schedule_widget.tsx'
import { LeagueShooterRankingWidget } from '#/match_database_football/league/league_shooter_ranking_widget.tsx'
import { IFootballDataBaseRecentViewedService } from '#/match_database_football/recent_viewed.ts'

/**
 * Looks the texts up at each call. The object below is built once, when the module loads, so its
 * titles are functions that call this; plain strings would stay as they were at that moment.
 */
const texts = () => currentTexts(footballLeagueTexts)

const footballLeaguePage: LeaguePageSport = {
  database: footballDatabase,
  tabs: [
    { key: 'points', title: () => texts().maDaFoLeagueMainTabPoints, View: LeaguePointWidget },
    { key: 'schedule', title: () => texts().maDaFoLeagueMainTabSchedule, View: LeagueScheduleWidget },
    {
      key: 'rq',
      title: () => texts().maDaFoLeagueMainTabRq,
      // Both tabs with betting lines depend on this flag, here and in the `zjq` entry. The other
      // tabs have no such condition.
      isOffered: ({ isOpenDatabaseOddsData }) => isOpenDatabaseOddsData,
      View: LeagueLetGoalWidget,
    },
    {
      key: 'zjq',
      title: () => texts().maDaFoLeagueMainTabZjq,
      isOffered: ({ isOpenDatabaseOddsData }) => isOpenDatabaseOddsData,
      View: LeagueOverUnderWidget,
    },
    { key: 'scorer', title: () => texts().maDaFoLeagueMainTabScorer, View: LeagueShooterRankingWidget },
  ],
  Cup: FootballCupWidget,
  openedEvents: {
    [LeagueType.league]: UmengEventType.league_detail,
    [LeagueType.cup]: UmengEventType.cup_detail,
  },
}

/** The page of a football league or cup. */
export function FootballDetailMainPage({ leagueId }: { leagueId: number }) {
  const index = useService(FootballDatabaseContentService)
  const recentViewed = useService(IFootballDataBaseRecentViewedService)
  useEffect(() => {
    // Without a loaded index this is undefined, which counts as not listed, so an id that the
    // index doesn't confirm isn't recorded.
    const isListed = index.contentSubject.value?.leagueList.some(({ id }) => id === leagueId)
    if (isListed) recentViewed.add(leagueId)
  }, [index, recentViewed, leagueId])
  return <DetailMainPage sport={footballLeaguePage} leagueId={leagueId} />
}
