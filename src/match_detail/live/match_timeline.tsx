import { Clock } from 'lucide-react'
import { memo, type ReactNode } from 'react'
import { convertOnce } from '#/match_detail/live/keep_same.ts'
import styles from './match_timeline.module.css'

export interface TimelineEvent {
  /** On the line between the teams. */
  readonly time: ReactNode
  /** Of the team it belongs to. What belongs to neither, such as a heading, has only what is on the line. */
  readonly side?: 'home' | 'away'
  /** Next to the line. */
  readonly icon?: ReactNode
  readonly text?: ReactNode
}

interface Props {
  homeName: string
  awayName: string
  /** An event that is the same object as before isn't drawn again. */
  events: readonly TimelineEvent[]
}

let eventCount = 0
/** Nothing in an event tells it from another that is alike. */
const keyOf = convertOnce((_: TimelineEvent) => ++eventCount)

/** What happened, along a line between the teams. */
export function MatchTimeline({ homeName, awayName, events }: Props) {
  return (
    <div className={styles.timeline}>
      <div className={styles.teams}>
        <span className={styles.home}>{homeName}</span>
        <Clock size={16} />
        <span>{awayName}</span>
      </div>
      <ol className={styles.events}>
        {events.map((event) => (
          <EventRow key={keyOf(event)} event={event} />
        ))}
      </ol>
    </div>
  )
}

const EventRow = memo(function EventRow({ event: { time, side, icon, text } }: { event: TimelineEvent }) {
  return (
    <li className={styles.event}>
      <span className={styles.time}>{time}</span>
      {side && (
        <span className={styles[side]}>
          {icon}
          <span className={styles.text}>{text}</span>
        </span>
      )}
    </li>
  )
})
