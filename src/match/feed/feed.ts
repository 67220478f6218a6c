import type { IdModel } from '#/core/contract/id_model.ts'
import { convertReadable } from '#/core/text/convert_readable.ts'
import { toIntOrNull } from '#/framework/vq/value_ext.ts'

/*
 * A feed is a text: "$$" separates its sections, "!" the records of a section and "^" the fields of a record. The
 * decoders avoid regular expressions for speed, since a list of a thousand matches has fifty thousand fields.
 */

export interface FeedOptions {
  /**
   * The feed answers a request for single matches by id. There may be only one, in a format that this version can't
   * read, so a feed without any readable record is no error.
   */
  readonly isLookup?: boolean
}

/** Throws if the text has fewer sections than `least`. Then it may be something else, such as an error page. */
export function sectionsOf(text: string, least: number): string[] {
  const sections = text.split('$$')
  if (sections.length < least) throw new SyntaxError(`${sections.length} sections instead of ${least}`)
  return sections
}

/** Whether the last record has fewer fields than the one before it. Then the text broke off, and others may be missing. */
export function isCutShort(text: string): boolean {
  const records = text.slice(text.lastIndexOf('$$') + 2).split('!')
  const [former = '', last = ''] = records.filter((record) => record !== '').slice(-2)
  return last !== '' && last.split('^').length < former.split('^').length
}

/** Throws if the record has fewer fields than `least`. Otherwise values that were cut off would count as unknown. */
export function fieldsOf(record: string, least: number, separator = '^'): string[] {
  const fields = record.split(separator)
  if (fields.length < least) throw new SyntaxError(`${fields.length} fields instead of ${least}: ${record}`)
  return fields
}

/** Leaves out records that can't be read. Throws if none can be read, because then the text is no feed. */
export function readableRecords<T>(
  section: string,
  decode: (record: string) => T,
  options?: FeedOptions,
): T[] {
  return readable(
    section.split('!').filter((record) => record !== ''),
    decode,
    options,
  )
}

/** Like `readableRecords`, for records that are already separate. */
export function readable<From, To>(
  records: readonly From[],
  decode: (record: From) => To,
  { isLookup = false }: FeedOptions = {},
): To[] {
  const decoded = convertReadable(records, decode)
  if (!isLookup && records.length > 0 && decoded.length === 0)
    throw new SyntaxError('None of the records can be read')
  return decoded
}

/** If several items have the same id, the first one is kept. */
export function firstById<T extends IdModel>(items: readonly T[]): ReadonlyMap<number | undefined, T> {
  return new Map(items.toReversed().map((item) => [item.id, item]))
}

/**
 * The servers sometimes send the same match twice. That would show as two rows of one match, or as two alerts for one
 * goal.
 */
export function withoutRepeats<T extends IdModel>(items: readonly T[]): T[] {
  const ids = new Set<number | undefined>()
  return items.filter(({ id }) => !ids.has(id) && ids.add(id))
}

/** For counts such as goals, points or cards. A negative number counts as unknown. */
export function toCountOrNull(value: string | undefined): number | undefined {
  const count = toIntOrNull(value)
  return count !== undefined && count >= 0 ? count : undefined
}
