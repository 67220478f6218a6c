import type { ReactNode } from 'react'
import type { SeededSubject } from '#/framework/vq/subject.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { SegmentedControl } from '#/ui/view_kit/control/segmented_control.tsx'
import styles from './segment_bar.module.css'

interface Props<T> {
  segments: readonly T[]
  choice: SeededSubject<T>
  titleBuilder: (segment: T) => ReactNode
  className?: string
}

/** A bar above the table of a tab. It lets the user choose which matches the table counts. */
export const SegmentBar = <T extends string | number>({ choice, ...props }: Props<T>) => (
  <div className={styles.bar}>
    <SegmentedControl
      {...props}
      value={useSubject(choice)}
      onChanged={(segment) => choice.next(segment)}
      look="outlined"
    />
  </div>
)
