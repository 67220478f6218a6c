import type { ReactNode } from 'react'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'
import styles from './account_page.module.css'

interface Props {
  title?: string
  /** Stands at the right end of the title bar. */
  action?: ReactNode
  /** Absent until the page knows what to ask for. */
  children?: ReactNode
}

/** The frame of the account pages, with a form that fills the screen. */
export function AccountPage({ title, action, children }: Props) {
  return (
    <PageFrame title={title} actions={action} className={styles.form}>
      {children}
    </PageFrame>
  )
}
