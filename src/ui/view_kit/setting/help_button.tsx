/*
 * Shows a small icon button that opens the given text in a dialog with no cancel button; the
 * result of the dialog is ignored.
 */
import { CircleQuestionMark } from 'lucide-react'
import { useTexts } from '#/core/intl/texts.ts'
import { widgetTexts } from '#/ui/intl/widget_texts.ts'
import { ConfirmDialog } from '#/ui/view_kit/dialog/confirm_dialog.tsx'
import styles from './setting_row.module.css'

/** A button behind a title that explains the setting. */
export function HelpButton({ text }: { text: string }) {
  // The button holds only an icon, so this text is its name for screen readers.
  const { help } = useTexts(widgetTexts)
  return (
    <button
      type="button"
      className={styles.help}
      aria-label={help}
      onClick={() => void ConfirmDialog.simple(text, { isHasCancel: false })}
    >
      <CircleQuestionMark size={16} />
    </button>
  )
}
