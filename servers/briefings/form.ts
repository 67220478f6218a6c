/*
 * Turns a list of matches into one team's tally of wins, draws and losses, written in three
 * languages.
 */
import type { Fixture } from '../season/calendar.ts'
import type { Names } from '../season/names.ts'
import type { Sport } from '../season/sport.ts'

/** A team's record in these matches, in words. */
export function formOf(
  sport: Pick<Sport<never, never>, 'resultOf'>,
  teamId: number,
  matches: readonly Fixture[],
): Names {
  // Each match needs a result. One without a winner is a draw: winners 7, none and 9 give team 7
  // "1 won, 1 drawn, 1 lost of 3".
  const winners = matches.map((match) => sport.resultOf(match)!.winnerId)
  const won = winners.filter((id) => id === teamId).length
  const drawn = winners.filter((id) => id === undefined).length
  const lost = matches.length - won - drawn
  const draws = drawn > 0 ? [`${drawn}平`, `${drawn} drawn, `] : ['', '']
  return [
    `${matches.length}场${won}胜${draws[0]}${lost}负`,
    `${matches.length}場${won}勝${draws[0]}${lost}負`,
    `${won} won, ${draws[1]}${lost} lost of ${matches.length}`,
  ]
}
