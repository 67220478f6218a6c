import { Megaphone } from 'lucide-react'
import type { CSSProperties } from 'react'
import styles from './chat_notice.module.css'

/** What the room's visitors have to know, passing by. */
export function ChatNotice({ text }: { text: string }) {
  return (
    <p className={styles.notice}>
      <Megaphone size={14} />
      <span className={styles.window}>
        <span className={styles.text} style={{ '--letters': text.length } as CSSProperties}>
          {text}
        </span>
      </span>
    </p>
  )
}
