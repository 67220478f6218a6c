import { integer, list, number, orElse, text } from '#/core/json/read_json.ts'
import { TextListDecoder, TextWormDateDecoder } from '#/core/text/text_decoder.ts'
import type { OpOddsDetailModel, OpOddsModel } from '#/match_detail/odds/op_odds_model.ts'

const priceOrNone = orElse(number, 0)

/** The places in a row where opening and latest figures begin, each for home, draw and away. */
interface Places {
  readonly first: number
  readonly latest: number
}

/** Reads the feed's line of script, which is never run. Without one there are no bookmakers. */
const decoderOf = ({ first, latest }: Places) => ({
  decode(source: string): readonly OpOddsModel[] {
    const [, rows] = /^\s*var odds = (.*?);?\s*$/m.exec(source) ?? []
    if (!rows) return []
    return list(JSON.parse(rows)).map((json) => {
      const row = list(json)
      const firstAt = (place: number) => priceOrNone(row[first + place])
      /** One that hasn't moved may be missing. */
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

/** The prices. */
export const OpOddsDecoder = decoderOf({ first: 3, latest: 6 })
/** The Kelly figures, in the places of the prices. */
export const KellyOddsDecoder = decoderOf({ first: 9, latest: 12 })

/** 1.85^3.40^4.20^0.93^0.92^0.95^0.97^20240511193000 */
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

export const OpOddsDetailDecoder = new TextListDecoder('!', decodeChange)
