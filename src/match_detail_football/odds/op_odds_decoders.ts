import { integer, list, number, orElse, text } from '#/core/json/read_json.ts'
import { TextWormDateDecoder } from '#/core/text/text_decoder.ts'
import { readable, readableRecords } from '#/match/feed/feed.ts'
import type { OpOddsDetailModel, OpOddsModel } from '#/match_detail/odds/op_odds_model.ts'

const priceOrNone = orElse(number, 0)

/** Where the opening and the latest figures begin in a row. Each has three figures: home, draw and away. */
interface Places {
  readonly first: number
  readonly latest: number
}

/**
 * Reads the odds from the feed, which is a JavaScript file. The script is never run. If the line with the odds is
 * missing, there are no bookmakers.
 */
const decoderOf = ({ first, latest }: Places) => ({
  decode(source: string): readonly OpOddsModel[] {
    const [, rows] = /^\s*var odds = (.*?);?\s*$/m.exec(source) ?? []
    if (!rows) return []
    return readable(list(JSON.parse(rows)), (json) => {
      const row = list(json)
      const firstAt = (place: number) => priceOrNone(row[first + place])
      /** The feed may leave out a latest figure that equals the opening one. */
      const latestAt = (place: number) => priceOrNone(row[latest + place]) || firstAt(place)
      return {
        companyId: integer(row[0]),
        companyName: text(row[1]),
        oddsId: integer(row[2]),
        firstHomeOdds: firstAt(0),
        firstDrawOdds: firstAt(1),
        firstAwayOdds: firstAt(2),
        homeOdds: latestAt(0),
        drawOdds: latestAt(1),
        awayOdds: latestAt(2),
        isMain: row[15] === 1,
        isExchange: row[16] === 1,
      }
    })
  },
})

/** Reads the prices. */
export const OpOddsDecoder = decoderOf({ first: 3, latest: 6 })
/** Reads the Kelly figures. They take the place of the prices in the result. */
export const KellyOddsDecoder = decoderOf({ first: 9, latest: 12 })

/** Reads a record such as 1.85^3.40^4.20^0.93^0.92^0.95^0.97^20240511193000. */
function decodeChange(record: string): OpOddsDetailModel {
  const fields = record.trim().split('^')
  const figureAt = (place: number) => number(Number(fields[place]))
  return {
    home: figureAt(0),
    middle: figureAt(1),
    away: figureAt(2),
    returnRate: figureAt(3),
    kellyHome: figureAt(4),
    kellyDraw: figureAt(5),
    kellyAway: figureAt(6),
    time: TextWormDateDecoder.decode(fields[7] ?? ''),
  }
}

export const OpOddsDetailDecoder = {
  decode: (source: string): OpOddsDetailModel[] => readableRecords(source, decodeChange),
}
