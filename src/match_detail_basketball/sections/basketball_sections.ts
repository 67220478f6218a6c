/*
 * Describes the sections of the live tab and of the analysis tab as plain data. Each entry joins a
 * value with a function that gives its title, and some also name a condition in `needs`. The
 * unions type the values of the two tables, and the module of this package registers both tables
 * for personalization.
 */
import { currentTexts } from '#/core/intl/texts.ts'
import { basketballMatches } from '#/match/basketball_matches.ts'
import { matchSectionTexts } from '#/match_detail/intl/match_section_texts.ts'
import { matchStorageKey } from '#/match_detail/match_storage_key.ts'
import type { TabSections } from '#/match_detail/sections/personalization_type.ts'
import { basketballSectionTexts } from '#/match_detail_basketball/intl/basketball_section_texts.ts'

/**
 * Looks the texts up at each call and not once at import, so that a title follows the language in
 * use at that moment.
 */
const texts = () => currentTexts(basketballSectionTexts)

/**
 * A new live section needs its value here and an entry in `types` below.
 */
export type BasketballMatchDetailNowType =
  'score' | 'odds' | 'matchProcess' | 'matchEvent' | 'teamData' | 'teamStatistic'

/**
 * Only `odds` has a condition here. The other five entries have no `needs`.
 */
export const basketballEventSections: TabSections<BasketballMatchDetailNowType> = {
  page: 'basketballEventPage',
  typeName: 'BasketballMatchDetailNowType',
  collapseKey: matchStorageKey(basketballMatches, 'basketballNowCollapse'),
  types: [
    { value: 'score', text: () => texts().maDeBaMatchKaironTitle },
    { value: 'odds', text: () => texts().maDeBaMatchNowOddsTitle, needs: 'isOpenLiveOdds' },
    { value: 'matchProcess', text: () => texts().maDeBaNowMatchProcessTitle },
    { value: 'matchEvent', text: () => texts().maDeBaMatchNowMatchEventTitle },
    { value: 'teamData', text: () => texts().maDeBaNowTeamDataTitle },
    { value: 'teamStatistic', text: () => texts().maDeBaNowStatisticTitle },
  ],
}

/**
 * A union has no order, so the array below is the only place that holds one.
 */
export type BasketballMatchDetailAnalysisType =
  | 'jcOdds'
  | 'leaguePoints'
  | 'vsMatches'
  | 'nearMatches'
  | 'leaguePanLu'
  | 'sameHistoryTrend'
  | 'futureMatches'
  | 'injury'
  | 'lineup'
  | 'mediaRecommend'
  | 'cupPoints'

/**
 * Its own `collapseKey` keeps this tab's stored state from overwriting that of the live tab. Four
 * of the eleven entries have a condition in `needs`, and `futureMatches` takes its title from the
 * texts shared by the sports.
 */
export const basketballAnalysisSections: TabSections<BasketballMatchDetailAnalysisType> = {
  page: 'basketballAnalysisPage',
  typeName: 'BasketballMatchDetailAnalysisType',
  collapseKey: matchStorageKey(basketballMatches, 'basketballAnalysisCollapse'),
  types: [
    { value: 'jcOdds', text: () => texts().maDeBaAnalysisJcOddsTitle, needs: 'isOpenPreMatchOdds' },
    { value: 'leaguePoints', text: () => texts().maDeBaAnalysisLeguePointsTitle },
    { value: 'vsMatches', text: () => texts().maDeBaAnalysisVsMatchesTitle },
    { value: 'nearMatches', text: () => texts().maDeBaAnalysisNearMatchesTitle },
    {
      value: 'leaguePanLu',
      text: () => texts().maDeBaAnalysisLeaguePanLuTitle,
      needs: 'isOpenLeagueOddsTrend',
    },
    {
      value: 'sameHistoryTrend',
      text: () => texts().maDeBaAnalysisSameHistoryTrendTitle,
      needs: 'isOpenSameHistoryTrend',
    },
    { value: 'futureMatches', text: () => currentTexts(matchSectionTexts).maDeAnalysisFutureMatchesTitle },
    { value: 'injury', text: () => texts().maDeBaAnalysisInjuryTitle },
    { value: 'lineup', text: () => texts().maDeBaAnalysisLineupTitle },
    {
      value: 'mediaRecommend',
      text: () => texts().maDeBaAnalysisMediaRecommendTitle,
      needs: 'isOpenMediaAnalysis',
    },
    { value: 'cupPoints', text: () => texts().maDeBaAnalysisCupPointsTitle },
  ],
}
