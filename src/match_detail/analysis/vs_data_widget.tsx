/*
 * Shows the matches that a team has played, narrowed by a filter, and what they add up to.
 * VsDataWidget lets selectVsData choose the rows and count them in one go, so the tally covers
 * exactly the rows in the table. columnsOf describes the cells and Tally the line below. The sport
 * object brings the words and the page that a tap opens. Without the odds switch from the open
 * control, the columns of the two lines and the whole tally are left out.
 */
import { useMemo } from 'react'
import { useOpenControl } from '#/core/contract/use_open_control.ts'
import type { RouterPage } from '#/framework/vq_router2/router_page.ts'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import { PlayedTeamName } from '#/match_detail/analysis/name_cell.tsx'
import type { PanKouResultModel } from '#/match_detail/analysis/pan_kou_result_model.ts'
import { ResultTally, rateText, type TallyPart } from '#/match_detail/analysis/result_tally.tsx'
import { MatchDay, TwoLineCell } from '#/match_detail/analysis/two_line_cell.tsx'
import type { VsDataModel, VsDataTeam } from '#/match_detail/analysis/vs_data_model.ts'
import {
  type FocusTeam,
  resultOf,
  selectVsData,
  type VsDataFilter,
  type VsDataStatisticModel,
} from '#/match_detail/analysis/vs_data_selection.ts'
import { MatchDetailHelper } from '#/match_detail/helper/match_detail_helper.ts'
import { MatchStateKind } from '#/match_detail/type/match_state_kind.ts'
import { NoData } from '#/match_detail/view/no_data.tsx'
import { type Column, DataTable } from '#/ui/view_kit/list/data_table.tsx'
import { withTitles } from '#/ui/view_kit/list/with_titles.ts'
import { fitted } from '#/ui/view_kit/text/fitting_text.tsx'
import styles from './vs_data_widget.module.css'

/** The words that one sport uses in a list of played matches. */
export interface VsDataWording {
  /** The titles of the six columns, joined by commas. */
  readonly titles: string
  count(count: number): string
  readonly win: string
  /** Only sports with draws have it. */
  readonly draw?: string
  readonly loss: string
  readonly winRate: string
  readonly letGoalWinRate: string
  readonly overRate: string
  /** How a handicap and a total are written. */
  handicap(line: number): string
  /**
   * Like `handicap`, it is passed on as a bare function, so an implementation can't rely on
   * `this`.
   */
  total(line: number): string
}

/** What one sport brings to its lists of played matches. There is only one such object for each sport. */
export interface VsDataSport {
  /** Must give the same object until the language changes, or all rows are drawn again. */
  useWording(): VsDataWording
  page(matchId: number): RouterPage
}

interface Props {
  sport: VsDataSport
  matches: readonly VsDataModel[]
  team: FocusTeam
  filter: VsDataFilter
}

/** A list of matches that a team has played, with what they add up to. A tap opens the match. */
export function VsDataWidget({ sport, matches, team, filter }: Props) {
  const router = useRouter()
  const wording = sport.useWording()
  const hasOdds = useOpenControl().isOpenVsAndRecentOdds
  const { id } = team
  const { period } = filter
  const columns = useMemo(() => {
    // The columns of the two lines must stay last, because without odds only the first four are
    // kept. The titles are given out before the cut, so the wording has all six in either case.
    const all = columnsOf(wording, id, period)
    return hasOdds ? all : all.slice(0, 4)
  }, [wording, id, period, hasOdds])
  const { rows, statistic } = selectVsData(matches, team, filter)
  // This return must stay below the hooks, since React needs the same hooks in the same order at
  // each render.
  if (rows.length === 0) return <NoData />
  return (
    <>
      <DataTable
        columns={columns}
        rows={rows}
        rowKey={(_, index) => index}
        rowHeight={50}
        onRowTap={(row) => void router.navigate(sport.page(row.id))}
      />
      {hasOdds && <Tally wording={wording} statistic={statistic} />}
    </>
  )
}

const { full, half, quarter1 } = MatchStateKind

function columnsOf(
  wording: VsDataWording,
  teamId: number,
  period: MatchStateKind,
): readonly Column<VsDataModel>[] {
  // The period goes along so that the colour follows the chosen part: a team that led 1-0 at
  // half-time and lost 1-2 is coloured by the 1-0 when the filter is on the half.
  const name = (team: VsDataTeam, other: VsDataTeam) => (
    <PlayedTeamName team={team} other={other} ownId={teamId} period={period} isTall />
  )
  // The part is a parameter of its own, apart from `period`, because one cell can show the scores
  // of two parts.
  const score = ({ homeTeam, awayTeam }: VsDataModel, of: MatchStateKind) =>
    fitted(`${homeTeam.scores[of]}-${awayTeam.scores[of]}`)
  // Writes the line above its result, both in the colour of that result. `write` turns the number
  // into text and `wordOf` the server's word.
  const line = (
    results: readonly PanKouResultModel[],
    write: (line: number) => string,
    wordOf: (result: string) => string,
  ) => {
    // Only a result for the chosen period is taken. A match that has a line for the full match
    // alone leaves this cell empty when the filter is on the half.
    const found = resultOf(results, period)
    return (
      found && (
        <TwoLineCell color={MatchDetailHelper.getResultColor(found.result)}>
          {fitted(write(found.panKou))}
          {wordOf(found.result)}
        </TwoLineCell>
      )
    )
  }
  const cells: readonly Column<VsDataModel>[] = [
    {
      width: 60,
      cell: ({ leagueName, matchTime }) => <MatchDay league={leagueName} time={matchTime} />,
    },
    { cell: ({ homeTeam, awayTeam }) => name(homeTeam, awayTeam) },
    {
      width: 58,
      // The first quarter shows its score alone. Any other period shows the final score with the
      // half-time score below it, such as 2-1 over 0-0, even if the filter is on the half.
      cell: (row) =>
        period === quarter1 ? (
          score(row, quarter1)
        ) : (
          <TwoLineCell>
            {score(row, full)}
            <span className={styles.former}>{score(row, half)}</span>
          </TwoLineCell>
        ),
    },
    { cell: ({ homeTeam, awayTeam }) => name(awayTeam, homeTeam) },
    { width: 46, cell: ({ letgoal }) => line(letgoal, wording.handicap, MatchDetailHelper.getResult) },
    { width: 46, cell: ({ ou }) => line(ou, wording.total, (result) => result) },
  ]
  return withTitles(wording.titles, cells)
}

const win = 'var(--win-color)'

function Tally({ wording, statistic }: { wording: VsDataWording; statistic: VsDataStatisticModel }) {
  // Counts go in as numbers and rates as texts. rateText cuts the decimals off, so two wins in
  // three matches show as 66%, and a rate that no match counts for shows as "-". A sport without
  // draws has no name for that part, and ResultTally then skips it.
  const parts: readonly TallyPart[] = [
    [wording.win, statistic.win, win],
    [wording.draw, statistic.draw, 'var(--draw-color)'],
    [wording.loss, statistic.loss, 'var(--loss-color)'],
    [wording.winRate, rateText(statistic.winRate), win],
    [wording.letGoalWinRate, rateText(statistic.letGoalWinRate), win],
    [wording.overRate, rateText(statistic.overRate), win],
  ]
  return <ResultTally title={wording.count(statistic.count)} parts={parts} />
}
