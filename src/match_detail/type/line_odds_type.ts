import type { OddsType } from '#/pages/type/odds_type.ts'

/** The kinds of odds that have a line: a handicap, or a number of goals, points or corners. */
export type LineOddsType = OddsType.asian | OddsType.overUnder
