import { useEffect, useRef } from 'react'
import { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import type { ServiceKey } from '#/framework/vq/object_container.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { MatchNotes } from '#/match/note/match_notes.ts'
import { NoteBloc } from '#/match/note/note_bloc.ts'
import { NoteFloatingWidget } from '#/match_detail/note/note_floating_widget.tsx'
import { NoteInputWidget } from '#/match_detail/note/note_input_widget.tsx'
import { showModalPopup } from '#/ui/view_kit/sheet/modal_popup.tsx'

interface Props {
  matchId: number
  /** The notes of the match's sport. */
  notes: ServiceKey<MatchNotes>
}

/** The user's note on the match. It opens from a tab, which the page puts at its right edge. */
export function MatchNote({ matchId: scheduleId, notes }: Props) {
  const bloc = useBloc((it) => new NoteBloc(it.getRequired(notes)))
  useEffect(() => void bloc.loadNotes([scheduleId]), [bloc, scheduleId])
  const text = useSubject(bloc.notes).find((note) => note.scheduleId === scheduleId)?.text
  const { user } = useService(ICurrentUserService)
  /**
   * What the user has typed but not saved. It survives a tap beside the sheet, and a login after that. Other users
   * don't see it.
   */
  const unsaved = useRef<{ text: string; userId?: number }>(undefined)

  function open() {
    const userId = user.value?.userId
    const typed = unsaved.current
    const isHis = typed?.userId === undefined || typed.userId === userId
    const save = (text: string) => {
      unsaved.current = undefined
      void bloc.changeNote({ scheduleId, text })
    }
    void showModalPopup(
      () => (
        <NoteInputWidget
          text={(isHis && typed?.text) || text}
          onChanged={(text) => {
            unsaved.current = { text, userId }
          }}
          onConfirm={save}
          onDelete={() => save('')}
        />
      ),
      { borderRadius: 16 },
    )
  }
  return <NoteFloatingWidget text={text} onOpen={open} />
}
