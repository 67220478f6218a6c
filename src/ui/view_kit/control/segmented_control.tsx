import { type ReactNode, useId } from 'react'
import styles from './segmented_control.module.css'

interface Props<T> {
  segments: readonly T[]
  /** Nothing is selected when it is none of the segments. */
  value: T | undefined
  /** Hears of another choice only, never of the same again. */
  onChanged: (value: T) => void
  titleBuilder: (segment: T) => ReactNode
  /** A thumb that slides to the choice, or joined cells with a border. */
  look?: 'sliding' | 'outlined'
  /** Says what is chosen here. */
  label?: string
  className?: string
}

/** A few choices side by side, all equally wide. */
export function SegmentedControl<T extends string | number>(props: Props<T>) {
  const { segments, value, onChanged, titleBuilder, look = 'sliding', label, className = '' } = props
  const name = useId()
  const index = segments.indexOf(value as T)
  return (
    <div
      role="radiogroup"
      aria-label={label}
      className={`${styles[look]} ${className}`}
      style={{ '--count': segments.length, '--index': index }}
    >
      {look === 'sliding' && index >= 0 && <span className={styles.thumb} />}
      {segments.map((segment) => (
        <label key={segment} className={styles.segment}>
          {titleBuilder(segment)}
          <input type="radio" name={name} checked={segment === value} onChange={() => onChanged(segment)} />
        </label>
      ))}
    </div>
  )
}
