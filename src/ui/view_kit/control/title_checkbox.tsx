import type { ReactNode } from 'react'
import controls from '#/ui/theme/control.module.css'
import styles from './title_checkbox.module.css'

interface Props {
  title?: ReactNode
  /** Undefined counts as false. */
  value?: boolean
  /** Without it the box is disabled. */
  onChanged?: (value: boolean) => void
  /** Makes it smaller, for the headers of tables. */
  isCompact?: boolean
}

export function TitleCheckbox({ title, value = false, onChanged, isCompact = false }: Props) {
  return (
    // Clicking the label fires a second click on the input. A row around it must get neither.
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
