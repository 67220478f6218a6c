/*
 * Decodes text records of lottery odds by the position of their fields. One decoder makes two
 * markets from a record, the other a single market with a handicap.
 */
import { toDoubleOrNull, toInt } from '#/framework/vq/value_ext.ts'
import { fieldsOf, readableRecords } from '#/match/feed/feed.ts'
import type { ScheduleOddsModel } from '#/match/model/odds_model.ts'
import { OddsType } from '#/pages/type/odds_type.ts'

/** The odds of the sports lottery on the winner, with a handicap and without one. */
export const JzOddsListDecoder = {
  decode: (text: string, companyId: number): ScheduleOddsModel[] =>
    readableRecords(text, (record) => {
      // The highest position read below is 7, so a record needs eight fields.
      const fields = fieldsOf(record, 8)
      const oddsAt = (position: number) => toDoubleOrNull(fields[position])
      // The record has the odds without a handicap first, at 1 to 3, and the handicap with its
      // odds at 4 to 7. `oddsList` puts them the other way round.
      return {
        scheduleId: toInt(fields[0]),
        companyId,
        oddsList: [
          {
            oddsType: OddsType.asian,
            handicap: oddsAt(4),
            firstOdds: oddsAt(5),
            drawOdds: oddsAt(6),
            secondOdds: oddsAt(7),
            isJc: true,
          },
          {
            oddsType: OddsType.europe,
            firstOdds: oddsAt(1),
            drawOdds: oddsAt(2),
            secondOdds: oddsAt(3),
          },
        ],
      }
    }),
}

/** The odds of the single-match lottery on the winner. Some matches have a handicap. */
export const BdOddsListDecoder = {
  decode: (text: string, companyId: number): ScheduleOddsModel[] =>
    readableRecords(text, (record) => {
      const fields = fieldsOf(record, 5)
      // `|| undefined` turns a handicap of 0 into none. The three odds have no such step.
      return {
        scheduleId: toInt(fields[0]),
        companyId,
        oddsList: [
          {
            oddsType: OddsType.asian,
            handicap: toDoubleOrNull(fields[1]) || undefined,
            firstOdds: toDoubleOrNull(fields[2]),
            drawOdds: toDoubleOrNull(fields[3]),
            secondOdds: toDoubleOrNull(fields[4]),
            isBd: true,
          },
        ],
      }
    }),
}
