import type { LucideIcon } from 'lucide-react'
import { Fragment, type ReactNode, useState } from 'react'
import { SegmentedControl } from '#/ui/view_kit/control/segmented_control.tsx'
import styles from './filtered_tab.module.css'

interface Filter<F> {
  value: F
  title: string
  Icon: LucideIcon
  /** Makes the reader look there. */
  badge?: string
}

interface Props<F> {
  /** The first is chosen at the start. */
  filters: readonly Filter<F>[]
  /** Gives an `EasyRefresh`, or a view that is one. It begins anew with another filter. */
  children: (filter: F) => ReactNode
}

/** A list with what it can be chosen by floating over its end. */
export function FilteredTab<F extends number>({ filters, children }: Props<F>) {
  const [chosen, choose] = useState(filters[0]!.value)
  return (
    <div className={styles.tab}>
      <Fragment key={chosen}>{children(chosen)}</Fragment>
      <SegmentedControl
        segments={filters.map(({ value }) => value)}
        value={chosen}
        onChanged={choose}
        titleBuilder={(filter) => {
          const { title, Icon, badge } = filters.find(({ value }) => value === filter)!
          return (
            <span className={styles.filter}>
              <Icon size={14} />
              {title}
              {badge && <span className={styles.badge}>{badge}</span>}
            </span>
          )
        }}
        className={styles.filters}
      />
    </div>
  )
}
