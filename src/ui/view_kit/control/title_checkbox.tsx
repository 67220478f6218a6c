import type { ReactNode } from 'react'
import controls from '#/ui/theme/control.module.css'
import styles from './title_checkbox.module.css'

interface Props {
  title?: ReactNode
  /** Nothing counts as false. */
  value?: boolean
  /** Without it the box can't be changed. */
  onChanged?: (value: boolean) => void
  /** Smaller, for the headers of tables. */
  isCompact?: boolean
}

export function TitleCheckbox({ title, value = false, onChanged, isCompact = false }: Props) {
  return (
    // A tap on a label is told twice, and concerns no row around it.
    <label
      className={isCompact ? styles.compact : styles.titled}
      onClick={(event) => event.stopPropagation()}
    >
      <input
        type="checkbox"
        className={controls.checkbox}
        checked={value}
        disabled={!onChanged}
        onChange={() => onChanged?.(!value)}
      />
      {title}
    </label>
  )
}
