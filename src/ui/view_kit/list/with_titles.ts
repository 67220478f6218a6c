import type { Column } from '#/ui/view_kit/list/data_table.tsx'

/** Adds titles to the columns of a table. All titles are in one text, with a separator between them. */
export function withTitles<R>(
  titles: string,
  columns: readonly Column<R>[],
  separator = ',',
): readonly Column<R>[] {
  const heads = titles.split(separator)
  if (heads.length !== columns.length)
    throw new Error(`${columns.length} columns have ${heads.length} titles: ${titles}`)
  return columns.map((column, index) => ({ ...column, title: heads[index] }))
}
