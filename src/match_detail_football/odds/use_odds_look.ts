import { useMemo } from 'react'
import { DoubleExt } from '#/match_detail/helper/double_ext.ts'
import { allPlaces, type OddsLook } from '#/match_detail/odds/odds_look.ts'
import { useLineText } from '#/match_detail_football/view/use_line_text.ts'
import { OddsType } from '#/pages/type/odds_type.ts'

/** On corners and cards: their lines are plain numbers. */
export const plainLineLook: OddsLook = {
  places: allPlaces,
  writeLine: (line) => DoubleExt.formatFromFractionDigits(line),
}

export function useOddsLook(type: OddsType): OddsLook {
  const lineText = useLineText(type)
  return useMemo(
    () => ({ places: allPlaces, writeLine: type === OddsType.europe ? undefined : lineText }),
    [type, lineText],
  )
}
