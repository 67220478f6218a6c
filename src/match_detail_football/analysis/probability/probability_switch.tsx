/*
 * Wraps the section switch for choices that are numbers, such as enum members, and pairs each one
 * with its text. It keeps no state: the caller holds the value and has to change it in
 * `onChanged`.
 */
import { useTexts } from '#/core/intl/texts.ts'
import { SectionSwitch } from '#/match_detail/view/section_switch.tsx'
import { footballSectionTexts } from '#/match_detail_football/intl/football_section_texts.ts'

interface Props<T> {
  choices: readonly T[]
  /**
   * Called for each choice on each render, so the texts can follow the language.
   */
  textOf: (choice: T) => string
  value: T
  onChanged: (choice: T) => void
}

/** A control that chooses which earlier matches count. */
export function ProbabilitySwitch<T extends number>({ choices, textOf, value, onChanged }: Props<T>) {
  const { maDeFoMatchProbabilityTitle } = useTexts(footballSectionTexts)
  return (
    <SectionSwitch
      label={maDeFoMatchProbabilityTitle}
      choices={choices.map((choice) => [choice, textOf(choice)])}
      value={value}
      onChanged={onChanged}
    />
  )
}
