import styles from './torn_edge.module.css'

interface Props {
  isVertical?: boolean
  /** A class that sets `color` to the colour behind the coupon. The notches have that colour, and so look cut out. */
  className?: string
}

/** The line along which a coupon would be torn: dotted, with a notch at each end. */
export const TornEdge = ({ isVertical = false, className = '' }: Props) => (
  <div className={`${styles.edge} ${isVertical ? styles.vertical : styles.horizontal} ${className}`} />
)
