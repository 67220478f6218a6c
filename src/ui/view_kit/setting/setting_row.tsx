import { ChevronRight } from 'lucide-react'
import type { ReactNode } from 'react'
import styles from './setting_row.module.css'

interface Props {
  title: ReactNode
  /** Right after the title: a help button, a remark. */
  titleTail?: ReactNode
  /** The setting's control, or its present value where a tap opens the choice. */
  children?: ReactNode
  /** Makes a button of the row, with an arrow at its end. */
  onTap?: () => void
}

/** One setting. */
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

/** Right after a title, in brackets. */
export const Remark = ({ children }: { children: string }) => (
  <small className={styles.remark}>({children})</small>
)
