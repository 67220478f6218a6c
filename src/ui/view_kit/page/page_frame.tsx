import type { ReactNode } from 'react'
import { AppBar, type AppBarProps } from '#/ui/view_kit/page/app_bar.tsx'
import styles from './page_frame.module.css'

interface Props extends AppBarProps {
  /** A class for the content below the bar. */
  className?: string
  children: ReactNode
}

/** A page with a bar and content that scrolls below it. The content fills the screen even if it is short. */
export function PageFrame({ className = '', children, ...bar }: Props) {
  return (
    <div className={styles.page}>
      <AppBar {...bar} />
      <main className={`${styles.content} ${className}`}>{children}</main>
    </div>
  )
}
