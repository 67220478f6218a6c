/*
 * Lets the user switch between football and basketball; the parent holds the choice and passes it
 * back as `value`.
 */
import { useTexts } from '#/core/intl/texts.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { rowTexts } from '#/guess/intl/row_texts.ts'
import { SegmentedControl } from '#/ui/view_kit/control/segmented_control.tsx'

interface Props {
  value: SportsType
  onChanged: (sportsType: SportsType) => void
  className?: string
}

/**
 * The segments appear in this order. Any sport other than football gets the basketball title.
 */
const sports = [SportsType.football, SportsType.basketball]

export function SportToggle(props: Props) {
  const { gusFootball, gusBasketball } = useTexts(rowTexts)
  return (
    <SegmentedControl
      {...props}
      segments={sports}
      titleBuilder={(type) => (type === SportsType.football ? gusFootball : gusBasketball)}
      look="outlined"
    />
  )
}
