import type { Column } from '#/ui/view_kit/list/data_table.tsx'

/** For a field of the rows, as wide as its figures need. */
const columnOf =
  <Value>(write: (value: Value) => string, usualShare: number) =>
  <Name extends string>(name: Name, share = usualShare): Column<Readonly<Record<Name, Value>>> => ({
    share,
    cell: (row) => write(row[name]),
  })

export const text = columnOf((value: string) => value, 4)
export const count = columnOf((value: number) => `${value}`, 3)
export const average = columnOf((value: number) => value.toFixed(1), 5)
export const percentage = columnOf((value: number) => `${value.toFixed(1)}%`, 5)
