interface RowShape {
  isVerticalMode: boolean
  hasOdds: boolean
  hasNote: boolean
  /** Of what the sport shows below the match. */
  below: number
}

/** In pixels, as the style sheets of this folder have them. */
const horizontal = 56
const oddsLine = 24
const vertical = 76
const noteLine = 26

export const rowHeight = ({ isVerticalMode, hasOdds, hasNote, below }: RowShape): number =>
  (isVerticalMode ? vertical : horizontal + (hasOdds ? oddsLine : 0)) + (hasNote ? noteLine : 0) + below
