import type { CSSProperties, ReactNode } from 'react'
import { figuresOf, type Odds, type OddsLook } from '#/match_detail/odds/odds_look.ts'
import { fitted } from '#/ui/view_kit/text/fitting_text.tsx'
import styles from './odds_figures.module.css'

interface Props {
  look: OddsLook
  odds: Odds
  /** The earlier odds to compare with. A figure that rose is red, one that fell is green. */
  before?: Odds
}

/** The figures of odds side by side, in one cell of a table. */
export const OddsFigures = ({ look, odds, before }: Props) => (
  <OddsGrid look={look}>
    {figuresOf(odds, look, before).map(({ place, text, moved }) => (
      <span key={place} className={styles.cell} data-moved={moved}>
        {fitted(text)}
      </span>
    ))}
  </OddsGrid>
)

/** The titles above such figures. */
export const OddsHeads = ({ look, titles }: { look: OddsLook; titles: readonly string[] }) => (
  <OddsGrid look={look}>
    {titles.map((title, index) => (
      <span key={look.places[index]} className={styles.cell}>
        {fitted(title)}
      </span>
    ))}
  </OddsGrid>
)

function OddsGrid({ look, children }: { look: OddsLook; children: ReactNode }) {
  const tracks = look.places.map((place) => (place === 'middle' ? (look.lineShare ?? 1) : 1))
  return (
    <span
      className={styles.cells}
      style={{ '--tracks': tracks.map((share) => `minmax(34px, ${share}fr)`).join(' ') } as CSSProperties}
    >
      {children}
    </span>
  )
}
