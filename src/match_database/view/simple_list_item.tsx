import { ChevronRight } from 'lucide-react'
import styles from './simple_list_item.module.css'

interface Props {
  title: string
  onTap: () => void
  /** Whether the row is a card, as in the results of a search. */
  isCard?: boolean
}

/** A row with a country, a league or a team. A tap opens it. */
export const SimpleListItem = ({ title, onTap, isCard = false }: Props) => (
  <button type="button" className={isCard ? styles.card : styles.item} onClick={onTap}>
    <span className={styles.title}>{title}</span>
    <ChevronRight size={16} />
  </button>
)
