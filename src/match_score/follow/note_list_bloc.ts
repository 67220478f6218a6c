import { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'
import type { NoteScheduleModel } from '#/match_score/follow/match_follow_query_bloc.ts'

/** Reads all notes as soon as it is created, so that they are there when the user has typed what to look for. */
export class NoteListBloc<S> extends RxContentBloc<readonly NoteScheduleModel<S>[]> {
  private readonly read: () => Promise<readonly NoteScheduleModel<S>[]>

  constructor(read: () => Promise<readonly NoteScheduleModel<S>[]>) {
    super()
    this.read = read
    void this.load()
  }

  protected getContentData() {
    return this.read()
  }
}
