/** Turns a text of a feed into a value. Throws where the text is none. */
export interface ITextDecoder<T> {
  decode(source: string): T
}

/** A list of records with a separator between them. Empty records are left out; one that is damaged fails the list. */
export class TextListDecoder<T> implements ITextDecoder<T[]> {
  private readonly separator: string
  private readonly decodeRecord: (record: string) => T

  constructor(separator: string, decodeRecord: (record: string) => T) {
    this.separator = separator
    this.decodeRecord = decodeRecord
  }

  decode(source: string): T[] {
    const records: T[] = []
    for (const record of source.split(this.separator)) if (record) records.push(this.decodeRecord(record))
    return records
  }
}

const compactDate =
  /^(\d{4})(0[1-9]|1[0-2])(0[1-9]|[12]\d|3[01])([01]\d|2[0-3])([0-5]\d)([0-5]\d)(?:[.,](\d+))?$/
const chinaOffsetHours = 8

/** "yyyyMMddHHmmss" in China time, with or without a fraction of the seconds. */
export const TextWormDateDecoder = {
  decode(source: string): Date {
    const date = TextWormDateDecoder.decodeOrNull(source)
    if (!date) throw new SyntaxError(`Not a date: ${source}`)
    return date
  },
  decodeOrNull(source: string): Date | undefined {
    const match = compactDate.exec(source)
    if (!match) return undefined
    const [year, month, day, hour, minute, second] = match.slice(1, 7).map(Number) as number[]
    const milliseconds = match[7] ? Math.floor(Number(`0.${match[7]}`) * 1000) : 0
    return new Date(Date.UTC(year!, month! - 1, day, hour! - chinaOffsetHours, minute, second, milliseconds))
  },
}

/** "1" is true, everything else false. */
export const TextBoolDecoder = {
  decode: (source: string): boolean => source === '1',
  decodeOrNull: (source: string | undefined): boolean | undefined =>
    source ? TextBoolDecoder.decode(source) : undefined,
}
