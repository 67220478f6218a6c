/** A match as screen readers say it, such as "芬兰 0:0 挪威". Without a score, "VS" stands between the teams. */
export function matchInWords(home: string, away: string, homeScore?: number, awayScore?: number): string {
  const hasScore = homeScore !== undefined && awayScore !== undefined
  return `${home} ${hasScore ? `${homeScore}:${awayScore}` : 'VS'} ${away}`
}
