import type { ReactNode } from 'react'
import { AppBar, type AppBarProps } from '#/ui/view_kit/page/app_bar.tsx'
import styles from './page_frame.module.css'

interface Props extends AppBarProps {
  /** Of what stands below the bar. */
  className?: string
  children: ReactNode
}

/** A page that scrolls under its bar and is at least as high as the screen. */
export function PageFrame({ className = '', children, ...bar }: Props) {
  return (
    <div className={styles.page}>
      <div className={styles.bar}>
        <AppBar {...bar} />
      </div>
      <main className={`${styles.content} ${className}`}>{children}</main>
    </div>
  )
}
