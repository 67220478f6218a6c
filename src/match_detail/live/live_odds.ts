import { type OddsChangeType, oddsChange } from '#/match/helper/odds_change.ts'

export interface OddsCell {
  readonly value: number
  /** How the value changed with the last reply. Undefined if it stayed the same. */
  readonly changeType?: OddsChangeType
}

/** The prices of one market. `draw` is the line in markets that have one. */
export interface OddsModel {
  readonly home: OddsCell
  readonly draw: OddsCell
  readonly away: OddsCell
}

interface Prices {
  readonly home: number
  readonly draw: number
  readonly away: number
}

export const toOddsModel = ({ home, draw, away }: Prices): OddsModel => ({
  home: { value: home },
  draw: { value: draw },
  away: { value: away },
})

/** Marks the odds that have changed since `before`. */
export function markOdds({ home, draw, away }: OddsModel, before: OddsModel | undefined): OddsModel {
  const mark = ({ value }: OddsCell, last?: OddsCell): OddsCell => ({
    value,
    changeType: oddsChange(value, last?.value),
  })
  return { home: mark(home, before?.home), draw: mark(draw, before?.draw), away: mark(away, before?.away) }
}
