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
import { IFootballDataBaseRecentViewedService } from '#/match_database_football/recent_viewed.ts'
import { UnfinishedPage } from '#/ui/view_kit/load_state/unfinished_page.tsx'

const texts = () => currentTexts(footballLeagueTexts)

const footballLeaguePage: LeaguePageSport = {
  database: footballDatabase,
  tabs: [
    { key: 'points', title: () => texts().maDaFoLeagueMainTabPoints, View: UnfinishedPage },
    { key: 'schedule', title: () => texts().maDaFoLeagueMainTabSchedule, View: UnfinishedPage },
    {
      key: 'rq',
      title: () => texts().maDaFoLeagueMainTabRq,
      isOffered: ({ isOpenDatabaseOddsData }) => isOpenDatabaseOddsData,
      View: UnfinishedPage,
    },
    {
      key: 'zjq',
      title: () => texts().maDaFoLeagueMainTabZjq,
      isOffered: ({ isOpenDatabaseOddsData }) => isOpenDatabaseOddsData,
      View: UnfinishedPage,
    },
    { key: 'scorer', title: () => texts().maDaFoLeagueMainTabScorer, View: UnfinishedPage },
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
    const isListed = index.contentSubject.value?.leagueList.some(({ id }) => id === leagueId)
    if (isListed) recentViewed.add(leagueId)
  }, [index, recentViewed, leagueId])
  return <DetailMainPage sport={footballLeaguePage} leagueId={leagueId} />
}
