/** Reads a value from a text in a feed. Throws if the text is invalid. */
export interface ITextDecoder<T> {
  decode(source: string): T
}

/**
 * Reads a list of records with a separator between them. Empty records are left out. If a record is damaged, the whole
 * list fails.
 */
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

const chinaOffsetHours = 8

/** Reads a time in China, written as "yyyyMMddHHmmss". It may have a fraction of a second. */
export const TextWormDateDecoder = {
  decode(source: string): Date {
    const date = TextWormDateDecoder.decodeOrNull(source)
    if (!date) throw new SyntaxError(`Not a date: ${source}`)
    return date
  },
  /**
   * Calculates with the text as a number. A match list contains thousands of times, and a regular expression would be
   * too slow.
   */
  decodeOrNull(source: string): Date | undefined {
    const digits = Number(source.replace(',', '.'))
    if (!(digits >= 1e13 && digits < 1e14)) return undefined
    const date = Math.trunc(digits / 1e6)
    const month = Math.trunc(date / 100) % 100
    const day = date % 100
    const time = digits % 1e6
    const hour = Math.trunc(time / 1e4)
    const minute = Math.trunc(time / 100) % 100
    const second = time % 100
    if (month < 1 || month > 12 || day < 1 || day > 31 || hour > 23 || minute > 59 || second >= 60)
      return undefined
    const startOfMinute = Date.UTC(Math.trunc(date / 1e4), month - 1, day, hour - chinaOffsetHours, minute)
    return new Date(startOfMinute + second * 1000)
  },
}

/** Reads a flag. "1" means true, everything else false. */
export const TextBoolDecoder = {
  decode: (source: string): boolean => source === '1',
  decodeOrNull: (source: string | undefined): boolean | undefined =>
    source ? TextBoolDecoder.decode(source) : undefined,
}
