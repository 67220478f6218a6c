import { Subscription } from 'rxjs'
import type { IDispose } from '#/framework/vq/dispose.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import type { MatchNotes } from '#/match/note/match_notes.ts'
import type { NoteModel } from '#/match/note/note_model.ts'

/**
 * The notes that a page shows, kept up to date whichever page changes them:
 * `useBloc((it) => new NoteBloc(it.getRequired(FootballMatchNotes)))`.
 */
export class NoteBloc implements IDispose {
  /** One a match at most. */
  readonly notes: SeededSubject<readonly NoteModel[]> = new ValueSubject<readonly NoteModel[]>([])
  private readonly matchNotes: MatchNotes
  private readonly subscriptions = new Subscription()
  private shownIds: readonly number[] = []

  constructor(matchNotes: MatchNotes) {
    this.matchNotes = matchNotes
    this.subscriptions.add(matchNotes.changed.subscribe((note) => this.take(note)))
    this.subscriptions.add(
      matchNotes.replaced.subscribe(({ isOtherUser }) => {
        // His are gone from the screen even if the phone can't read the new user's.
        if (isOtherUser) this.notes.next([])
        void this.loadNotes(this.shownIds)
      }),
    )
  }

  /** The notes of these matches take the place of those that were shown. */
  async loadNotes(matchIds: readonly number[] = []): Promise<void> {
    this.shownIds = matchIds
    const notes = await this.matchNotes.read(matchIds)
    if (notes) this.notes.next(notes)
  }

  /** What the user has typed: without a text there is no note any more. */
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
