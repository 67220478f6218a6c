export interface IdModel<Id = number> {
  readonly id: Id
}

/** One row of a match list. `match` is changed in place while the match runs. */
export interface ScheduleModel<M extends IdModel<unknown> = IdModel> {
  match: M
}
