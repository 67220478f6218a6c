import type { ReactNode } from 'react'
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { LiveSettingModel, LiveSettingService } from '#/match_score/setting/live_setting_service.ts'
import { TitleCheckbox } from '#/ui/view_kit/control/title_checkbox.tsx'
import { SettingRow } from '#/ui/view_kit/setting/setting_row.tsx'

interface RowProps<M extends LiveSettingModel> {
  service: LiveSettingService<M>
  title: string
  titleTail?: ReactNode
}

type FlagName<M> = { [Name in keyof M]: M[Name] extends boolean ? Name : never }[keyof M] & string

interface FlagsRowProps<M extends LiveSettingModel> extends RowProps<M> {
  /** The title of each setting, in the order in which they are shown. */
  flags: { readonly [Name in FlagName<M>]?: string }
}

/** A row with several settings that are on or off. */
export function FlagsRow<M extends LiveSettingModel>({ service, flags, ...row }: FlagsRowProps<M>) {
  const setting = useSubject(service.settingController)
  return (
    <SettingRow {...row}>
      {(Object.keys(flags) as FlagName<M>[]).map((name) => (
        <TitleCheckbox
          key={name}
          title={flags[name]}
          value={setting[name] as boolean}
          onChanged={(value) => service.setSetting({ [name]: value } as Partial<M>)}
        />
      ))}
    </SettingRow>
  )
}

interface ChoiceRowProps<M extends LiveSettingModel, Name extends keyof M> extends RowProps<M> {
  name: Name
  /** The possible values, each with its title. */
  choices: readonly (readonly [M[Name], string])[]
  onChosen?: (value: M[Name]) => void
}

/** A row for a setting that has one of a few values. */
export function ChoiceRow<M extends LiveSettingModel, Name extends keyof M>(props: ChoiceRowProps<M, Name>) {
  const { service, name, choices, onChosen, ...row } = props
  const setting = useSubject(service.settingController)
  function choose(value: M[Name]) {
    service.setSetting({ [name]: value } as unknown as Partial<M>)
    onChosen?.(value)
  }
  return (
    <SettingRow {...row}>
      {choices.map(([value, title]) => (
        <TitleCheckbox
          key={title}
          title={title}
          value={setting[name] === value}
          onChanged={() => choose(value)}
        />
      ))}
    </SettingRow>
  )
}
