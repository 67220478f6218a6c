import type { FootballTexts } from '#/match/intl/football_texts.ts'

export const FootballExplainHelper = {
  /**
   * Explains how the score came about. "90,1-1;3-2;1,2-1;5-4;1" holds the score after 90 minutes, over both legs, after
   * overtime and in the penalty shoot-out, and then the side that goes through. A view passes
   * `useTexts(footballTexts)`.
   */
  decode(texts: FootballTexts, awayTeam: string, explain: string, homeTeam: string): string | undefined {
    const parts = explain.split(';')
    const [fullTime, twoLegs, overtime, penalties, winner] = parts
    if (parts.length < 5) return undefined
    const overtimeWords = new Map([
      ['1', `120${texts.maFoExplainDecodeMinute}`],
      ['2', texts.maFoExplainDecodeOvertime],
      ['3', texts.maFoExplainDecodeOvertiming],
    ])
    const winnerTeam = winner === '1' ? homeTeam : winner === '2' ? awayTeam : undefined
    return (
      [
        fullTime && withScore(fullTime, (minutes) => minutes + texts.maFoExplainDecodeMinute),
        twoLegs && `${texts.maFoExplainDecodeTwoRound}[${twoLegs}]`,
        overtime && withScore(overtime, (kind) => overtimeWords.get(kind) ?? kind),
        penalties && `${texts.maFoExplainDecodePenalty}[${penalties}]`,
        winnerTeam && winnerTeam + texts.maFoExplainDecodeWin,
      ]
        .filter(Boolean)
        .join(',') || undefined
    )
  },
}

/** "90,1-1" becomes "90分钟[1-1]". */
function withScore(part: string, wordFor: (kind: string) => string): string {
  const [kind = '', ...score] = part.split(',')
  return `${wordFor(kind)}[${score.join(',')}]`
}
