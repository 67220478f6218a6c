import { Subscription } from 'rxjs'
import type { IDispose } from '#/framework/vq/dispose.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import type { MatchNotes } from '#/match/note/match_notes.ts'
import type { NoteModel } from '#/match/note/note_model.ts'

/**
 * The notes that a page shows. They stay up to date when another page changes them. Create it with `useBloc((it) => new
 * NoteBloc(it.getRequired(FootballMatchNotes)))`.
 */
export class NoteBloc implements IDispose {
  /** At most one note for each match. */
  readonly notes: SeededSubject<readonly NoteModel[]> = new ValueSubject<readonly NoteModel[]>([])
  private readonly matchNotes: MatchNotes
  private readonly subscriptions = new Subscription()
  private shownIds: readonly number[] = []

  constructor(matchNotes: MatchNotes) {
    this.matchNotes = matchNotes
    this.subscriptions.add(matchNotes.changed.subscribe((note) => this.take(note)))
    this.subscriptions.add(
      matchNotes.replaced.subscribe(({ isOtherUser }) => {
        // Hide the last user's notes at once, even if those of the new user can't be read.
        if (isOtherUser) this.notes.next([])
        void this.loadNotes(this.shownIds)
      }),
    )
  }

  /** Shows the notes on these matches instead of those shown before. */
  async loadNotes(matchIds: readonly number[] = []): Promise<void> {
    this.shownIds = matchIds
    const notes = await this.matchNotes.read(matchIds)
    if (notes) this.notes.next(notes)
  }

  /** Stores what the user has typed. An empty text deletes the note. */
  changeNote(note: NoteModel): Promise<void> {
    return note.text ? this.insertOrReplaceNote(note) : this.deleteNote(note)
  }

  insertOrReplaceNote(note: NoteModel): Promise<void> {
    return this.matchNotes.store(note)
  }

  deleteNote({ scheduleId }: Pick<NoteModel, 'scheduleId'>): Promise<void> {
    return this.matchNotes.delete(scheduleId)
  }

  dispose(): void {
    this.subscriptions.unsubscribe()
    this.notes.close()
  }

  private take(note: NoteModel): void {
    const others = this.notes.value.filter(({ scheduleId }) => scheduleId !== note.scheduleId)
    this.notes.next(note.text ? [...others, note] : others)
  }
}
