/*
 * Ties a titled checkbox to a kept yes-or-no choice: `chosen` gives its value and redraws it, and
 * a tap goes to `choose`, which is passed without its object and so must work that way.
 */
import { useTexts } from '#/core/intl/texts.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { matchPageTexts } from '#/match_detail/intl/match_page_texts.ts'
import type { KeptChoice } from '#/match_detail/kept_choice.ts'
import { TitleCheckbox } from '#/ui/view_kit/control/title_checkbox.tsx'

/** A box that leaves only what is important. */
export function OnlyImportantCheckbox({ choice: { chosen, choose } }: { choice: KeptChoice<boolean> }) {
  const { maDeFilterTypeImportant } = useTexts(matchPageTexts)
  return (
    <TitleCheckbox title={maDeFilterTypeImportant} value={useSubject(chosen)} onChanged={choose} isCompact />
  )
}
