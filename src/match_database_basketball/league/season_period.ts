import { convertReadable } from '#/core/text/convert_readable.ts'
import { strictEnumLookup } from '#/framework/vq/enum_lookup.ts'
import { toInt } from '#/framework/vq/value_ext.ts'

/** The periods of a season. The servers use these numbers. */
export enum LeagueSeasonPeriodType {
  regular = 1,
  playoff = 2,
  pre = 3,
}

const periodOf = strictEnumLookup<LeagueSeasonPeriodType>('season period', LeagueSeasonPeriodType)

export interface LeagueSeasonPeriodModel {
  readonly type: LeagueSeasonPeriodType
  /** Whether the content of this reply belongs to the period. */
  readonly isSelected: boolean
}

/** Reads the periods of a season. If the reply marks none of them as selected, its content belongs to the first. */
export function periodsOf(
  section: string,
  between: string,
  within: string,
  mark: string,
): LeagueSeasonPeriodModel[] {
  const periods = convertReadable(
    section.split(between).filter((record) => record !== ''),
    (record) => {
      const [type, flag] = record.split(within)
      return { type: periodOf(toInt(type)), isSelected: flag === mark }
    },
  )
  if (periods.some(({ isSelected }) => isSelected)) return periods
  return periods.map(({ type }, index) => ({ type, isSelected: index === 0 }))
}
