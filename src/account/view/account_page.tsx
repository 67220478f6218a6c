import type { ReactNode } from 'react'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'
import styles from './account_page.module.css'

interface Props {
  title?: string
  /** At the right end of the bar. */
  action?: ReactNode
  /** Absent until it is known what to ask for. */
  children?: ReactNode
}

/** The frame of the account pages: a form as high as the screen. */
export function AccountPage({ title, action, children }: Props) {
  return (
    <PageFrame title={title} actions={action} className={styles.form}>
      {children}
    </PageFrame>
  )
}
