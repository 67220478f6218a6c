import type { ReactNode } from 'react'
import styles from './field_line.module.css'

/** One thing with its name before it, shown or asked for. */
export function FieldLine({ label, children }: { label: string; children: ReactNode }) {
  return (
    <div className={styles.line}>
      <span className={styles.label}>{label}</span>
      {typeof children === 'string' ? <span>{children}</span> : children}
    </div>
  )
}
