/*
 * Controls for narrowing a list, each bound to a Choice: it reads the current value from the
 * `chosen` subject and hands a new one to `choose`. None of them keeps a value of its own, so
 * controls given the same Choice show the same value. FilterRow only lays its children out.
 */
import type { ReactNode } from 'react'
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { Choice } from '#/match_detail/kept_choice.ts'
import { SectionSwitch } from '#/match_detail/view/section_switch.tsx'
import { TitleCheckbox } from '#/ui/view_kit/control/title_checkbox.tsx'
import { DropdownMenuOutlineButton } from '#/ui/view_kit/popup/dropdown_menu_outline_button.tsx'
import styles from './filter_controls.module.css'

/** The row of controls above the matches that they filter. The last control stands at the right end. */
export const FilterRow = ({ children }: { children: ReactNode }) => (
  <div className={styles.row}>{children}</div>
)

export const FilterBox = ({ title, choice }: { title: string; choice: Choice<boolean> }) => (
  <TitleCheckbox isCompact title={title} value={useSubject(choice.chosen)} onChanged={choice.choose} />
)

interface SwitchProps<T> {
  label: string
  choice: Choice<T>
  /** The choices in their order, each with its title. */
  choices: readonly (readonly [value: T, title: string])[]
}

export const FilterSwitch = <T extends string | number>({ label, choice, choices }: SwitchProps<T>) => (
  <SectionSwitch
    label={label}
    choices={choices}
    value={useSubject(choice.chosen)}
    onChanged={choice.choose}
  />
)

interface MenuProps<T> {
  choice: Choice<T>
  items: readonly T[]
  /**
   * Writes the text of the closed button as well as that of the items.
   */
  textOf: (item: T) => string
}

export function FilterMenu<T>({ choice, items, textOf }: MenuProps<T>) {
  const chosen = useSubject(choice.chosen)
  // The handler compares with undefined alone, so an undefined item never reaches `choose`, while
  // 0, false or an empty text still does.
  return (
    <DropdownMenuOutlineButton
      text={textOf(chosen)}
      items={items}
      value={chosen}
      itemTextBuilder={textOf}
      onChanged={(item) => item !== undefined && choice.choose(item)}
      dropdownOffset={12}
    />
  )
}
