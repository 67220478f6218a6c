/*
 * Building blocks for the settings pages of the match lists. `FlagsRow` and `ChoiceRow` are bound
 * to a settings service: they subscribe to its current setting, draw a checkbox for each entry and
 * write a tap back as a partial setting. The new state returns through the subscription, so
 * neither keeps a copy. `SwitchRow` knows no service and leaves value and storage to its caller.
 */
import { CircleQuestionMark } from 'lucide-react'
import type { ReactNode } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { scoreSettingTexts } from '#/match/score_kit/intl/score_setting_texts.ts'
import type { LiveSettingModel, LiveSettingService } from '#/match/score_kit/setting/live_setting_service.ts'
import { SettingRow } from '#/match/score_kit/setting/setting_row.tsx'
import { Switch } from '#/ui/view_kit/control/switch.tsx'
import { TitleCheckbox } from '#/ui/view_kit/control/title_checkbox.tsx'
import { ConfirmDialog } from '#/ui/view_kit/dialog/confirm_dialog.tsx'
import styles from './setting_row.module.css'

interface RowProps<M extends LiveSettingModel> {
  service: LiveSettingService<M>
  title: string
  titleTail?: ReactNode
}

/**
 * Picks the names of the boolean fields. Each field is mapped to its own name or to `never`, and
 * indexing with `keyof M` joins what is left: `{ isBig: boolean; size: number }` gives `'isBig'`.
 * An optional boolean is not picked under strict null checks, as it may be undefined.
 */
type FlagName<M> = { [Name in keyof M]: M[Name] extends boolean ? Name : never }[keyof M] & string

interface FlagsRowProps<M extends LiveSettingModel> extends RowProps<M> {
  /** What each is called, in their order. */
  flags: { readonly [Name in FlagName<M>]?: string }
}

/** Several things of the lists that are each on or off. */
export function FlagsRow<M extends LiveSettingModel>({ service, flags, ...row }: FlagsRowProps<M>) {
  // Subscribing redraws the row when the setting changes elsewhere too, not just after a tap in
  // this row.
  const setting = useSubject(service.settingController)
  // The boxes follow the key order of `flags`, so the caller arranges them by the order in which
  // the object is written. `Object.keys` returns plain strings, hence the cast back to the names.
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

/**
 * `Name` ties the field to its choices, so a value of another field's type does not compile.
 */
interface ChoiceRowProps<M extends LiveSettingModel, Name extends keyof M> extends RowProps<M> {
  name: Name
  /** The values with what each is called. */
  choices: readonly (readonly [M[Name], string])[]
  /**
   * Called after the new value has been handed to the service, also when the value is the one
   * already chosen.
   */
  onChosen?: (value: M[Name]) => void
}

/** Something of the lists that has one of a few values. */
export function ChoiceRow<M extends LiveSettingModel, Name extends keyof M>(props: ChoiceRowProps<M, Name>) {
  const { service, name, choices, onChosen, ...row } = props
  const setting = useSubject(service.settingController)
  // The new value comes from the entry and not from the checkbox. Tapping the chosen box therefore
  // sets the same value again and never leaves the row without a choice.
  function choose(value: M[Name]) {
    service.setSetting({ [name]: value } as unknown as Partial<M>)
    onChosen?.(value)
  }
  // Values are compared with `===`, so choices should be primitives or the very objects held in
  // the setting. The titles are the keys and must differ within a row.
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

interface SwitchRowProps {
  title: string
  titleTail?: ReactNode
  value: boolean
  onChanged: (value: boolean) => void
}

/**
 * The title is also passed to the switch as its name, since the visible title stands outside the
 * control.
 */
export function SwitchRow({ title, titleTail, value, onChanged }: SwitchRowProps) {
  return (
    <SettingRow title={title} titleTail={titleTail}>
      <Switch value={value} onChanged={onChanged} name={title} />
    </SettingRow>
  )
}

/** Right after a title: explains the setting. */
export function HelpButton({ text }: { text: string }) {
  const { help } = useTexts(scoreSettingTexts)
  return (
    <button
      type="button"
      className={styles.help}
      aria-label={help}
      onClick={() => void ConfirmDialog.simple(text, { isHasCancel: false })}
    >
      <CircleQuestionMark size={16} />
    </button>
  )
}

/** Right after a title, in brackets. */
export const Remark = ({ children }: { children: string }) => (
  <small className={styles.remark}>({children})</small>
)
