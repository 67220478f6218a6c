/*
 * Describes the sections of two football tabs, events and analysis: their order in the list, their
 * titles and the flags that some of them need. Each tab has a union type of its section names and
 * a list with an entry for each name. Titles are functions that look up the texts when called, so
 * the lists can be built once while the module loads. Each list also carries its page name and its
 * own key for stored collapse state.
 */
import { currentTexts } from '#/core/intl/texts.ts'
import { footballMatches } from '#/match/football_matches.ts'
import { matchSectionTexts } from '#/match_detail/intl/match_section_texts.ts'
import { matchStorageKey } from '#/match_detail/match_storage_key.ts'
import type { TabSections } from '#/match_detail/sections/personalization_type.ts'
import { footballSectionTexts } from '#/match_detail_football/intl/football_section_texts.ts'

/**
 * The texts are looked up at each call and not kept in a constant, which would fix the titles to
 * whatever was current when the module loaded.
 */
const texts = () => currentTexts(footballSectionTexts)

/**
 * A name added here gets a title only through an entry in `footballEventSections`.
 */
export type FootballEventDataType =
  | 'events'
  | 'matchProcess'
  | 'handicap'
  | 'overUnder'
  | 'corner'
  | 'matchStatistic'
  | 'technicalStatistic'
  | 'goalMiss'
  | 'halfFull'

/**
 * `typeName` repeats the name of the type as a string, so renaming the type doesn't change it.
 * `needs` names a flag that the section depends on: handicap and over/under share
 * `isOpenLiveOdds`, corners have a flag of their own, and the other six sections name none.
 */
export const footballEventSections: TabSections<FootballEventDataType> = {
  page: 'footballEventPage',
  typeName: 'FootballEventDataType',
  collapseKey: matchStorageKey(footballMatches, 'footballEventCollapse'),
  types: [
    { value: 'events', text: () => texts().maDeFoEventTitle },
    { value: 'matchProcess', text: () => texts().maDeFoEventTitleProcess },
    { value: 'handicap', text: () => texts().maDeFoEventLetGoalOddsTitle, needs: 'isOpenLiveOdds' },
    { value: 'overUnder', text: () => texts().maDeFoEventOverUnderOddsTitle, needs: 'isOpenLiveOdds' },
    { value: 'corner', text: () => texts().maDeFoEventCornerTitle, needs: 'isOpenCornerTrend' },
    { value: 'matchStatistic', text: () => texts().maDeFoEventTitleMatchStatistic },
    { value: 'technicalStatistic', text: () => texts().maDeFoEventTitleTechnicalStatistic },
    { value: 'goalMiss', text: () => texts().maDeFoEventGoalMissTitle },
    { value: 'halfFull', text: () => texts().maDeFoHalfFullStatisticTitle },
  ],
}

/**
 * These names are separate from those of the events tab, and so are the entries that give them
 * titles.
 */
export type FootballAnalysisDataType =
  | 'crownOdds'
  | 'jcOdds'
  | 'leaguePoints'
  | 'vsMatches'
  | 'nearMatches'
  | 'matchFeature'
  | 'mediaAnalysis'
  | 'dataCompare'
  | 'leagueDataStatistic'
  | 'leagueTrend'
  | 'sameHistoryTrend'
  | 'futureMatches'
  | 'cupPoints'
  | 'referee'
  | 'matchProbability'

/**
 * Six of the fifteen sections name a flag in `needs`; the two kinds of odds at the top share one.
 * The title of `futureMatches` comes from the texts shared by match details, while the others come
 * from the football texts. The collapse key differs from that of the events tab, so the two states
 * don't overwrite each other.
 */
export const footballAnalysisSections: TabSections<FootballAnalysisDataType> = {
  page: 'footballAnalysisPage',
  typeName: 'FootballAnalysisDataType',
  collapseKey: matchStorageKey(footballMatches, 'footballAnalysisCollapse'),
  types: [
    { value: 'crownOdds', text: () => texts().maDeFoAnalysisCrownOddsTitle, needs: 'isOpenPreMatchOdds' },
    { value: 'jcOdds', text: () => texts().maDeFoAnalysisJcOddsTitle, needs: 'isOpenPreMatchOdds' },
    { value: 'leaguePoints', text: () => texts().maDeFoAnalysisLeguePointsTitle },
    { value: 'vsMatches', text: () => texts().maDeFoAnalysisVsMatchesTitle },
    { value: 'nearMatches', text: () => texts().maDeFoAnalysisNearMatchesTitle },
    { value: 'matchFeature', text: () => texts().maDeFoAnalysisMatchFeatureTitle },
    {
      value: 'mediaAnalysis',
      text: () => texts().maDeFoAnalysisMediaAnalysisTitle,
      needs: 'isOpenMediaAnalysis',
    },
    { value: 'dataCompare', text: () => texts().maDeFoAnalysisDataCompareTitle },
    { value: 'leagueDataStatistic', text: () => texts().maDeFoAnalysisLeagueDataStatisticTitle },
    {
      value: 'leagueTrend',
      text: () => texts().maDeFoAnalysisLeagueTrendTitle,
      needs: 'isOpenLeagueOddsTrend',
    },
    {
      value: 'sameHistoryTrend',
      text: () => texts().maDeFoAnalysisSameHistoryTrendTitle,
      needs: 'isOpenSameHistoryTrend',
    },
    { value: 'futureMatches', text: () => currentTexts(matchSectionTexts).maDeAnalysisFutureMatchesTitle },
    { value: 'cupPoints', text: () => texts().maDeFoAnalysisCupPointsTitle },
    { value: 'referee', text: () => texts().maDeFoAnalysisRefereeTitle },
    {
      value: 'matchProbability',
      text: () => texts().maDeFoMatchProbabilityTitle,
      needs: 'isOpenMatchProbability',
    },
  ],
}
