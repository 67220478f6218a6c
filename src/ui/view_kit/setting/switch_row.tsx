import { type ReactNode, useId } from 'react'
import { Switch } from '#/ui/view_kit/control/switch.tsx'
import { Spinner } from '#/ui/view_kit/load_state/spinner.tsx'
import { SettingRow } from '#/ui/view_kit/setting/setting_row.tsx'

interface SwitchRowProps {
  title: string
  titleTail?: ReactNode
  value: boolean
  onChanged: (value: boolean) => void
  /** True until the value is known. */
  isDisabled?: boolean
  /** True while the servers are asked to change the value. */
  isBusy?: boolean
}

export function SwitchRow({ title, titleTail, value, onChanged, isDisabled, isBusy }: SwitchRowProps) {
  const id = useId()
  return (
    <SettingRow title={<label htmlFor={id}>{title}</label>} titleTail={titleTail}>
      {isBusy && <Spinner size={16} />}
      <Switch value={value} onChanged={onChanged} isDisabled={isDisabled || isBusy} inputId={id} />
    </SettingRow>
  )
}
