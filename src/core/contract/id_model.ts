export interface IdModel<Id = number> {
  readonly id: Id
}

/** One row of a match list. The match changes in place while it runs. */
export interface ScheduleModel<M extends IdModel<unknown> = IdModel> {
  match: M
}
