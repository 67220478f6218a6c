import type { ReactNode } from 'react'
import { Switch } from '#/ui/view_kit/control/switch.tsx'
import { SettingRow } from '#/ui/view_kit/setting/setting_row.tsx'

interface SwitchRowProps {
  title: string
  titleTail?: ReactNode
  value: boolean
  onChanged: (value: boolean) => void
}

export function SwitchRow({ title, titleTail, value, onChanged }: SwitchRowProps) {
  return (
    <SettingRow title={title} titleTail={titleTail}>
      <Switch value={value} onChanged={onChanged} name={title} />
    </SettingRow>
  )
}
