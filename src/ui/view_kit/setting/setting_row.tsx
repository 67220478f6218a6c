import { ChevronRight } from 'lucide-react'
import type { ReactNode } from 'react'
import styles from './setting_row.module.css'

interface Props {
  title: ReactNode
  /** Stands behind the title, such as a help button or a remark. */
  titleTail?: ReactNode
  /** The control of the setting, or its present value if a tap opens the choice. */
  children?: ReactNode
  /** Makes the row a button with an arrow at its end. */
  onTap?: () => void
}

/** The row of one setting. */
export function SettingRow({ title, titleTail, children, onTap }: Props) {
  const content = (
    <>
      <span className={styles.title}>{title}</span>
      {titleTail}
      <span className={styles.trailing}>
        {typeof children === 'string' ? <span className={styles.value}>{children}</span> : children}
      </span>
    </>
  )
  if (!onTap) return <div className={styles.row}>{content}</div>
  return (
    <button type="button" className={styles.button} onClick={onTap}>
      {content}
      <ChevronRight size={16} className={styles.arrow} />
    </button>
  )
}

/** A remark in brackets behind a title. */
export const Remark = ({ children }: { children: string }) => (
  <small className={styles.remark}>({children})</small>
)
