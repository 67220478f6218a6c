import type { ReactNode } from 'react'
import styles from './field_line.module.css'

/** A line with a name and, behind it, a text or an input. */
export function FieldLine({ label, children }: { label: string; children: ReactNode }) {
  return (
    <div className={styles.line}>
      <span className={styles.label}>{label}</span>
      {typeof children === 'string' ? <span>{children}</span> : children}
    </div>
  )
}
