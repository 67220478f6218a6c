interface RowShape {
  isVerticalMode: boolean
  hasOdds: boolean
  hasNote: boolean
  /** The height of what the sport shows below the match. */
  below: number
}

/** Heights in pixels. They must match the style sheets of this folder. */
const horizontal = 56
const oddsLine = 24
const vertical = 76
const noteLine = 26

export const rowHeight = ({ isVerticalMode, hasOdds, hasNote, below }: RowShape): number =>
  (isVerticalMode ? vertical : horizontal + (hasOdds ? oddsLine : 0)) + (hasNote ? noteLine : 0) + below
