import type { ReactNode } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { widgetTexts } from '#/ui/intl/widget_texts.ts'
import styles from './easy_refresh.module.css'

interface Props {
  /** What is happening to the list. */
  children: ReactNode
  updatedAt: Date | undefined
}

/** The two lines above or below a list: its state, and when it was last loaded. */
export function RefreshText({ children, updatedAt }: Props) {
  const texts = useTexts(widgetTexts)
  return (
    <span className={styles.text}>
      <span>{children}</span>
      {updatedAt && <small>{texts.updateAt(updatedAt.toTimeString().slice(0, 5))}</small>}
    </span>
  )
}
