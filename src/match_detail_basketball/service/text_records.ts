import { convertReadable } from '#/core/text/convert_readable.ts'

/** The records of a text feed, by their fields. Those with fewer than `shortest` say nothing. */
export const textRecords = <T>(
  source: string,
  shortest: number,
  convert: (fields: readonly string[]) => T,
): T[] =>
  convertReadable(
    source
      .split('!')
      .map((record) => record.split('^'))
      .filter(({ length }) => length >= shortest),
    convert,
  )
