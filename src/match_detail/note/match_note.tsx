import { useEffect, useRef } from 'react'
import type { ServiceKey } from '#/framework/vq/object_container.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { MatchNotes } from '#/match/note/match_notes.ts'
import { NoteBloc } from '#/match/note/note_bloc.ts'
import { NoteFloatingWidget } from '#/match_detail/note/note_floating_widget.tsx'
import { NoteInputWidget } from '#/match_detail/note/note_input_widget.tsx'
import { showModalPopup } from '#/ui/view_kit/sheet/modal_popup.tsx'

interface Props {
  matchId: number
  /** Of the match's sport. */
  notes: ServiceKey<MatchNotes>
}

/** The user's note on the match, behind a tab that the page puts at its right edge. */
export function MatchNote({ matchId: scheduleId, notes }: Props) {
  const bloc = useBloc((it) => new NoteBloc(it.getRequired(notes)))
  useEffect(() => void bloc.loadNotes([scheduleId]), [bloc, scheduleId])
  const text = useSubject(bloc.notes).find((note) => note.scheduleId === scheduleId)?.text
  /** A tap beside the sheet must not cost him what he has typed. */
  const unsaved = useRef('')

  function open() {
    const save = (text: string) => {
      unsaved.current = ''
      void bloc.changeNote({ scheduleId, text })
    }
    void showModalPopup(
      () => (
        <NoteInputWidget
          text={unsaved.current || text}
          onChanged={(typed) => {
            unsaved.current = typed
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
