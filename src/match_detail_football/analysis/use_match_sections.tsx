/*
 * Builds the sections with past and coming matches from the content of the analysis page.
 * `useMatchSections` takes the lists out of the page, and `Meetings` and `LastMatches` add the
 * odds, which arrive by requests of their own. Both end in `Matches`, which joins matches and odds
 * before the widget filters them. The boxes and menus are given the same filter objects that
 * `Matches` reads, so a choice reaches the list through its subjects and not through props.
 */
import { useMemo } from 'react'
import { useOpenControl } from '#/core/contract/use_open_control.ts'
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
import { VsDataCountType, VsDataOddsCompanyType, VsDataOddsType } from '#/match_detail/type/vs_data_types.ts'
import {
  footballVsData,
  toFootballVsDataModel,
  withResults,
} from '#/match_detail_football/analysis/football_vs_data.ts'
import {
  type FootballVsDataFilters,
  useVsDataFilter,
} from '#/match_detail_football/analysis/football_vs_data_filters.ts'
import type { MatchDetailAnalysisBloc } from '#/match_detail_football/analysis/match_detail_analysis_bloc.ts'
import { useAnalysisTeams } from '#/match_detail_football/analysis/use_analysis_teams.ts'
import { footballAnalysisTexts } from '#/match_detail_football/intl/football_analysis_texts.ts'
import { footballLiveTexts } from '#/match_detail_football/intl/football_live_texts.ts'
import type {
  VqNearMatches_VqTeamVsData,
  VqVsData,
  VqVsMatches,
  VqVsOddsData,
} from '#/match_detail_football/protos/analysis_pb.ts'

/**
 * The converters are made once for the module and not inside the hook, so renders share them.
 */
const toFutureMatches = convertOnce(toFutureMatchesModel)
/**
 * Puts `matches2` behind `matches`: lists of 3 and 2 become one of 5, neither sorted nor cleared
 * of duplicates.
 */
const allMeetings = convertOnce(({ matches, matches2 }: VqVsMatches) => [...matches, ...matches2])
/**
 * One shared empty list keeps its identity between renders. A fresh `[]` in its place would change
 * the dependencies of the `useMemo` in `Matches` on every render.
 */
const none: readonly never[] = []

/** The sections with both teams' earlier matches and their next ones. */
export function useMatchSections(
  bloc: MatchDetailAnalysisBloc,
): Record<'vsMatches' | 'nearMatches' | 'futureMatches', MatchSection> {
  // Before there is content, `{}` leaves the three parts undefined. The sections are returned all
  // the same, with `hasData` false.
  const { vsMatches, nearMatches, future3Matches } = useSubject(bloc.load.page.content) ?? {}
  const { home, away } = useAnalysisTeams(bloc)
  const { vsMatchesFilters, nearMatchesFilters } = bloc
  const meetings = vsMatches ? allMeetings(vsMatches) : none
  const { homeMatches, awayMatches } = nearMatches ?? {}
  const next = future3Matches && toFutureMatches(future3Matches)
  // The match counts of both teams are added up, so 3 matches for one team and 0 for the other
  // still count as data. `futureMatches` has no control, and its body stays undefined until its
  // part of the page is there.
  return {
    vsMatches: {
      control: <Boxes filters={vsMatchesFilters} />,
      hasData: meetings.length > 0,
      body: (
        <>
          <Filters filters={vsMatchesFilters} />
          <Meetings bloc={bloc} matches={meetings} team={home} />
        </>
      ),
    },
    nearMatches: {
      control: <Boxes filters={nearMatchesFilters} />,
      hasData: (homeMatches?.matches.length ?? 0) + (awayMatches?.matches.length ?? 0) > 0,
      body: (
        <>
          <Filters filters={nearMatchesFilters} />
          <LastMatches bloc={bloc} last={homeMatches} team={home} />
          <LastMatches bloc={bloc} last={awayMatches} team={away} />
        </>
      ),
    },
    futureMatches: {
      hasData: next !== undefined && next.home.matches.length + next.away.matches.length > 0,
      body: next && <FutureMatchesWidget matches={next} homeName={home.name} awayName={away.name} />,
    },
  }
}

function Boxes({ filters }: { filters: FootballVsDataFilters }) {
  const texts = useTexts(footballAnalysisTexts)
  return (
    <>
      <FilterBox title={texts.maDeFoAnalysisVsDataFilterTypeSameHomeAway} choice={filters.sameHomeAway} />
      <FilterBox title={texts.maDeFoAnalysisVsDataFilterTypeSameMatch} choice={filters.sameLeague} />
    </>
  )
}

const { five, ten, fifteen, twenty, thirty } = VsDataCountType
const { crown, bet365 } = VsDataOddsCompanyType

/**
 * The menu for the company labels whatever is not `crown` as the other company. That fits the two
 * items listed; a third would need a label of its own.
 */
function Filters({ filters }: { filters: FootballVsDataFilters }) {
  const { maDeFoAnalysisVsDataFilterTypeIsHalf } = useTexts(footballAnalysisTexts)
  const live = useTexts(footballLiveTexts)
  // Decides about the menus for company and odds type alone. Hiding them resets nothing: `Matches`
  // goes on reading the values chosen there.
  const { isOpenVsAndRecentOdds } = useOpenControl()
  return (
    <FilterRow>
      <FilterMenu
        choice={filters.count}
        items={[five, ten, fifteen, twenty, thirty]}
        textOf={VsDataCountType.text}
      />
      {isOpenVsAndRecentOdds && (
        <>
          <FilterMenu
            choice={filters.company}
            items={[crown, bet365]}
            textOf={(company) =>
              company === crown
                ? live.maDeFoEventLetGoalCompanyTypeSb
                : live.maDeFoEventLetGoalCompanyTypebet365
            }
          />
          <FilterMenu
            choice={filters.oddsType}
            items={[VsDataOddsType.first, VsDataOddsType.live]}
            textOf={VsDataOddsType.text}
          />
        </>
      )}
      <FilterBox title={maDeFoAnalysisVsDataFilterTypeIsHalf} choice={filters.isHalf} />
    </FilterRow>
  )
}

interface MeetingsProps {
  bloc: MatchDetailAnalysisBloc
  matches: readonly VqVsData[]
  team: AnalysisTeam
}

/**
 * The matches of the two teams against each other. Until the separate request for their odds is answered, the odds in
 * the page are used.
 */
function Meetings({ bloc, matches, team }: MeetingsProps) {
  const later = useSubject(bloc.vsMatchesOdds.content)?.odds ?? none
  const early = useSubject(bloc.load.page.content)?.vsMatches?.odds ?? none
  // An empty answer counts as none: with 0 later odds and 12 in the page the 12 are used, with 5
  // later ones just those 5. The two lists are not merged.
  const odds = later.length > 0 ? later : early
  return <Matches filters={bloc.vsMatchesFilters} matches={matches} odds={odds} team={team} />
}

interface LastMatchesProps {
  bloc: MatchDetailAnalysisBloc
  last: VqNearMatches_VqTeamVsData | undefined
  team: AnalysisTeam
}

function LastMatches({ bloc, last, team }: LastMatchesProps) {
  // The side makes the key, so `home` reads `homeMatches`. Unlike `Meetings`, this has no odds
  // from the page to fall back on, and the matches are shown with an empty list of odds until the
  // answer comes.
  const odds = useSubject(bloc.nearMatchesOdds.content)?.[`${team.side}Matches`]?.odds ?? none
  return (
    <>
      <TeamTitleBar>{last?.teamName || team.name}</TeamTitleBar>
      <Matches filters={bloc.nearMatchesFilters} matches={last?.matches ?? none} odds={odds} team={team} />
    </>
  )
}

interface MatchesProps {
  filters: FootballVsDataFilters
  matches: readonly VqVsData[]
  odds: readonly VqVsOddsData[]
  team: AnalysisTeam
}

function Matches({ filters, matches, odds, team }: MatchesProps) {
  const company = useSubject(filters.company.chosen)
  const type = useSubject(filters.oddsType.chosen)
  // The results depend on the chosen company and odds type, so a change of either works them out
  // again. The number of matches and the boxes are not among the dependencies, as they act later,
  // in the filter given to the widget.
  const settled = useMemo(
    () => withResults(matches.map(toFootballVsDataModel), odds, company, type),
    [matches, odds, company, type],
  )
  // `useVsDataFilter` is a hook although it is called within the props, so no early return may
  // come before this line.
  return (
    <VsDataWidget sport={footballVsData} matches={settled} team={team} filter={useVsDataFilter(filters)} />
  )
}
