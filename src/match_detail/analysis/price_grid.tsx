import { priceText } from '#/match_detail/analysis/opening_odds_table.tsx'
import styles from './price_grid.module.css'

interface Props {
  title?: string
  /** How many prices stand side by side. */
  columns: number
  prices: readonly (readonly [name: string, price: number | undefined])[]
}

/** A grid of all that can be bet on, with each price below its name. */
export const PriceGrid = ({ title, columns, prices }: Props) => (
  <div className={styles.group}>
    {title && <h3 className={styles.title}>{title}</h3>}
    <dl className={styles.grid} style={{ '--columns': columns }}>
      {prices.map(([name, price]) => (
        <div key={name} className={styles.cell}>
          <dt>{name}</dt>
          <dd>{priceText(price)}</dd>
        </div>
      ))}
    </dl>
  </div>
)
