import type { ComponentProps } from 'react'
import { SegmentedControl } from '#/ui/view_kit/control/segmented_control.tsx'
import styles from './kind_bar.module.css'

type Props<T extends string | number> = Omit<ComponentProps<typeof SegmentedControl<T>>, 'look' | 'className'>

/** The bar above a list that lets the user choose which kind of entries it shows. */
export const KindBar = <T extends string | number>(props: Props<T>) => (
  <div className={styles.bar}>
    <SegmentedControl {...props} look="outlined" className={styles.kinds} />
  </div>
)
