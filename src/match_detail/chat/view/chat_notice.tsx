import { Megaphone } from 'lucide-react'
import type { CSSProperties } from 'react'
import styles from './chat_notice.module.css'

/** The notice for the room's visitors, as a text that moves past. */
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
