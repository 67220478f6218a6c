import { type Column, DataTable } from '#/ui/view_kit/list/data_table.tsx'
import styles from './opening_odds_table.module.css'

/** Three texts: the two prices, and between them the price of a draw or the line. */
export type OddsTexts = readonly string[]

export interface OpeningOddsRow {
  readonly label: string
  readonly first?: OddsTexts
  readonly live?: OddsTexts
}

/** A price as text. A price that is missing or 0 isn't offered and shows as "-". */
export const priceText = (price: number | undefined): string => (price && price > 0 ? price.toFixed(2) : '-')

const cellsOf = (which: 'first' | 'live'): Column<OpeningOddsRow>[] =>
  [0, 1, 2].map((place) => ({ cell: (row) => row[which]?.[place] ?? '-' }))

const columns: readonly Column<OpeningOddsRow>[] = [
  { width: 48, cell: ({ label }) => label },
  ...cellsOf('first'),
  ...cellsOf('live'),
]

/** The odds before a match: the first ones on a coloured background, then the latest. */
export const OpeningOddsTable = ({ rows }: { rows: readonly OpeningOddsRow[] }) => (
  <DataTable className={styles.table} columns={columns} rows={rows} rowKey={(_, index) => index} isRuled />
)
