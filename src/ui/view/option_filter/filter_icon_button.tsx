import { Check, ListFilter } from 'lucide-react'
import type { MouseEventHandler } from 'react'
import bars from '#/ui/theme/bar.module.css'
import styles from './filter_icon_button.module.css'

interface Props {
  label: string
  /** Whether the filter leaves out anything now. */
  isNarrowed: boolean
  disabled?: boolean
  onClick: MouseEventHandler<HTMLElement>
}

/** A button that opens the filter of a list. */
export const FilterIconButton = ({ label, isNarrowed, ...button }: Props) => (
  <button {...button} type="button" className={`${bars.iconButton} ${styles.filter}`} aria-label={label}>
    <ListFilter />
    {isNarrowed && <Check size={12} strokeWidth={4} className={styles.tick} />}
  </button>
)
