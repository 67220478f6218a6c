/** A note that the user has written on a match. */
export interface NoteModel {
  readonly scheduleId: number
  readonly text: string
}
