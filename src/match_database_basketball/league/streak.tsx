import { useTexts } from '#/core/intl/texts.ts'
import { basketballLeagueTexts } from '#/match_database_basketball/intl/basketball_league_texts.ts'

/** How many matches a team has won in a row. A negative `value` counts lost matches. */
export function Streak({ value }: { value: number }) {
  const texts = useTexts(basketballLeagueTexts)
  if (value < 0) {
    return (
      <span style={{ color: 'var(--loss-color)' }}>{-value + texts.maDaBaLeaguePointLosingStreakText}</span>
    )
  }
  return (
    <span style={value > 0 ? { color: 'var(--win-color)' } : undefined}>
      {value + texts.maDaBaLeaguePointWinningStreakText}
    </span>
  )
}
