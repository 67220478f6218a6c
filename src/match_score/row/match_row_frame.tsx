import { memo, type ReactNode, useRef, useState } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { ScoreListItemNoteWidget } from '#/match/note/score_list_item_note_widget.tsx'
import type { SportSchedule } from '#/match/sport_matches.ts'
import { matchScoreTexts } from '#/match_score/intl/match_score_texts.ts'
import type { MatchRowProps } from '#/match_score/row/match_row.ts'
import styles from './match_row_frame.module.css'

export interface MatchRowFrameProps<S> extends MatchRowProps<S> {
  /** Somebody has just scored: the whole row shows it. */
  isGoal?: boolean
  /** Below the match: what happens in it. */
  strip?: ReactNode
  /** Below that: how the score came about. */
  explanation?: ReactNode
}

/** What a row is in both layouts and both sports: its colour, its taps, and what stands below the match. */
export function MatchRowFrame<S extends SportSchedule>(
  props: MatchRowFrameProps<S> & { children: ReactNode },
) {
  const { schedule, row, actions, isGoal, strip, explanation, children } = props
  const { isShowNote = row.setting.isIfFollowedShowNote && (row.isFollowed || row.note !== undefined) } =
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
  /** Ends when the servers have answered. */
  onTap: (schedule: S, isWanted: boolean) => unknown
}

/** Two taps within this time are one that went wrong. */
const doubleTapMs = 300

/** A finger may miss it by far. What the last tap wants is shown at once, and until the servers have answered. */
export const FollowStar = memo(function FollowStar<S extends SportSchedule>(props: FollowStarProps<S>) {
  const { schedule, isFollowed, onTap } = props
  const matchId = schedule.match.id
  const texts = useTexts(matchScoreTexts)
  /** Of the match that it stood for then. */
  const [asked, setAsked] = useState<{ matchId: number; isFollowed: boolean }>()
  const isLit = asked?.matchId === matchId ? asked.isFollowed : isFollowed
  const lastTap = useRef<{ matchId: number; time: number }>(undefined)

  async function tap(time: number) {
    const last = lastTap.current
    if (last?.matchId === matchId && time - last.time < doubleTapMs) return
    lastTap.current = { matchId, time }
    const wish = { matchId, isFollowed: !isLit }
    setAsked(wish)
    try {
      await onTap(schedule, wish.isFollowed)
    } finally {
      setAsked((asked) => (asked === wish ? undefined : asked))
    }
  }
  return (
    <button
      type="button"
      className={styles.star}
      aria-label={texts.maScMatchActionFollow}
      aria-pressed={isLit}
      onClick={(event) => {
        event.stopPropagation()
        void tap(event.timeStamp)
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
