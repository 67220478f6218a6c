import type { ComponentProps } from 'react'
import controls from '#/ui/theme/control.module.css'

interface Props extends ComponentProps<'label'> {
  value: boolean
  onChanged: (value: boolean) => void
  isDisabled?: boolean
  /** Only needed if the switch's name stands elsewhere, in a `label` for this id. */
  inputId?: string
}

/** A switch with its name before it. A tap on the name switches it too. */
export function Switch({ value, onChanged, isDisabled, inputId, children, ...label }: Props) {
  return (
    <label {...label}>
      {children}
      <input
        type="checkbox"
        role="switch"
        id={inputId}
        aria-checked={value}
        className={controls.switch}
        checked={value}
        disabled={isDisabled}
        onChange={() => onChanged(!value)}
      />
    </label>
  )
}
