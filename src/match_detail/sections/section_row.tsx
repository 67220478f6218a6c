import { CircleMinus, CirclePlus, Menu } from 'lucide-react'
import type { PersonalizationType } from '#/match_detail/sections/personalization_type.ts'
import styles from './section_row.module.css'

interface Props {
  type: PersonalizationType
  /** Whether the section is shown. A tap then removes it; otherwise a tap adds it. */
  isShown?: boolean
  onTap?: () => void
}

/** A row for one section, which the user can show or hide. */
export function SectionRow({ type, isShown = false, onTap }: Props) {
  return (
    <div className={styles.row}>
      <button
        type="button"
        className={styles.choose}
        aria-label={type.text()}
        aria-pressed={isShown}
        onClick={onTap}
      >
        {isShown ? <CircleMinus size={18} /> : <CirclePlus size={18} />}
      </button>
      <div className={styles.chip}>
        <span className={styles.text}>{type.text()}</span>
        {isShown && <Menu size={16} />}
      </div>
    </div>
  )
}
