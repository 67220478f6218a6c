import type { ReactNode } from 'react'
import { TeamPicture } from '#/match/view/team_picture.tsx'
import styles from './team_header_info_view.module.css'

/** The content of the header on a team's page. */
export interface TeamHeadline {
  readonly name: string
  readonly secondName: string
  /** The whole address of the picture. It may be empty. */
  readonly picture: string
  /** The team's rank or record, at the right end. */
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
