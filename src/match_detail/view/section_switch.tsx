import { SegmentedControl } from '#/ui/view_kit/control/segmented_control.tsx'
import styles from './section_switch.module.css'

interface Props<T> {
  /** Tells what the user chooses here. */
  label: string
  /** The choices in their order, each with its title. */
  choices: readonly (readonly [value: T, title: string])[]
  /** If it isn't one of the choices, none is highlighted. */
  value: T | undefined
  onChanged: (value: T) => void
}

/** A choice among a few values, beside the title of a section. One example is the bookmaker whose odds it shows. */
export const SectionSwitch = <T extends string | number>({ label, choices, value, onChanged }: Props<T>) => (
  <SegmentedControl
    className={styles.switch}
    label={label}
    segments={choices.map(([choice]) => choice)}
    titleBuilder={(choice) => choices.find(([value]) => value === choice)?.[1]}
    value={value}
    onChanged={onChanged}
  />
)
