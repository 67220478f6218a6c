/*
 * Assembles the sections that show figures about teams, league, cup and referee, together with the
 * media's opinion. Everything comes from the one page content, read once in `useTableSections`;
 * larger parts go to widgets of their own, while `Features`, `Rounds` and `CupPoints` lay out
 * simple tables here. The filter choices belong to the bloc and are handed both to the control of
 * a section and to its body, which is how a box in the title changes the table below it.
 */
import { useMemo } from 'react'
import { useLanguage } from '#/core/contract/use_language.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { average, count } from '#/match_detail/analysis/figure_columns.ts'
import { FilterBox } from '#/match_detail/analysis/filter_controls.tsx'
import { NameCell } from '#/match_detail/analysis/name_cell.tsx'
import { SameHistoryTable } from '#/match_detail/analysis/same_history_table.tsx'
import type { MatchSection } from '#/match_detail/sections/match_sections.tsx'
import {
  DataCompareControls,
  DataCompareWidget,
} from '#/match_detail_football/analysis/data_compare_widget.tsx'
import { LeaguePointsWidget } from '#/match_detail_football/analysis/league_points_widget.tsx'
import { LeagueTrendWidget } from '#/match_detail_football/analysis/league_trend_widget.tsx'
import type { MatchDetailAnalysisBloc } from '#/match_detail_football/analysis/match_detail_analysis_bloc.ts'
import { isKnown, RefereeWidget } from '#/match_detail_football/analysis/referee_widget.tsx'
import { useAnalysisTeams } from '#/match_detail_football/analysis/use_analysis_teams.ts'
import { footballAnalysisTexts } from '#/match_detail_football/intl/football_analysis_texts.ts'
import type {
  VqCupPoints_VqPoint,
  VqLeagueStatistics_VqRoundStatistics,
  VqMatchFeature_VqFeature,
} from '#/match_detail_football/protos/analysis_pb.ts'
import { fileLanguages } from '#/match_detail_football/service/file_language.ts'
import { type Column, DataTable } from '#/ui/view_kit/list/data_table.tsx'
import { withTitles } from '#/ui/view_kit/list/with_titles.ts'
import styles from './use_table_sections.module.css'

/**
 * These names are the keys of the returned record, so a name added here does not compile until
 * `useTableSections` returns a section for it.
 */
type TableSection =
  | 'leaguePoints'
  | 'matchFeature'
  | 'mediaAnalysis'
  | 'dataCompare'
  | 'leagueDataStatistic'
  | 'leagueTrend'
  | 'sameHistoryTrend'
  | 'cupPoints'
  | 'referee'

/**
 * True as soon as one list has an entry; undefined and empty lists count alike.
 * `hasRows(undefined, [], [1])` is true, and a call without lists is false.
 */
const hasRows = (...lists: readonly (readonly unknown[] | undefined)[]) => lists.some((list) => list?.length)

/** The sections with figures about the teams and their league, and with the opinions of the media. */
export function useTableSections(bloc: MatchDetailAnalysisBloc): Record<TableSection, MatchSection> {
  const texts = useTexts(footballAnalysisTexts)
  const language = useLanguage()
  const page = useSubject(bloc.load.page.content)
  const teams = useAnalysisTeams(bloc)
  const { tableFilters: filters } = bloc
  // Without content these parts are undefined. Bodies guarded with `&&` are then undefined too,
  // while the simple tables get the empty lists below.
  const { currentPoints, leaguePanlu, constract, theSamePanKou, referee } = page ?? {}
  const features = page?.matchFeature?.features ?? []
  // The recommendations are kept by language, and `fileLanguages` translates the app's language
  // into their key. A missing or empty text gives no section data.
  const opinion = page?.xinShuiRecommend?.recommend[fileLanguages[language]]
  const rounds = page?.leagueStatistics?.statisticses ?? []
  const cupPoints = page?.cupPoints?.points ?? []
  // `hasData` looks at the full and the half lists together and ignores the filters. With rows for
  // the half alone the section still has data, and ticking a box cannot make the section and its
  // own box disappear. `dataCompare` likewise joins both of its groups before looking for rows.
  return {
    leaguePoints: {
      control: (
        <FilterBox
          title={texts.maDeFoAnalysisLeaguePointsFilterTypeIsHalf}
          choice={filters.leaguePointsIsHalf}
        />
      ),
      hasData: hasRows(
        currentPoints?.homePoints?.points,
        currentPoints?.awayPoints?.points,
        currentPoints?.halfHomePoints?.points,
        currentPoints?.halfAwayPoints?.points,
      ),
      body: currentPoints && (
        <LeaguePointsWidget points={currentPoints} isHalf={filters.leaguePointsIsHalf} {...teams} />
      ),
    },
    matchFeature: { hasData: hasRows(features), body: <Features features={features} /> },
    mediaAnalysis: { hasData: Boolean(opinion), body: <p className={styles.opinion}>{opinion}</p> },
    dataCompare: {
      control: <DataCompareControls filters={filters} />,
      hasData: hasRows(
        ...[...(constract?.normal ?? []), ...(constract?.theSame ?? [])].map((it) => it.datas),
      ),
      body: constract && <DataCompareWidget comparison={constract} filters={filters} />,
    },
    leagueDataStatistic: { hasData: hasRows(rounds), body: <Rounds rounds={rounds} /> },
    leagueTrend: {
      control: (
        <FilterBox title={texts.maDeFoAnalysisLeagueTrendFilterType} choice={filters.leagueTrendIsHalf} />
      ),
      hasData: hasRows(
        leaguePanlu?.homePanlus?.panlus,
        leaguePanlu?.awayPanlus?.panlus,
        leaguePanlu?.homeHalfPanlus?.panlus,
        leaguePanlu?.awayHalfPanlus?.panlus,
      ),
      body: leaguePanlu && (
        <LeagueTrendWidget trend={leaguePanlu} isHalf={filters.leagueTrendIsHalf} {...teams} />
      ),
    },
    sameHistoryTrend: {
      hasData: hasRows(
        theSamePanKou?.homeMatches?.letgoalMatches,
        theSamePanKou?.awayMatches?.letgoalMatches,
      ),
      body: [teams.home, teams.away].map((team) => {
        // The side makes the key, so `away` reads `awayMatches`. The name sent with the matches
        // goes before the one from the header, and an empty name falls back too. A team without
        // matches still gets its table, with no rows.
        const own = theSamePanKou?.[`${team.side}Matches`]
        return (
          <SameHistoryTable
            key={team.side}
            team={{ ...team, name: own?.teamName || team.name }}
            matches={own?.letgoalMatches ?? []}
            line="letgoal"
            columns={sameHistoryColumns}
            titles={texts.maDeFoAnalysisSameHistoryTrendSubTitles}
          />
        )
      }),
    },
    cupPoints: { hasData: hasRows(cupPoints), body: <CupPoints points={cupPoints} /> },
    referee: {
      hasData: referee !== undefined && isKnown(referee),
      body: referee && <RefereeWidget statistics={referee} {...teams} />,
    },
  }
}

/**
 * `as const` keeps the literal names; without it the type would widen to `string[]`. Standing
 * below the hook is fine, since the module has been evaluated by the time the hook runs.
 */
const sameHistoryColumns = ['date', 'league', 'home', 'score', 'away', 'result'] as const

/**
 * The title asks for a share of 2, and the three figures leave theirs to the default. Their
 * colours come from CSS variables, so they follow the stylesheet.
 */
const featureColumns: readonly Column<VqMatchFeature_VqFeature>[] = [
  { share: 2, cell: ({ title }) => title },
  { cell: ({ win }) => <span style={{ color: 'var(--win-color)' }}>{win}</span> },
  { cell: ({ draw }) => <span style={{ color: 'var(--draw-color)' }}>{draw}</span> },
  { cell: ({ loss }) => <span style={{ color: 'var(--loss-color)' }}>{loss}</span> },
]

/**
 * The features carry no id that is used here, so the position serves as key. Cells that kept state
 * of their own would need a steadier one, as a reordered list would hand that state to other rows.
 */
const Features = ({ features }: { features: readonly VqMatchFeature_VqFeature[] }) => (
  <DataTable columns={featureColumns} rows={features} rowKey={(_, index) => index} rowHeight={30} />
)

function Rounds({ rounds }: { rounds: readonly VqLeagueStatistics_VqRoundStatistics[] }) {
  const { maDeFoAnalysisLeagueDataStatisticSubTitles: titles } = useTexts(footballAnalysisTexts)
  // Titles and columns are two separate lists that `withTitles` puts together, so a column added,
  // removed or moved here needs the same change in the texts. The memo keeps the columns until the
  // titles change, for instance with the language.
  const columns = useMemo(
    () =>
      withTitles<VqLeagueStatistics_VqRoundStatistics>(titles, [
        count('round'),
        count('shang'),
        count('zou'),
        count('xia'),
        count('big'),
        count('ou'),
        count('small'),
        average('avgCorner', 3),
        average('avgYellowCard', 3),
      ]),
    [titles],
  )
  return <DataTable columns={columns} rows={rounds} rowKey={(_, index) => index} rowHeight={30} />
}

function CupPoints({ points }: { points: readonly VqCupPoints_VqPoint[] }) {
  const { maDeFoAnalysisCupPointsSubTitles: titles } = useTexts(footballAnalysisTexts)
  // The team name needs a cell of its own and gets the largest share, 8. The columns from `total`
  // to `goalNet` take 2, while `rank` and `points` keep the default of `count`.
  const columns = useMemo(
    () =>
      withTitles<VqCupPoints_VqPoint>(titles, [
        count('rank'),
        { share: 8, cell: ({ teamName }) => <NameCell>{teamName}</NameCell> },
        count('total', 2),
        count('win', 2),
        count('draw', 2),
        count('loss', 2),
        count('goalGet', 2),
        count('goalLoss', 2),
        count('goalNet', 2),
        count('points'),
      ]),
    [titles],
  )
  // With the position as key, two teams on the same rank do not clash.
  return <DataTable columns={columns} rows={points} rowKey={(_, index) => index} rowHeight={30} />
}
