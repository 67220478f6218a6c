import styles from './torn_edge.module.css'

interface Props {
  isVertical?: boolean
  /** Gives it the colour that lies behind the coupon, as its `color`: the notches show it. */
  className?: string
}

/** Where a coupon would be torn: a dotted line from edge to edge, with a notch at each end. */
export const TornEdge = ({ isVertical = false, className = '' }: Props) => (
  <div className={`${styles.edge} ${isVertical ? styles.vertical : styles.horizontal} ${className}`} />
)
