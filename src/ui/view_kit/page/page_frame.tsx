import type { ReactNode } from 'react'
import { AppBar, type AppBarProps } from '#/ui/view_kit/page/app_bar.tsx'
import styles from './page_frame.module.css'

interface Props extends AppBarProps {
  /** Of what stands below the bar. */
  className?: string
  children: ReactNode
}

/** A page whose content scrolls below its bar, and fills the screen when it is shorter. */
export function PageFrame({ className = '', children, ...bar }: Props) {
  return (
    <div className={styles.page}>
      <AppBar {...bar} />
      <main className={`${styles.content} ${className}`}>{children}</main>
    </div>
  )
}
