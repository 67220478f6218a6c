import type { IdModel } from '#/core/contract/id_model.ts'
import { convertReadable } from '#/core/text/convert_readable.ts'
import { toIntOrNull } from '#/framework/vq/value_ext.ts'

/*
 * The feeds are texts: sections with "$$" between them, records with "!" and fields with "^". Their decoders use no
 * regular expression, since a list of a thousand matches has fifty thousand fields.
 */

export interface FeedOptions {
  /** These are matches asked for by id. There may be just one, of a kind that this version can't read. */
  readonly isLookup?: boolean
}

/** A feed that ends too soon throws: it may be something else, sent in its place. */
export function sectionsOf(text: string, least: number): string[] {
  const sections = text.split('$$')
  if (sections.length < least) throw new SyntaxError(`${sections.length} sections instead of ${least}`)
  return sections
}

/** A record that ends too soon throws, or what was cut off would pass for unknown. */
export function fieldsOf(record: string, least: number, separator = '^'): string[] {
  const fields = record.split(separator)
  if (fields.length < least) throw new SyntaxError(`${fields.length} fields instead of ${least}: ${record}`)
  return fields
}

/** Leaves out the records that can't be read, unless that is all of them: then it is no list of ours. */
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

/** The same for records that are apart already. */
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

/** Of several with one id the first counts. */
export function firstById<T extends IdModel>(items: readonly T[]): ReadonlyMap<number | undefined, T> {
  return new Map(items.toReversed().map((item) => [item.id, item]))
}

/** The servers repeat themselves at times. A list with two rows of one match, or two alerts of one goal, would show it. */
export function withoutRepeats<T extends IdModel>(items: readonly T[]): T[] {
  const ids = new Set<number | undefined>()
  return items.filter(({ id }) => !ids.has(id) && ids.add(id))
}

/** Goals, points, cards: less than none is as good as unknown. */
export function toCountOrNull(value: string | undefined): number | undefined {
  const count = toIntOrNull(value)
  return count !== undefined && count >= 0 ? count : undefined
}
