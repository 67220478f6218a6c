import { useState } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { useClose } from '#/framework/vq_router2/use_router.ts'
import { longestNote, noteTyping } from '#/match/note/note_typing.ts'
import { SectionHeader } from '#/match/view/section_header.tsx'
import { matchNoteTexts } from '#/match_detail/intl/match_note_texts.ts'
import { ConfirmDialog, ConfirmDialogResult } from '#/ui/view_kit/dialog/confirm_dialog.tsx'
import { useGrowingField } from '#/ui/view_kit/text/use_growing_field.ts'
import styles from './note_input_widget.module.css'

interface Props {
  text?: string
  /** Called for every change, saved or not. */
  onChanged?: (text: string) => void
  onConfirm: (text: string) => void
  onDelete: () => void
}

/** The content of the sheet with the note on a match. It closes the sheet by itself. */
export function NoteInputWidget({ text = '', onChanged, onConfirm, onDelete }: Props) {
  const texts = useTexts(matchNoteTexts)
  const close = useClose()
  const [typed, setTyped] = useState(text)
  const field = useGrowingField()
  const change = (next: string) => {
    setTyped(next)
    onChanged?.(next)
  }
  async function askToDelete() {
    if ((await ConfirmDialog.simple(texts.maDeNoteDeleteConfirm)) !== ConfirmDialogResult.confirm) return
    onDelete()
    close()
  }
  return (
    <div className={styles.note}>
      <header className={styles.row}>
        <SectionHeader>{texts.maDeNote}</SectionHeader>
        <button type="button" className={styles.action} onClick={askToDelete}>
          {texts.maDeNoteDelete}
        </button>
        <button type="button" className={styles.action} onClick={() => change('')}>
          {texts.maDeNoteClear}
        </button>
      </header>
      <textarea
        ref={field}
        className={styles.field}
        aria-label={texts.maDeNote}
        placeholder={texts.maDeNoteHint}
        value={typed}
        {...noteTyping(change)}
      />
      <footer className={styles.row}>
        <span className={styles.remaining}>
          {texts.maDeNoteRemainText(Math.max(0, longestNote - [...typed].length))}
        </span>
        <button
          type="button"
          className={styles.confirm}
          onClick={() => {
            onConfirm(typed)
            close()
          }}
        >
          {texts.maDeNoteConfirm}
        </button>
      </footer>
    </div>
  )
}
