/*
 * Turns the loaded analysis page into three sections: the two teams' meetings, each team's recent
 * matches and their coming ones. useMatchSections reads the page content and the team names, then
 * pairs each list with a control, a hasData flag and a body. The meetings and the recent matches
 * each have filters of their own in the bloc, and one filters object is handed to the control, to
 * Filters and to Matches. So a choice made in the filter row reaches the list through that shared
 * object, not through props passed between them.
 */
import { useTexts } from '#/core/intl/texts.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { AnalysisTeam } from '#/match_detail/analysis/analysis_team.ts'
import { FilterBox, FilterMenu, FilterRow } from '#/match_detail/analysis/filter_controls.tsx'
import { toFutureMatchesModel } from '#/match_detail/analysis/future_matches_model.ts'
import { FutureMatchesWidget } from '#/match_detail/analysis/future_matches_widget.tsx'
import { TeamTitleBar } from '#/match_detail/analysis/team_title_bar.tsx'
import { VsDataWidget } from '#/match_detail/analysis/vs_data_widget.tsx'
import { convertOnce } from '#/match_detail/live/keep_same.ts'
import type { MatchSection } from '#/match_detail/sections/match_sections.tsx'
import { MatchStateKind } from '#/match_detail/type/match_state_kind.ts'
import { SectionSwitch } from '#/match_detail/view/section_switch.tsx'
import type { BasketballMatchDetailAnalysisBloc } from '#/match_detail_basketball/analysis/basketball_match_detail_analysis_bloc.ts'
import {
  basketballVsData,
  toBasketballVsDataModel,
} from '#/match_detail_basketball/analysis/basketball_vs_data.ts'
import {
  BasketballVSDataMatchType,
  BasketballVsDataCountType,
  type BasketballVsDataFilters,
  useOfferedPeriods,
  useVsDataFilter,
} from '#/match_detail_basketball/analysis/basketball_vs_data_filters.ts'
import { useAnalysisTeams } from '#/match_detail_basketball/analysis/use_analysis_teams.ts'
import { basketballAnalysisTexts } from '#/match_detail_basketball/intl/basketball_analysis_texts.ts'
import type { VqVsData } from '#/match_detail_basketball/protos/analysis_pb.ts'

/**
 * Wrapped once at module level, so that each render calls the same function. A wrapper made inside
 * the hook would be a new one on each render and could keep nothing from the last.
 */
const toFutureMatches = convertOnce(toFutureMatchesModel)

/** The sections with both teams' earlier matches and their next ones. */
export function useMatchSections(
  bloc: BasketballMatchDetailAnalysisBloc,
): Record<'vsMatches' | 'nearMatches' | 'futureMatches', MatchSection> {
  const { maDeBaAnalysisVsDataSameHomeAway } = useTexts(basketballAnalysisTexts)
  // Until the page has content, the empty object leaves all three parts undefined. The lists below
  // then become empty and each section reports that it has no data.
  const { vsMatches, nearMatches, future3Matches } = useSubject(bloc.load.page.content) ?? {}
  const { home, away } = useAnalysisTeams(bloc)
  const { vsMatchesFilters, nearMatchesFilters } = bloc

  // The meetings come in two lists, and either may be missing. They are joined with those of
  // matches first, so 3 and 2 entries make one list of 5.
  const meetings = [...(vsMatches?.matches ?? []), ...(vsMatches?.matches2 ?? [])]
  const ofHome = nearMatches?.homeMatches?.matches ?? []
  const ofAway = nearMatches?.awayMatches?.matches ?? []
  const next = future3Matches && toFutureMatches(future3Matches)
  // Takes the filters as an argument because two sections use it. Switching it for the meetings
  // leaves the recent matches as they are.
  const sameHomeAway = (filters: BasketballVsDataFilters) => (
    <FilterBox title={maDeBaAnalysisVsDataSameHomeAway} choice={filters.sameHomeAway} />
  )
  // hasData counts the matches before filtering, so a filter that leaves no row doesn't make a
  // section count as empty. For the recent matches one team is enough: 0 at home and 4 away give
  // true, and both title bars are still in the body.
  return {
    vsMatches: {
      control: sameHomeAway(vsMatchesFilters),
      hasData: meetings.length > 0,
      body: (
        <>
          <Filters filters={vsMatchesFilters} />
          <Matches filters={vsMatchesFilters} matches={meetings} team={home} />
        </>
      ),
    },
    nearMatches: {
      control: sameHomeAway(nearMatchesFilters),
      hasData: ofHome.length + ofAway.length > 0,
      body: (
        <>
          <Filters filters={nearMatchesFilters} />
          <TeamTitleBar>{home.name}</TeamTitleBar>
          <Matches filters={nearMatchesFilters} matches={ofHome} team={home} />
          <TeamTitleBar>{away.name}</TeamTitleBar>
          <Matches filters={nearMatchesFilters} matches={ofAway} team={away} />
        </>
      ),
    },
    futureMatches: {
      hasData: next !== undefined && next.home.matches.length + next.away.matches.length > 0,
      body: next && <FutureMatchesWidget matches={next} homeName={home.name} awayName={away.name} />,
    },
  }
}

const { sameMatch, all } = BasketballVSDataMatchType
const { last10, last20 } = BasketballVsDataCountType

/**
 * The row of choices above a list. It writes to the filters object it is given and passes nothing
 * back, so it must get the same object as the Matches next to it.
 */
function Filters({ filters }: { filters: BasketballVsDataFilters }) {
  const texts = useTexts(basketballAnalysisTexts)
  const { count, matchType } = filters
  // The selected period and those on offer are taken from one call, so that they belong together.
  // A new choice goes to filters.period.
  const { period, periods } = useOfferedPeriods(filters)
  // Keyed by period, since the switch below looks up a title for each period on offer. A further
  // period needs an entry here too.
  const periodTitles = {
    [MatchStateKind.full]: texts.maDeBaAnalysisVsDataTypeFull,
    [MatchStateKind.half]: texts.maDeBaAnalysisVsDataTypeHalf,
    [MatchStateKind.quarter1]: texts.maDeBaAnalysisVsDataTypeQuarter1,
  }
  return (
    <FilterRow>
      <FilterMenu choice={count} items={[last10, last20]} textOf={texts.maDeBaAnalysisVsDataCount} />
      <FilterMenu
        choice={matchType}
        items={[sameMatch, all]}
        textOf={(type) =>
          type === all
            ? texts.maDeBaAnalysisVsDataMatchTypeOfAll
            : texts.maDeBaAnalysisVsDataMatchTypeOfSameMatch
        }
      />
      <SectionSwitch
        label={texts.maDeBaAnalysisVsDataTypeFull}
        choices={periods.map((it) => [it, periodTitles[it]])}
        value={period}
        onChanged={filters.period.choose}
      />
    </FilterRow>
  )
}

interface MatchesProps {
  filters: BasketballVsDataFilters
  matches: readonly VqVsData[]
  team: AnalysisTeam
}

/**
 * It calls a hook, so it must be rendered as a component. The converter is passed straight to map,
 * which also hands it the index; a second parameter added to it would receive that number.
 */
const Matches = ({ filters, matches, team }: MatchesProps) => (
  <VsDataWidget
    sport={basketballVsData}
    matches={matches.map(toBasketballVsDataModel)}
    team={team}
    filter={useVsDataFilter(filters)}
  />
)
