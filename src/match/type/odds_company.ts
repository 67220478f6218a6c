/** The sources of the odds in a match list. */
export enum OddsCompany {
  /** The sports lottery. */
  jz = 0,
  /** The lottery on single matches. */
  bd = -600,
  /** The bookmaker that is used until the user chooses one. */
  crown = 3,
}
