/** Where a list takes its odds from. */
export enum OddsCompany {
  /** The sports lottery, on its own list. */
  jz = 0,
  /** The single-match lottery, on its own list. */
  bd = -600,
  /** The bookmaker whom a user has who chose none. */
  crown = 3,
}
