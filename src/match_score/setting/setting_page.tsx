import type { ReactNode } from 'react'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'
import styles from './setting_page.module.css'

interface Props {
  /** Absent if the page around this one shows the title. */
  title?: string
  /** The groups of rows. Each group is a `section`. */
  children: ReactNode
}

export const SettingPage = ({ title, children }: Props) => (
  <PageFrame title={title} className={styles.groups}>
    {children}
  </PageFrame>
)
