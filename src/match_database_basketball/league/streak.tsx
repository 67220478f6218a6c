import { useTexts } from '#/core/intl/texts.ts'
import { basketballLeagueTexts } from '#/match_database_basketball/intl/basketball_league_texts.ts'
import { FittingText } from '#/ui/view_kit/text/fitting_text.tsx'

/** How many matches a team has won in a row. A negative `value` counts lost matches. */
export function Streak({ value }: { value: number }) {
  const texts = useTexts(basketballLeagueTexts)
  if (value < 0) {
    return (
      <FittingText color="var(--loss-color)">{-value + texts.maDaBaLeaguePointLosingStreakText}</FittingText>
    )
  }
  return (
    <FittingText color={value > 0 ? 'var(--win-color)' : undefined}>
      {value + texts.maDaBaLeaguePointWinningStreakText}
    </FittingText>
  )
}
