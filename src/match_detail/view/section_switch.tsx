import { SegmentedControl } from '#/ui/view_kit/control/segmented_control.tsx'
import styles from './section_switch.module.css'

interface Props<T> {
  /** What is chosen here. */
  label: string
  /** In their order, each with its title. */
  choices: readonly (readonly [value: T, title: string])[]
  /** None is lit when it isn't one of them. */
  value: T | undefined
  onChanged: (value: T) => void
}

/** A choice among a few beside the title of a section, such as whose odds it shows. */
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
