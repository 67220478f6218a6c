import { Clock } from 'lucide-react'
import { memo, type ReactNode } from 'react'
import { convertOnce } from '#/match_detail/live/keep_same.ts'
import styles from './match_timeline.module.css'

export interface TimelineEvent {
  /** Stands on the line between the teams. */
  readonly time: ReactNode
  /** The team that the event belongs to. Without one, as in a heading, only `time` is shown. */
  readonly side?: 'home' | 'away'
  /** Stands next to the line. */
  readonly icon?: ReactNode
  /** What the icon means, for screen readers. Not needed if the text says the same. */
  readonly meaning?: string
  readonly text?: ReactNode
}

interface Props {
  homeName: string
  awayName: string
  /** An event that is the same object as before isn't drawn again. */
  events: readonly TimelineEvent[]
}

let eventCount = 0
/** A number for each event object, since two events can have the same content. */
const keyOf = convertOnce((_: TimelineEvent) => ++eventCount)

/** The events of a match, along a line between the two teams. */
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
          <EventRow key={keyOf(event)} event={event} teamName={event.side === 'home' ? homeName : awayName} />
        ))}
      </ol>
    </div>
  )
}

interface EventProps {
  event: TimelineEvent
  teamName: string
}

const EventRow = memo(function EventRow({ event, teamName }: EventProps) {
  const { time, side, icon, meaning = '', text } = event
  return (
    <li className={styles.event}>
      <span className={styles.time}>{time}</span>
      {side && (
        <span className={styles[side]}>
          {icon && (
            <span className={styles.icon} role="img" aria-label={`${teamName} ${meaning}`}>
              {icon}
            </span>
          )}
          <span className={styles.text}>{text}</span>
        </span>
      )}
    </li>
  )
})
