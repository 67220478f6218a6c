import { SquarePen, X } from 'lucide-react'
import { useState } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { matchNoteTexts } from '#/match_detail/intl/match_note_texts.ts'
import { viewTexts } from '#/ui/intl/view_texts.ts'
import styles from './note_floating_widget.module.css'

interface Props {
  text?: string
  onOpen: () => void
}

/**
 * A tab at the right edge of a match page. The first tap unfolds it, the second opens the note. Once closed, it stays
 * away until the page opens again.
 */
export function NoteFloatingWidget({ text, onOpen }: Props) {
  const { maDeNote } = useTexts(matchNoteTexts)
  const { viewClose } = useTexts(viewTexts)
  const [look, setLook] = useState<'collapsed' | 'expanded' | 'hidden'>('collapsed')
  if (look === 'hidden') return null
  const isExpanded = look === 'expanded'
  return (
    <div className={styles.tab} data-noted={Boolean(text)} data-expanded={isExpanded}>
      <button
        type="button"
        className={styles.open}
        aria-label={maDeNote}
        aria-expanded={isExpanded}
        onClick={() => {
          if (isExpanded) onOpen()
          setLook(isExpanded ? 'collapsed' : 'expanded')
        }}
      >
        <SquarePen size={18} />
        {isExpanded && maDeNote}
      </button>
      {isExpanded && (
        // A tap that just misses the small mark must not open the note. It folds the tab instead.
        <div className={styles.aroundClose} onClick={() => setLook('collapsed')}>
          <button
            type="button"
            className={styles.close}
            aria-label={viewClose}
            onClick={(event) => {
              event.stopPropagation()
              setLook('hidden')
            }}
          >
            <X size={12} />
          </button>
        </div>
      )}
    </div>
  )
}
