import { convertReadable } from '#/core/text/convert_readable.ts'
import { strictEnumLookup } from '#/framework/vq/enum_lookup.ts'
import { toInt } from '#/framework/vq/value_ext.ts'

/** The members' values are those of the servers. */
export enum LeagueSeasonPeriodType {
  regular = 1,
  playoff = 2,
  pre = 3,
}

const periodOf = strictEnumLookup<LeagueSeasonPeriodType>('season period', LeagueSeasonPeriodType)

export interface LeagueSeasonPeriodModel {
  readonly type: LeagueSeasonPeriodType
  /** What a reply shows belongs to it. */
  readonly isSelected: boolean
}

/** The periods of a season. Where a feed marks none, it shows the first. */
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
