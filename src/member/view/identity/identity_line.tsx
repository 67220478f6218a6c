import type { ReactNode } from 'react'
import styles from './identity.module.css'

/** One thing that belongs to an identity, shown or asked for. */
export function IdentityLine({ label, children }: { label: string; children: ReactNode }) {
  return (
    <div className={styles.line}>
      <span className={styles.label}>{label}</span>
      {typeof children === 'string' ? <span>{children}</span> : children}
    </div>
  )
}
