import { TextBoolDecoder } from '#/core/text/text_decoder.ts'
import { toDoubleOrNull, toInt } from '#/framework/vq/value_ext.ts'
import { fieldsOf, readable, readableRecords, sectionsOf, withoutRepeats } from '#/match/feed/feed.ts'
import type {
  OddsCompanyModel,
  OddsFilterListModel,
  OddsFilterModel,
  ScheduleOddsModel,
} from '#/match/model/odds_model.ts'
import { OddsType } from '#/pages/type/odds_type.ts'

const { decode: toBool } = TextBoolDecoder

/** In both sports, a bookmaker's odds come as XML. Each "m" element holds one record. */
export function oddsRecordsOf(xml: string): string[] {
  if (!xml) return []
  const page = new DOMParser().parseFromString(xml, 'application/xml')
  if (page.querySelector('parsererror')) throw new SyntaxError('The odds are no XML')
  return Array.from(page.getElementsByTagName('m'), ({ textContent }) => textContent ?? '').filter(Boolean)
}

export const FootballOddsListDecoder = {
  decode: (xml: string, companyId: number): ScheduleOddsModel[] =>
    readable(oddsRecordsOf(xml), (record) => decodeFootballOdds(record, companyId)),
}

function decodeFootballOdds(record: string, companyId: number): ScheduleOddsModel {
  const fields = fieldsOf(record, 17, ',')
  const oddsAt = (position: number) => toDoubleOrNull(fields[position])
  return {
    scheduleId: toInt(fields[0]),
    companyId,
    oddsList: [
      {
        oddsType: OddsType.asian,
        handicap: oddsAt(2),
        firstOdds: oddsAt(3),
        secondOdds: oddsAt(4),
        isClosed: toBool(fields[14]!),
      },
      {
        oddsType: OddsType.europe,
        firstOdds: oddsAt(6),
        drawOdds: oddsAt(7),
        secondOdds: oddsAt(8),
        isClosed: toBool(fields[15]!),
      },
      {
        oddsType: OddsType.overUnder,
        handicap: oddsAt(10),
        firstOdds: oddsAt(11),
        secondOdds: oddsAt(12),
        isClosed: toBool(fields[16]!),
      },
    ],
  }
}

function decodeCompany(record: string): OddsCompanyModel {
  const [id, name] = fieldsOf(record, 5)
  return { id: toInt(id), name: name! }
}

export const OddsCompanyModelListDecoder = {
  decode: (text: string): OddsCompanyModel[] => withoutRepeats(readableRecords(text, decodeCompany)),
}

function decodeLine(record: string): OddsFilterModel {
  const [value, scheduleIds] = fieldsOf(record, 2)
  return { value: toDoubleOrNull(value), scheduleIds: scheduleIds!.split(',').map(toInt) }
}

export const OddsFilterListModelDecoder = {
  decode(text: string): OddsFilterListModel {
    const [letGoal = '', overUnder = ''] = sectionsOf(text, 2)
    return {
      letGoalList: readableRecords(letGoal, decodeLine),
      overUnderList: readableRecords(overUnder, decodeLine),
    }
  },
}
