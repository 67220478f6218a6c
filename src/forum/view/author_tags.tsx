import { Flame, Medal } from 'lucide-react'
import styles from './author_tags.module.css'

interface Props {
  /** His record, in the server's words. */
  desc?: string
  /** How many picks he has won in a row, in words. */
  straightWin?: string
}

/** What an author is known for, behind his name. */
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
