import { enumLookup } from '#/framework/vq/enum_lookup.ts'
import { toInt } from '#/framework/vq/value_ext.ts'
import { textRecords } from '#/match_detail_basketball/service/text_records.ts'

/** One line of the commentary. `section` and `id` together identify it. */
export interface BasketballTextLiveModel {
  readonly timeText: string
  /** Undefined if this version doesn't know the kind. */
  readonly type: BasketballTextLiveType | undefined
  readonly homeScore: number
  readonly awayScore: number
  readonly content: string
  readonly id: number
  /** The period. Overtimes begin with 5. */
  readonly section: number
}

/** The side that a line is about. */
export enum BasketballTextLiveType {
  home = 1,
  away = 2,
  official = 3,
}
export const basketballTextLiveTypeOf = enumLookup<BasketballTextLiveType>(BasketballTextLiveType)

const shortestRecord = 7

function toTextLiveModel(fields: readonly string[]): BasketballTextLiveModel {
  const [timeText = '', type, homeScore, awayScore, content = '', id, section] = fields
  return {
    timeText,
    type: basketballTextLiveTypeOf(toInt(type)),
    homeScore: toInt(homeScore),
    awayScore: toInt(awayScore),
    content,
    id: toInt(id),
    section: toInt(section),
  }
}

/** Reads the whole commentary. */
export const TextLiveDecoder = {
  decode: (source: string): BasketballTextLiveModel[] =>
    source.split('$').flatMap((group) => textRecords(group, shortestRecord, toTextLiveModel)),
}

/** Reads the latest lines. Their last two fields are in reverse order. */
export const BasketballTextLiveRefreshTextDecoder = {
  decode: (source: string): BasketballTextLiveModel[] =>
    textRecords(source, shortestRecord, toTextLiveModel).map(({ id: section, section: id, ...line }) => ({
      ...line,
      id,
      section,
    })),
}
