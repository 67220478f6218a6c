import { ChevronRight } from 'lucide-react'
import styles from './simple_list_item.module.css'

interface Props {
  title: string
  onTap: () => void
  /** A card of its own, as in a search. */
  isCard?: boolean
}

/** A country, a league or a team to open. */
export const SimpleListItem = ({ title, onTap, isCard = false }: Props) => (
  <button type="button" className={isCard ? styles.card : styles.item} onClick={onTap}>
    <span className={styles.title}>{title}</span>
    <ChevronRight size={16} />
  </button>
)
