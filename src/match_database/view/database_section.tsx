import type { LucideIcon } from 'lucide-react'
import type { ReactNode } from 'react'
import styles from './database_section.module.css'

interface Props {
  icon: LucideIcon
  title: string
  /** Stands at the right end of the title. */
  tail?: ReactNode
  children: ReactNode
}

/** A section of the database's home. */
export const DatabaseSection = ({ icon: Icon, title, tail, children }: Props) => (
  <section className={styles.section}>
    <header className={styles.header}>
      <Icon size={20} className={styles.icon} />
      <h2 className={styles.title}>{title}</h2>
      {tail}
    </header>
    {children}
  </section>
)
