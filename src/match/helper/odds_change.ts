export type OddsChangeType = 'up' | 'down'

/** How the odds have moved. `undefined` if they haven't moved or if one of the two values is missing. */
export function oddsChange(now: number | undefined, before: number | undefined): OddsChangeType | undefined {
  if (now === undefined || before === undefined || now === before) return undefined
  return now > before ? 'up' : 'down'
}
