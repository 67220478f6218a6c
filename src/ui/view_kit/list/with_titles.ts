import type { Column } from '#/ui/view_kit/list/data_table.tsx'

/** The heads of a table come as one text. */
export function withTitles<R>(
  titles: string,
  columns: readonly Column<R>[],
  separator = ',',
): readonly Column<R>[] {
  const heads = titles.split(separator)
  return columns.map((column, index) => ({ ...column, title: heads[index] }))
}
