/*
 * Draws one match of a team's schedule as a button, with the time and league, the two teams around
 * the score, and the handicap and total lines. The sport decides from the listed state whether the
 * match has ended. An ended match prints the score of the row, while others go through
 * `useLatestState`, where a newer score can take the place of the listed one.
 */
import { format } from 'date-fns'
import { useRef } from 'react'
import type { SportsType } from '#/core/type/sports_type.ts'
import { toIntOrNull } from '#/framework/vq/value_ext.ts'
import { MatchOutcome } from '#/match/view/match_line.tsx'
import { useLatestState } from '#/match/view/use_latest_state.ts'
import type { PanKouResultModel } from '#/match_detail/analysis/pan_kou_result_model.ts'
import { TwoLineCell } from '#/match_detail/analysis/two_line_cell.tsx'
import { MatchDetailHelper } from '#/match_detail/helper/match_detail_helper.ts'
import type { TeamHomepageScheduleModel } from '#/match_detail/team/team_homepage_schedule_model.ts'
import type { TeamScheduleSport } from '#/match_detail/team/team_schedule_sport.ts'
import { FittingText, fitted } from '#/ui/view_kit/text/fitting_text.tsx'
import styles from './team_schedule_row.module.css'

interface Props {
  sport: Pick<TeamScheduleSport, 'sportsType' | 'hasEnded' | 'handicapText' | 'totalText'>
  row: TeamHomepageScheduleModel
  /** The team whose matches the list shows. */
  teamId: number
  /** Shows the score and the lines of the first half instead of the whole match. */
  isHalf: boolean
  onTap: () => void
}

/**
 * A row whose id isn't positive is disabled, so `onTap` can't try to open a match without a valid
 * number.
 */
export function TeamScheduleRow({ sport, row, teamId, isHalf, onTap }: Props) {
  // This rests on the state in the list, not on the live one. A match that ends while its row is
  // shown stays with `Outcome`, and its teams stay without colour.
  const hasEnded = sport.hasEnded(row.state)
  // The half changes only the score that decides the colour. At 2-1 with 0-1 at half-time, the
  // lead goes from 1 to -1, while `Score` still prints both scores.
  const [home, guest] = isHalf ? [row.homeHalfScore, row.guestHalfScore] : [row.homeScore, row.guestScore]
  const lead = pointsOf(home) - pointsOf(guest)
  // The lead is seen from the side of the team with this id, so the guest gets the negated one.
  // The opponent, a draw and an unfinished match get no colour.
  const colorOf = (id: number, lead: number) =>
    hasEnded && id === teamId && lead !== 0 ? MatchDetailHelper.getResultColorByScore(lead, 0) : undefined
  return (
    <button type="button" className={styles.row} disabled={row.id <= 0} onClick={onTap}>
      <TwoLineCell>
        {row.matchTime ? fitted(format(row.matchTime, 'yy-MM-dd HH:mm')) : '-'}
        <span className={styles.name}>{row.sclassNameShort}</span>
      </TwoLineCell>
      <span className={styles.teams}>
        <FittingText hasTwoLines color={colorOf(row.homeTeamId, lead)}>
          {row.homeTeamName}
        </FittingText>
        {hasEnded ? <Score row={row} /> : <Outcome row={row} sportsType={sport.sportsType} />}
        <FittingText hasTwoLines color={colorOf(row.guestTeamId, -lead)}>
          {row.guestTeamName}
        </FittingText>
      </span>
      <Line line={isHalf ? row.letGoalHalf : row.letGoal} write={sport.handicapText} />
      <Line line={isHalf ? row.ouHalf : row.ou} write={sport.totalText} />
    </button>
  )
}

/**
 * An empty score parses to NaN, which becomes 0. Two missing scores therefore give a lead of 0,
 * and no colour.
 */
const pointsOf = (score: string) => Number.parseInt(score, 10) || 0

/**
 * The half-time score needs both strings. A '0' is a filled string, so 0-1 is shown.
 */
const Score = ({ row }: { row: TeamHomepageScheduleModel }) => (
  <span>
    <span className={styles.score}>{fitted(`${row.homeScore}-${row.guestScore}`)}</span>
    {row.homeHalfScore && row.guestHalfScore && (
      <span className={styles.halfScore}>{fitted(`(${row.homeHalfScore}-${row.guestHalfScore})`)}</span>
    )}
  </span>
)

interface OutcomeProps {
  row: TeamHomepageScheduleModel
  sportsType: SportsType
}

/** How a match stands that had not ended when the list was loaded. */
function Outcome({ row: { id, matchTime, state, homeScore, guestScore }, sportsType }: OutcomeProps) {
  const match = {
    sportsType,
    scheduleId: id,
    matchTime,
    matchState: state,
    homeScore: toIntOrNull(homeScore),
    awayScore: toIntOrNull(guestScore),
  }
  const place = useRef<HTMLSpanElement>(null)
  const { matchState, score, status } = useLatestState(match, place)
  // A match to come shows 'vs' even if it has a score. Otherwise 2:1 is written as 2-1, and a
  // match without a score shows its outcome in words.
  const isToCome = matchState === 0
  return (
    <span ref={place} className={isToCome ? undefined : styles.score} style={{ color: status?.color }}>
      {isToCome ? 'vs' : (score?.replace(':', '-') ?? <MatchOutcome match={match} />)}
    </span>
  )
}

/**
 * The outer span stays even without a line, so the row keeps its number of columns. A line without
 * a result shows only its number.
 */
const Line = ({ line, write }: { line: PanKouResultModel | undefined; write: (line: number) => string }) => (
  <span className={styles.line} style={{ color: MatchDetailHelper.getResultColor(line?.result) }}>
    {line && <span className={styles.value}>{fitted(write(line.panKou))}</span>}
    {line?.result && <span>{line.result}</span>}
  </span>
)
