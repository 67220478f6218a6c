/*
 * Picks the look for one type of odds: `priceLook` for European odds, otherwise all places with
 * the line text of that type, kept until the type or the text function changes.
 */
import { useMemo } from 'react'
import { allPlaces, type OddsLook, priceLook } from '#/match_detail/odds/odds_look.ts'
import { useLineText } from '#/match_detail_football/view/use_line_text.ts'
import { OddsType } from '#/pages/type/odds_type.ts'

export function useOddsLook(type: OddsType): OddsLook {
  const lineText = useLineText(type)
  return useMemo(
    () => (type === OddsType.europe ? priceLook : { places: allPlaces, writeLine: lineText }),
    [type, lineText],
  )
}
