import type { Column } from '#/ui/view_kit/list/data_table.tsx'

/** A column that shows one field of the rows. Its usual width fits such figures. */
const columnOf =
  <Value>(write: (value: Value) => string, usualShare: number) =>
  <Name extends string>(name: Name, share = usualShare): Column<Readonly<Record<Name, Value>>> => ({
    share,
    cell: (row) => write(row[name]),
  })

export const text = columnOf((value: string) => value, 4)
export const count = columnOf((value: number) => `${value}`, 3)
/** A value that is rounded to zero has no sign. */
export const average = columnOf((value: number) => value.toFixed(1).replace('-0.0', '0.0'), 5)
export const percentage = columnOf((value: number) => `${value.toFixed(1)}%`, 5)
