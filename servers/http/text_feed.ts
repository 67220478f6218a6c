type Field = string | number | boolean | undefined

/** One record of a text feed: the fields by their position, the rest empty. */
export const record = (length: number, fields: Readonly<Record<number, Field>>): string =>
  Array.from({ length }, (_, position) => {
    const field = fields[position]
    return typeof field === 'boolean' ? Number(field) : (field ?? '')
  }).join('^')

export const records = (list: readonly string[]): string => list.join('!')

export const sections = (...list: readonly string[]): string => list.join('$$')
