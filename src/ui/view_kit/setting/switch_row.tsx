import { type ReactNode, useId } from 'react'
import { Switch } from '#/ui/view_kit/control/switch.tsx'
import { SettingRow } from '#/ui/view_kit/setting/setting_row.tsx'

interface SwitchRowProps {
  title: string
  titleTail?: ReactNode
  value: boolean
  onChanged: (value: boolean) => void
  /** Until it is known, or while it changes. */
  isDisabled?: boolean
}

export function SwitchRow({ title, titleTail, value, onChanged, isDisabled }: SwitchRowProps) {
  const id = useId()
  return (
    <SettingRow title={<label htmlFor={id}>{title}</label>} titleTail={titleTail}>
      <Switch value={value} onChanged={onChanged} isDisabled={isDisabled} inputId={id} />
    </SettingRow>
  )
}
