/* The servers have one file for each match. The folders of the files are named after digits of the match's number. */

/** The path by the first digits, such as "1/23/1234567". */
export function getIdPath12(matchId: number): string {
  const digits = String(matchId)
  return matchId < 100 ? `0/00/${digits}` : `${digits[0]}/${digits.slice(1, 3)}/${digits}`
}

/** The path by the last digits in reverse, such as "76/54/1234567". */
export function getIdPath22(matchId: number): string {
  const [a, b, c, d] = [...String(matchId).padStart(4, '0')].reverse()
  return `${a}${b}/${c}${d}/${matchId}`
}
