import type { ReactNode } from 'react'
import controls from '#/ui/theme/control.module.css'
import styles from './title_radio.module.css'

interface Props<T> {
  title: ReactNode
  /** The value of this radio button. */
  value: T
  /** The value that is selected now. */
  groupValue: T | undefined
  onChanged: (value: T) => void
  /** The CSS colour of the selected button. By default it is the primary colour. */
  activeColor?: string
}

export function TitleRadio<T>({ title, value, groupValue, onChanged, activeColor }: Props<T>) {
  return (
    <label className={styles.titled} onClick={(event) => event.stopPropagation()}>
      <input
        type="radio"
        className={controls.radio}
        style={activeColor ? { '--primary': activeColor } : undefined}
        checked={value === groupValue}
        onChange={() => onChanged(value)}
      />
      {title}
    </label>
  )
}
