import { convertReadable } from '#/core/text/convert_readable.ts'
import { toDoubleOrNull, toInt } from '#/framework/vq/value_ext.ts'
import { fieldsOf, readable } from '#/match/feed/feed.ts'
import { oddsRecordsOf } from '#/match/feed/odds_feed.ts'
import type { OddsModel, ScheduleOddsModel } from '#/match/model/odds_model.ts'
import { OddsType } from '#/pages/type/odds_type.ts'

const { asian, overUnder, europe } = OddsType

/**
 * The position of the odds on the winner in a record. Those for the home team come first, then those for the away team.
 */
interface Layout {
  readonly europeAt: number
}

/** The decoders for all odds of a bookmaker, and for those that have changed. */
export const ScheduleOddsModelListDecoder = { decode: decodeBookmaker({ europeAt: 8 }) }
export const ScheduleOddsChangeModelListDecoder = { decode: decodeBookmaker({ europeAt: 13 }) }

function decodeBookmaker({ europeAt }: Layout) {
  return (xml: string, companyId: number): ScheduleOddsModel[] =>
    readable(oddsRecordsOf(xml), (record) => {
      const fields = fieldsOf(record, europeAt + 2, ',')
      const oddsAt = (position: number) => toDoubleOrNull(fields[position])
      return {
        scheduleId: toInt(fields[0]),
        companyId,
        oddsList: [
          { oddsType: asian, handicap: oddsAt(1), firstOdds: oddsAt(2), secondOdds: oddsAt(3) },
          { oddsType: overUnder, handicap: oddsAt(4), firstOdds: oddsAt(5), secondOdds: oddsAt(6) },
          { oddsType: europe, firstOdds: oddsAt(europeAt), secondOdds: oddsAt(europeAt + 1) },
        ],
      }
    })
}

/** The decoders for all odds of the sports lottery, and for those that have changed. */
export const JlOddsListDecoder = { decode: decodeLottery(4) }
export const JlOddsChangeListDecoder = { decode: decodeLottery(1) }

/**
 * The feed of the lottery has one section for each kind of bet, in this order. A section is empty if no such bet is on
 * sale, or if none has changed.
 */
const lotterySections = [europe, asian, overUnder]

function decodeLottery(firstOddsAt: number) {
  return (text: string, companyId: number): ScheduleOddsModel[] => {
    const sections = text.split('$')
    const byMatch = new Map<number, OddsModel[]>()
    for (const oddsType of [asian, overUnder, europe]) {
      const records = sections[lotterySections.indexOf(oddsType)]?.split('!').filter(Boolean) ?? []
      convertReadable(records, (record) => {
        const hasLine = oddsType !== europe
        const fields = fieldsOf(record, firstOddsAt + (hasLine ? 3 : 2))
        const scheduleId = toInt(fields[0])
        const oddsList = byMatch.get(scheduleId) ?? []
        byMatch.set(scheduleId, oddsList)
        oddsList.push({
          oddsType,
          handicap: hasLine ? toDoubleOrNull(fields[firstOddsAt + 2]) : undefined,
          firstOdds: toDoubleOrNull(fields[firstOddsAt]),
          secondOdds: toDoubleOrNull(fields[firstOddsAt + 1]),
        })
      })
    }
    return [...byMatch].map(([scheduleId, oddsList]) => ({ scheduleId, companyId, oddsList }))
  }
}
