import { memo, type ReactNode } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { ScoreListItemNoteWidget } from '#/match/note/score_list_item_note_widget.tsx'
import type { SportSchedule } from '#/match/sport_matches.ts'
import { matchScoreTexts } from '#/match_score/intl/match_score_texts.ts'
import type { MatchRowProps } from '#/match_score/row/match_row.ts'
import { useSingleTap } from '#/ui/view_kit/button/use_single_tap.ts'
import styles from './match_row_frame.module.css'

export interface MatchRowFrameProps<S> extends MatchRowProps<S> {
  /** A team has just scored. The whole row flashes. */
  isGoal?: boolean
  /** Shown below the match: what has happened in it. */
  strip?: ReactNode
  /** Shown below the strip: how the score came about. */
  explanation?: ReactNode
}

/**
 * The part of a row that is the same in both layouts and both sports: its colour, its taps, and what stands below the
 * match.
 */
export function MatchRowFrame<S extends SportSchedule>(
  props: MatchRowFrameProps<S> & { children: ReactNode },
) {
  const { schedule, row, actions, isGoal, strip, explanation, children } = props
  const { isShowNote = row.setting.isIfFollowedShowNote && (row.isExpanded || row.note !== undefined) } =
    props
  const { onNoteChanged } = actions
  return (
    <div
      className={styles.row}
      data-goal={isGoal || undefined}
      data-pinned={row.isSticked || undefined}
      onClick={() => actions.onItemTap(schedule)}
    >
      {children}
      {strip}
      {explanation && <div className={styles.below}>{explanation}</div>}
      {isShowNote && (
        <div className={styles.below}>
          <ScoreListItemNoteWidget
            text={row.note?.text}
            onChanged={onNoteChanged && ((text) => onNoteChanged({ scheduleId: schedule.match.id, text }))}
          />
        </div>
      )}
    </div>
  )
}

interface FollowStarProps<S> {
  schedule: S
  isFollowed: boolean
  onTap: (schedule: S, isWanted: boolean) => unknown
}

/** The star of a row. It also takes taps that miss it by a few millimetres. */
export const FollowStar = memo(function FollowStar<S extends SportSchedule>(props: FollowStarProps<S>) {
  const { schedule, isFollowed, onTap } = props
  const texts = useTexts(matchScoreTexts)
  const isSingleTap = useSingleTap()
  return (
    <button
      type="button"
      className={styles.star}
      aria-label={texts.maScMatchActionFollow}
      aria-pressed={isFollowed}
      onClick={(event) => {
        event.stopPropagation()
        if (isSingleTap(event, schedule.match.id)) onTap(schedule, !isFollowed)
      }}
    >
      {star}
    </button>
  )
}) as <S extends SportSchedule>(props: FollowStarProps<S>) => ReactNode

const star = (
  <svg viewBox="0 0 20 20" aria-hidden="true">
    <path d="m10 2.2 2.4 4.9 5.4.8-3.9 3.8.9 5.4-4.8-2.5-4.8 2.5.9-5.4-3.9-3.8 5.4-.8Z" />
  </svg>
)
