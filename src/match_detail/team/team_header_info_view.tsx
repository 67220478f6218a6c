import type { ReactNode } from 'react'
import { TeamPicture } from '#/match/view/team_picture.tsx'
import styles from './team_header_info_view.module.css'

/** What the header of a team's page says. */
export interface TeamHeadline {
  readonly name: string
  readonly secondName: string
  /** The complete address; may be empty. */
  readonly picture: string
  /** How the team stands, at the right end. */
  readonly standing: ReactNode
}

export const TeamHeaderInfoView = ({ name, secondName, picture, standing }: TeamHeadline) => (
  <div className={styles.header}>
    <TeamPicture address={picture} size={40} />
    <div className={styles.names}>
      <p className={styles.name}>{name}</p>
      <p className={styles.second}>{secondName}</p>
    </div>
    <div className={styles.standing}>{standing}</div>
  </div>
)
