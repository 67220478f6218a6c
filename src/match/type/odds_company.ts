/** The sources of the odds in a match list. */
export enum OddsCompany {
  /** The sports lottery. Only the list of its own matches uses it. */
  jz = 0,
  /** The lottery on single matches. Only the list of its own matches uses it. */
  bd = -600,
  /** The bookmaker that is used until the user chooses one. */
  crown = 3,
}
