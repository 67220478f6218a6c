import type { BookmakerOdds } from '#/match_detail/odds/bookmaker_odds.ts'
import { latestOf, type OddsLook, type OddsPlace, offered, openingOf } from '#/match_detail/odds/odds_look.ts'
import { OpOddsFilterType, OpOddsSortType } from '#/match_detail/type/op_odds_types.ts'

const { homeUp, homeDown, drawUp, drawDown, awayUp, awayDown } = OpOddsSortType

const sortTypes: Readonly<Record<OddsPlace, { readonly up: OpOddsSortType; readonly down: OpOddsSortType }>> =
  {
    home: { up: homeUp, down: homeDown },
    middle: { up: drawUp, down: drawDown },
    away: { up: awayUp, down: awayDown },
  }

/** The direction in which a column is sorted. Undefined if the list isn't sorted by it. */
export function directionOf(place: OddsPlace, sort: OpOddsSortType | undefined): 'up' | 'down' | undefined {
  const { up, down } = sortTypes[place]
  return sort === up ? 'up' : sort === down ? 'down' : undefined
}

/** The order after a tap on the head of a column. The highest prices come first, since people look for them. */
export const nextSort = (place: OddsPlace, sort: OpOddsSortType | undefined): OpOddsSortType =>
  sortTypes[place][directionOf(place, sort) === 'down' ? 'up' : 'down']

/**
 * Sorts the list by the prices that are shown, or by the opening prices if both are. Bookmakers without a price come
 * last.
 */
export function sortOdds<O extends BookmakerOdds>(
  list: readonly O[],
  look: OddsLook,
  sort: OpOddsSortType | undefined,
  filter: OpOddsFilterType,
): readonly O[] {
  const place = look.places.find((place) => directionOf(place, sort))
  if (!place) return list
  const sign = directionOf(place, sort) === 'up' ? 1 : -1
  const oddsOf = filter === OpOddsFilterType.live ? latestOf : openingOf
  const priceOf = (odds: O) => offered(oddsOf(odds), place, look)
  return list.toSorted((a, b) => {
    const [first, second] = [priceOf(a), priceOf(b)]
    if (first === undefined || second === undefined) return Number(!first) - Number(!second)
    return sign * (first - second)
  })
}
