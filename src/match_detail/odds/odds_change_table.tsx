import { useMemo } from 'react'
import type { OddsChangeModel } from '#/match_detail/odds/odds_change_model.ts'
import { OddsFigures, OddsHeads } from '#/match_detail/odds/odds_figures.tsx'
import type { OddsLook } from '#/match_detail/odds/odds_look.ts'
import { type Column, DataTable } from '#/ui/view_kit/list/data_table.tsx'
import styles from './odds_change_table.module.css'

/** The columns of a table of changes. Pass the same object each time, or every row is drawn again. */
export interface OddsChangeColumns<C> {
  /** The columns to the left of the odds; `after` has those to the right. */
  readonly before?: readonly Column<C>[]
  readonly after: readonly Column<C>[]
  readonly look: OddsLook
  /** The titles above the odds, one for each price. Without them, the table has no head. */
  readonly titles?: readonly string[]
  /** The share of the width that the odds take, as in other columns. */
  readonly share?: number
  /** The text that replaces the odds while bets were closed. */
  readonly closed?: string
}

interface Props<C> {
  columns: OddsChangeColumns<C>
  /** The changes, the newest first. */
  changes: readonly C[]
  /** The height of a row in pixels. */
  rowHeight: number
}

interface Row<C> {
  readonly change: C
  /** The change before this one. Undefined if bets were closed then. */
  readonly last?: C
}

/** A table of how odds have changed. Prices that rose are red, those that fell are green. */
export function OddsChangeTable<C extends OddsChangeModel>({ columns, changes, rowHeight }: Props<C>) {
  const rows = useMemo(
    () =>
      changes.map((change, index): Row<C> => {
        const last = changes[index + 1]
        return { change, last: last?.isClosed ? undefined : last }
      }),
    [changes],
  )
  const cells = useMemo(() => cellsOf(columns), [columns])
  return (
    <DataTable
      className={styles.table}
      columns={cells}
      rows={rows}
      rowKey={(_, index) => rows.length - index}
      rowHeight={rowHeight}
      isRuled
    />
  )
}

function cellsOf<C extends OddsChangeModel>(columns: OddsChangeColumns<C>): readonly Column<Row<C>>[] {
  const { before = [], after, look, titles, closed } = columns
  const around = (column: Column<C>): Column<Row<C>> => ({
    title: column.title,
    width: column.width,
    share: column.share,
    cell: ({ change }) => column.cell(change),
  })
  return [
    ...before.map(around),
    {
      title: titles && <OddsHeads look={look} titles={titles} />,
      share: columns.share ?? look.places.length,
      cell: ({ change, last }) =>
        change.isClosed ? (
          <span className={styles.closed}>{closed}</span>
        ) : (
          <OddsFigures look={look} odds={change} before={last} />
        ),
    },
    ...after.map(around),
  ]
}
