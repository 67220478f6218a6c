import type { ReactNode } from 'react'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'
import styles from './setting_page.module.css'

interface Props {
  /** Absent where the page around this one has the title. */
  title?: string
  /** Its groups of rows, each a `section`. */
  children: ReactNode
}

export const SettingPage = ({ title, children }: Props) => (
  <PageFrame title={title} className={styles.groups}>
    {children}
  </PageFrame>
)
