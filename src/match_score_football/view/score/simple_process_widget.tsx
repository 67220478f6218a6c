import { memo } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import type { FootballMatchModel } from '#/match/model/football_match_model.ts'
import { FootballMatchStatus } from '#/match/type/football_match_status.ts'
import { matchScoreFootballTexts } from '#/match_score_football/intl/match_score_football_texts.ts'
import type {
  SimpeProcessEventModel,
  SimpleProcessModel,
} from '#/match_score_football/model/simple_process_model.ts'
import { processIcon } from '#/match_score_football/view/score/process_icon.tsx'
import { useClock } from '#/ui/view_kit/text/use_clock.ts'
import styles from './football_match_row.module.css'

/** How many minutes the whole width of the strip stands for. */
const minutes = 95
/** The height in pixels. It must match the style sheet. */
export const processHeight = 38

const { end, firstHalf, half, secondHalf, overTime, penalty } = FootballMatchStatus
const begun = [end, firstHalf, half, secondHalf, overTime, penalty]

export const hasProcess = ({ isHasAnimationLive, status }: FootballMatchModel): boolean =>
  isHasAnimationLive === true && begun.includes(status)

interface Props {
  /**
   * The events of the match. The strip is shown empty until they have loaded. If it appeared only then, it would move
   * the matches below.
   */
  process?: SimpleProcessModel
  status: FootballMatchStatus
  /** The start of the current half. */
  startTime?: Date
}

/**
 * A time line of the match, with goals, corners and cards at their minutes. The events of the home team stand above it.
 */
export const SimpleProcessWidget = memo(function SimpleProcessWidget({ process, status, startTime }: Props) {
  const texts = useTexts(matchScoreFootballTexts)
  const played = useClock((now) => playedMinutes(status, startTime, now))
  const eventsOf = (side: 'home' | 'away') =>
    process?.events.filter(({ teamId }) => teamId === process[`${side}TeamId`]) ?? []
  return (
    <div className={styles.process}>
      <span className={styles.sides}>
        <span>{texts.maScFoScoreListSimpleProcessHome}</span>
        <span>{texts.maScFoScoreListSimpleProcessAway}</span>
      </span>
      <div className={styles.course}>
        <Events events={eventsOf('home')} />
        <div className={styles.track}>
          {process && <div className={styles.train} style={{ width: placeOf(played) }} />}
        </div>
        <Events events={eventsOf('away')} />
      </div>
    </div>
  )
})

const placeOf = (minute: number) => `${(100 * Math.min(Math.max(minute, 0), minutes)) / minutes}%`

export function playedMinutes(status: FootballMatchStatus, startTime: Date | undefined, now: Date): number {
  const passed = startTime ? Math.trunc((now.getTime() - startTime.getTime()) / 60_000) : 0
  if (status === firstHalf) return Math.min(Math.max(passed, 1), 45)
  if (status === half) return 45
  if (status === secondHalf) return Math.min(45 + Math.max(passed, 1), 94)
  return minutes
}

function Events({ events }: { events: readonly SimpeProcessEventModel[] }) {
  let last: number | undefined
  return (
    <div className={styles.events}>
      {events
        .toSorted((one, other) => one.minute - other.minute)
        .map((event) => {
          const icon = processIcon(event)
          if (!icon) return null
          // Events of the same minute stand side by side.
          last = event.minute === last ? last + 1 : event.minute
          return (
            <span key={event.key} className={styles.event} style={{ left: placeOf(last) }}>
              {icon}
            </span>
          )
        })}
    </div>
  )
}
