/*
 * The servers keep one file for each match, spread over folders that its number names.
 */

/** By the first digits: "1/23/1234567". */
export function getIdPath12(matchId: number): string {
  const digits = String(matchId)
  return matchId < 100 ? `0/00/${digits}` : `${digits[0]}/${digits.slice(1, 3)}/${digits}`
}

/** By the last digits, backwards: "76/54/1234567". */
export function getIdPath22(matchId: number): string {
  const [a, b, c, d] = [...String(matchId).padStart(4, '0')].reverse()
  return `${a}${b}/${c}${d}/${matchId}`
}
