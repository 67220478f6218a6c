import type { ComponentProps } from 'react'
import controls from '#/ui/theme/control.module.css'

interface Props extends ComponentProps<'label'> {
  value: boolean
  onChanged: (value: boolean) => void
  /** For one whose name stands elsewhere. */
  name?: string
}

/** A switch behind its name. A tap on the name switches it too. */
export function Switch({ value, onChanged, name, children, ...label }: Props) {
  return (
    <label {...label}>
      {children}
      <input
        type="checkbox"
        role="switch"
        aria-label={name}
        aria-checked={value}
        className={controls.switch}
        checked={value}
        onChange={() => onChanged(!value)}
      />
    </label>
  )
}
