import type { LucideIcon } from 'lucide-react'
import { Fragment, type ReactNode, useState } from 'react'
import { SegmentedControl } from '#/ui/view_kit/control/segmented_control.tsx'
import styles from './filtered_tab.module.css'

interface Filter<F> {
  value: F
  title: string
  Icon: LucideIcon
  /** A short text on the filter that draws attention to it. */
  badge?: string
}

interface Props<F> {
  /** The first filter is chosen at the start. */
  filters: readonly Filter<F>[]
  /**
   * Builds the list of a filter. It must be an `EasyRefresh`, or a view built on one. Each choice of a filter builds it
   * anew.
   */
  children: (filter: F) => ReactNode
}

/** A list with filters that float over its lower end. */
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
