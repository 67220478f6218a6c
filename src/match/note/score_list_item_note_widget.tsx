import { SquarePen } from 'lucide-react'
import { useState } from 'react'
import { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { noteTexts } from '#/match/note/note_texts.ts'
import { noteTyping } from '#/match/note/note_typing.ts'
import styles from './score_list_item_note_widget.module.css'

interface ScoreListItemNoteWidgetProps {
  text?: string
  /** Called with the whole text after every change. Without this the note is read-only. */
  onChanged?: (text: string) => void
}

/** The user's note under a match in a list. It is edited in place. */
export function ScoreListItemNoteWidget({ text = '', onChanged }: ScoreListItemNoteWidgetProps) {
  const texts = useTexts(noteTexts)
  const { user } = useService(ICurrentUserService)
  /** The typed text. `undefined` while the field has no focus. */
  const [draft, setDraft] = useState<string>()

  const typing = noteTyping((typed, isComposing) => {
    setDraft(typed)
    if (!isComposing) onChanged?.(typed)
  })
  const hint = () => {
    const isKeptHereOnly = user.value === undefined
    return texts.maScScoreListNoteTextFieldHintText + (isKeptHereOnly ? texts.noteKeptHereOnly : '')
  }

  return (
    <div className={styles.note}>
      <div className={styles.shown} aria-hidden={onChanged !== undefined}>
        {/* The typed text is repeated here to give the field its height. */}
        {draft === undefined ? text : `${draft || hint()}\n`}
        {draft === undefined && !text && (
          <span className={styles.add}>
            <SquarePen size={12} />
            {texts.maScScoreListAddNoteText}
          </span>
        )}
      </div>
      {onChanged && (
        <textarea
          className={styles.field}
          aria-label={texts.maScScoreListAddNoteText}
          placeholder={draft === undefined ? undefined : hint()}
          rows={1}
          value={draft ?? text}
          onClick={(event) => event.stopPropagation()}
          onFocus={() => setDraft(text)}
          onBlur={() => setDraft(undefined)}
          {...typing}
        />
      )}
    </div>
  )
}
