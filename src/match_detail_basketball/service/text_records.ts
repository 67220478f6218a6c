import { convertReadable } from '#/core/text/convert_readable.ts'

/**
 * Reads the records of a text feed. Each record is split into its fields. Records with fewer than `shortest` fields are
 * left out.
 */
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
