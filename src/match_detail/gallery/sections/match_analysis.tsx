/*
 * Shows the tables and filters of a match's analysis in the gallery, fed with invented teams and
 * results. Colours are installed on import, then the sample rows are built once and shared by the
 * examples. Most examples only pass props; the one of VsDataWidget also keeps the user's filter in
 * the app's storage and draws again when a choice changes. In the played matches, the row's index
 * also picks the results, so the first gets "赢" and "大"; a fourth row would need a fourth
 * character in both strings.
 */
import { useState } from 'react'
import { IStorage } from '#/framework/vq/storage.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { count, percentage, text } from '#/match_detail/analysis/figure_columns.ts'
import { FilterBox, FilterMenu, FilterRow } from '#/match_detail/analysis/filter_controls.tsx'
import { FutureMatchesWidget } from '#/match_detail/analysis/future_matches_widget.tsx'
import { LeagueTrendTable } from '#/match_detail/analysis/league_trend_table.tsx'
import { OpeningOddsTable } from '#/match_detail/analysis/opening_odds_table.tsx'
import { PriceGrid } from '#/match_detail/analysis/price_grid.tsx'
import { TeamTable } from '#/match_detail/analysis/team_table.tsx'
import { TeamTitleBar } from '#/match_detail/analysis/team_title_bar.tsx'
import { toVsDataModel } from '#/match_detail/analysis/vs_data_model.ts'
import { type VsDataSport, VsDataWidget } from '#/match_detail/analysis/vs_data_widget.tsx'
import { KeptChoice } from '#/match_detail/kept_choice.ts'
import { getMatchDetailTheme } from '#/match_detail/theme.ts'
import { MatchStateKind } from '#/match_detail/type/match_state_kind.ts'
import { VsDataCountType } from '#/match_detail/type/vs_data_types.ts'
import { FootballMatchDetail } from '#/pages/match_detail_football.ts'
import type { Section } from '#/ui/gallery/section.ts'
import { installAreaThemes } from '#/ui/theme/theme.ts'
import { withTitles } from '#/ui/view_kit/list/with_titles.ts'

// When the gallery is opened by its address, the areas that load later haven't set their colours yet.
installAreaThemes([{ theme: { matchDetail: getMatchDetailTheme } }])

const { full, half } = MatchStateKind
/**
 * One name is long and one short, so the same tables show how they cope with both.
 */
const [longName, shortName] = ['Konstantinopel-Halnastede Athletic Wanderers', '客队']

/**
 * The titles are one string with commas between them, here six. String writes handicaps and totals
 * without any formatting: -0.5 stays "-0.5".
 */
const wording = {
  titles: '日期/时间,主场,比分,客场,让球,总进球',
  // The parameter hides the imported column builder of the same name. A count of 10 gives "近10场".
  count: (count: number) => `近${count}场`,
  win: '胜',
  draw: '平',
  loss: '负',
  winRate: '胜率',
  letGoalWinRate: '让胜率',
  overRate: '大率',
  handicap: String,
  total: String,
}
const sport: VsDataSport = {
  // Named as a hook because it is called while the widget draws, so hooks may be used in it. Here
  // it hands out the same object each time.
  useWording: () => wording,
  page: (matchId) => new FootballMatchDetail({ matchId }),
}

/** Each row has the home team's goals at the end and at half-time, then those of the other team. */
const matches = [
  [3, 1, 1, 1],
  [0, 0, 0, 0],
  [1, 0, 4, 2],
].map(([score = 0, halfScore = 0, otherScore = 0, otherHalfScore = 0], index) =>
  toVsDataModel(
    {
      id: index,
      leagueId: 1,
      leagueName: '英格兰超级联赛',
      matchTime: BigInt(1_790_000_000 - index * 7_000_000),
      homeTeam: { id: 1, name: longName, score, halfScore },
      awayTeam: { id: 2, name: shortName, score: otherScore, halfScore: otherHalfScore },
    },
    [{ kind: full, panKou: -0.5, result: '赢走输'[index]! }],
    [{ kind: full, panKou: 2.5, result: '大小大'[index]! }],
  ),
)

/**
 * The time is a plain number near 1.8 trillion, whereas the played matches above take a BigInt
 * near 1.8 billion. The two can't be exchanged without converting both type and scale.
 */
const next = {
  id: 1,
  matchTime: 1_795_000_000_000,
  leagueName: '英超',
  homeTeamId: 1,
  homeTeam: longName,
  awayTeamId: 2,
  awayTeam: shortName,
  seperator: 12,
}

/**
 * Three titles for three columns, in the same order; a new column needs its title at the same
 * place. The type parameter lists the row's fields that the columns name. Both the team table and
 * the trend table use these columns.
 */
const record = withTitles<{ name: string; win: number; winScale: number }>('类型,胜,胜率', [
  text('name'),
  count('win'),
  percentage('winScale'),
])

const analysisSection: Section = {
  VsDataWidget: {
    use: 'Played matches and what they come to, for a team of this match. Each sport has one VsDataSport.',
    Example: () => {
      const storage = useService(IStorage)
      // The function passed to useState runs only when the example mounts. Building the choice in
      // the body would make a new one, with a new subject, at each drawing.
      const [isHalf] = useState(() => new KeptChoice<boolean>(storage, 'Example.isHalf', false))
      // Starts at ten unless a choice was kept under this key. Within the example, this name hides
      // the imported column builder.
      const [count] = useState(
        () => new KeptChoice(storage, 'Example.count', VsDataCountType.ten, VsDataCountType),
      )
      // Both subjects are read on every drawing: the hook stands in the condition, not in a
      // branch, so the order of hooks stays the same. A new choice in the menu or the box draws
      // the example again, and the widget gets a new filter. With the box unticked, the period is
      // full.
      const filter = {
        period: useSubject(isHalf.chosen) ? half : full,
        count: useSubject(count.chosen),
        isSameHomeAway: false,
      }
      return (
        <>
          <FilterRow>
            <FilterMenu
              choice={count}
              items={[VsDataCountType.five, VsDataCountType.ten]}
              textOf={VsDataCountType.text}
            />
            <FilterBox title="半场" choice={isHalf} />
          </FilterRow>
          <TeamTitleBar>{longName}</TeamTitleBar>
          <VsDataWidget sport={sport} matches={matches} team={{ id: 1, side: 'home' }} filter={filter} />
        </>
      )
    },
  },
  FutureMatchesWidget: {
    use: 'What both teams play next.',
    // The home team has one match to come and the other team an empty list, so both cases stand
    // together.
    Example: () => (
      <FutureMatchesWidget
        matches={{ home: { teamId: 1, matches: [next] }, away: { teamId: 2, matches: [] } }}
        homeName={longName}
        awayName={shortName}
      />
    ),
  },
  OpeningOddsTable: {
    use: 'Odds before a match: the first ones, then the latest.',
    // The second row has no first odds, only the latest. The odds are strings already, so their
    // decimals are fixed here.
    Example: () => (
      <OpeningOddsTable
        rows={[
          { label: '欧', first: ['1.23', '5.99', '10.88'], live: ['1.20', '6.33', '11.96'] },
          { label: '亚', live: ['0.87', '*球半/两球', '1.01'] },
        ]}
      />
    ),
  },
  PriceGrid: {
    use: 'All that can be bet on, each with its price.',
    // A price may be undefined, as in the last pair, while its label is still given.
    Example: () => (
      <PriceGrid
        title="主队"
        columns={3}
        prices={[
          ['1:0', 6.5],
          ['2:0', 7.25],
          ['胜其他', undefined],
        ]}
      />
    ),
  },
  TeamTable: {
    use: 'Figures of one team. The columns come from text, count, average and percentage.',
    Example: () => <TeamTable name={shortName} columns={record} rows={[]} />,
  },
  LeagueTrendTable: {
    use: 'The same, with how the last matches went.',
    // The row in panlus has the fields that the shared columns read: name, win and winScale.
    Example: () => (
      <LeagueTrendTable
        name={longName}
        trend={{
          teamName: longName,
          panlus: [{ name: '总', win: 12, winScale: 100 }],
          near6Letgoal: ['赢', '输', '走'],
          near6Ou: ['大', '小', '大'],
        }}
        columns={record}
        label="近六"
      />
    ),
  },
}
export default analysisSection
