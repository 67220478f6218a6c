/*
 * Draws the score table of a match with one row for each team and a column for each period. The
 * columns depend on whether the match is played in halves or quarters, and the first column's
 * title doubles as the match clock. The last two columns differ in meaning by row: both cells in
 * the home row compare the teams over the first half, and those in the away row over the whole
 * match. Sums treat a period without points as 0, while the period cells leave it empty.
 */
import { useTexts } from '#/core/intl/texts.ts'
import { BasketballMatchStatusHelper } from '#/match/helper/basketball_match_status_helper.ts'
import { basketballTexts } from '#/match/intl/basketball_texts.ts'
import { isInHalves } from '#/match_detail_basketball/header/half_time_score.ts'
import { basketballLiveTexts } from '#/match_detail_basketball/intl/basketball_live_texts.ts'
import { basketballPageTexts } from '#/match_detail_basketball/intl/basketball_page_texts.ts'
import type {
  BasketballMatchKaironModel,
  BasketballMatchKaironTeamModel as Team,
} from '#/match_detail_basketball/live/basketball_match_kairon_model.ts'
import { type Column, DataTable } from '#/ui/view_kit/list/data_table.tsx'
import { FittingText } from '#/ui/view_kit/text/fitting_text.tsx'
import styles from './match_detail_match_kairon_widget.module.css'

/**
 * The two texts at the end are ready for display. They concern both teams, not just the one of
 * this row.
 */
interface Row {
  readonly name: string
  readonly team: Team
  readonly difference: string
  readonly total: string
}

/**
 * The default value replaces undefined with 0, so periods that haven't been played don't turn the
 * sum into NaN.
 */
const sum = (...points: readonly (number | undefined)[]) =>
  points.reduce<number>((all, it = 0) => all + it, 0)
const wholeMatch = (team: Team) => sum(team.score1, team.score2, team.score3, team.score4, team.scoreOT)

/**
 * The points of each period. The first row ends with the difference and the total of the first half, the second row
 * with those of the match, as soon as a period has points.
 */
export function MatchDetailMatchKaironWidget({ score }: { score: BasketballMatchKaironModel }) {
  const texts = useTexts(basketballLiveTexts)
  const { home, away } = score
  // With halves, score1 is already the entire first half. With quarters it takes score1 and
  // score2, so 20 and 25 give 45.
  const firstHalf = (team: Team) => sum(team.score1, isInHalves(score.quarterCount) ? 0 : team.score2)
  // A score of 0 counts as points here. Before any value is there, the cells stay blank instead of
  // showing a difference and total of 0.
  const hasPoints = [home, away].some((team) => Object.values(team).some((points) => points !== undefined))
  // The points function is applied to both teams, whichever team the row is for. With 45 for home
  // and 40 for away, the row shows a difference of 5 and a total of 85 after the span's name. The
  // difference is negative when the away team leads.
  const row = (name: string, team: Team, span: string, points: (team: Team) => number): Row => ({
    name,
    team,
    difference: hasPoints ? `${span}:${points(home) - points(away)}` : '',
    total: hasPoints ? `${span}:${points(home) + points(away)}` : '',
  })
  const columns: readonly Column<Row>[] = [
    { width: 72, share: 2, title: <Clock score={score} />, cell: ({ name }) => name },
    ...usePeriods(score),
    { share: 2, title: texts.maDeBaMatchDiff, cell: ({ difference }) => difference },
    { share: 2, title: texts.maDeBaMatchTotal, cell: ({ total }) => total },
  ]
  return (
    <DataTable
      className={styles.table}
      columns={columns}
      rows={[
        row(texts.maDeBaMatchHomeTeam, home, texts.maDeBaMatchHalf, firstHalf),
        row(texts.maDeBaMatchAwayTeam, away, texts.maDeBaMatchFull, wholeMatch),
      ]}
      rowKey={({ name }) => name}
      isRuled
    />
  )
}

/**
 * Calls a hook, so it must run on every render. The choice between halves and quarters comes after
 * that call.
 */
function usePeriods({ home, away, quarterCount }: BasketballMatchKaironModel): readonly Column<Row>[] {
  const { maDeBaMatchNowFirstHalf, maDeBaMatchNowSecondHalf } = useTexts(basketballPageTexts)
  const period = (title: string, points: (team: Team) => number | undefined, share = 1): Column<Row> => ({
    share,
    title,
    // An undefined score gives an empty cell, while 0 is written as "0".
    cell: ({ team }) => points(team)?.toString(),
  })
  // The second half shows score3 if it is defined, even when it is 0, and score2 otherwise. Each
  // half takes a share of 2, so the two columns are together as wide as four quarters.
  if (isInHalves(quarterCount)) {
    return [
      period(maDeBaMatchNowFirstHalf, ({ score1 }) => score1, 2),
      period(maDeBaMatchNowSecondHalf, ({ score2, score3 }) => score3 ?? score2, 2),
    ]
  }
  // One team's overtime score is enough to add the column for both, and 0 is enough too.
  const hasOvertime = home.scoreOT !== undefined || away.scoreOT !== undefined
  return [
    period('1', ({ score1 }) => score1),
    period('2', ({ score2 }) => score2),
    period('3', ({ score3 }) => score3),
    period('4', ({ score4 }) => score4),
    ...(hasOvertime ? [period('OT', ({ scoreOT }) => scoreOT)] : []),
  ]
}

/**
 * Shows the status, with the remaining time below it unless that is undefined or empty.
 */
function Clock({ score: { matchStatus, leagueId, remainTime } }: { score: BasketballMatchKaironModel }) {
  const status = BasketballMatchStatusHelper.description(useTexts(basketballTexts), matchStatus, leagueId)
  return (
    <>
      <FittingText>{status}</FittingText>
      {remainTime && <FittingText className={styles.clock}>{remainTime}</FittingText>}
    </>
  )
}
