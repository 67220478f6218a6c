import { ChevronDown } from 'lucide-react'
import styles from './company_filter_button.module.css'

interface Props {
  text: string
  onClick: () => void
}

/** The button that opens the choice of the bookmakers in a list of odds. */
export function CompanyFilterButton({ text, onClick }: Props) {
  return (
    <button type="button" className={styles.button} aria-haspopup="dialog" onClick={onClick}>
      {text}
      <ChevronDown size={14} />
    </button>
  )
}
