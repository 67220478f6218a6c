import { TeamLogo } from '#/cat/match/team_logo.tsx'
import styles from './team_row.module.css'

/** The heading above what is said about one team. */
export const TeamRow = ({ name, flag }: { name: string; flag?: string }) => (
  <div className={styles.team}>
    {flag && <TeamLogo flag={flag} size={20} />}
    <span>{name}</span>
  </div>
)
