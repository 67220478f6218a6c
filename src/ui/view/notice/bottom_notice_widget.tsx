/*
 * Shows a notice whose text is itself a button, next to a separate close button. It holds no
 * state: the caller passes the model and has to take the bar away itself when `onClose` runs.
 */
import { X } from 'lucide-react'
import { useTexts } from '#/core/intl/texts.ts'
import { viewTexts } from '#/ui/intl/view_texts.ts'
import styles from './bottom_notice_widget.module.css'

export interface BottomNoticeModel {
  /** Called again when the language changes. */
  readonly text: () => string
  readonly alignment: 'center' | 'start'
  readonly onClose: () => void
  /**
   * Without it the text button is disabled and only the close button reacts.
   */
  readonly onTap?: () => void
}

/** A dark bar with a notice at the bottom of a page. */
export function BottomNoticeWidget({ model }: { model: BottomNoticeModel }) {
  const texts = useTexts(viewTexts)
  return (
    <div className={styles.bar}>
      <button
        type="button"
        className={styles.text}
        style={{ textAlign: model.alignment }}
        disabled={!model.onTap}
        onClick={model.onTap}
      >
        {model.text()}
      </button>
      <button type="button" className={styles.close} aria-label={texts.viewClose} onClick={model.onClose}>
        <X size={20} />
      </button>
    </div>
  )
}
