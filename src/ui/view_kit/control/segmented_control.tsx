import { type ReactNode, useId } from 'react'
import styles from './segmented_control.module.css'

interface Props<T> {
  segments: readonly T[]
  /** The selected segment. If it isn't among the segments, none is selected. */
  value: T | undefined
  /** Only called when another segment is selected. */
  onChanged: (value: T) => void
  titleBuilder: (segment: T) => ReactNode
  /** Either a highlight that slides to the selected segment, or joined cells with a border. */
  look?: 'sliding' | 'outlined'
  /** The name for screen readers. */
  label?: string
  className?: string
}

/** A few choices side by side, all with the same width. */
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
