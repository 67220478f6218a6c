import { Flame, Medal } from 'lucide-react'
import styles from './author_tags.module.css'

interface Props {
  /** The author's record, in the server's words. */
  desc?: string
  /** The author's run of wins, in words. */
  straightWin?: string
}

/** The author's achievements, shown behind the name. */
export const AuthorTags = ({ desc, straightWin }: Props) => (
  <>
    {desc && (
      <span className={styles.tag}>
        <Medal size={12} />
        <span>{desc}</span>
      </span>
    )}
    {straightWin && (
      <span className={styles.tag} data-wins>
        <Flame size={12} />
        <span>{straightWin}</span>
      </span>
    )}
  </>
)
