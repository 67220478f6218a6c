import type { ReactNode } from 'react'
import { SectionHeader } from '#/match/view/section_header.tsx'
import styles from './player_info_section_widget.module.css'

interface Props {
  title: string
  /** Stands at the right end of the title. */
  action?: ReactNode
  children: ReactNode
}

/** A section of a player's page with its title. */
export const PlayerInfoSectionWidget = ({ title, action, children }: Props) => (
  <section className={styles.section}>
    <SectionHeader look="band">
      <div className={styles.title}>
        <h2>{title}</h2>
        {action}
      </div>
    </SectionHeader>
    {children}
  </section>
)
