export type OddsChangeType = 'up' | 'down'

/** How odds have moved; nothing where they haven't, or where there were none before. */
export function oddsChange(now: number | undefined, before: number | undefined): OddsChangeType | undefined {
  if (now === undefined || before === undefined || now === before) return undefined
  return now > before ? 'up' : 'down'
}
