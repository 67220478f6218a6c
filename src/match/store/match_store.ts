import { serviceKey } from '#/framework/vq/object_container.ts'

/** A match as the phone keeps it; the sports add their own columns. */
export interface StoredMatch {
  id: number
  matchStatus: number
  leagueId: number
  matchTime: Date
  homeTeam: string
  homeTeamId?: number
  awayTeam: string
  awayTeamId?: number
  homeScore?: number
  awayScore?: number
  explain?: string
  matchNo?: string
  homeRanking?: string
  awayRanking?: string
  overUnder?: number
  isHasAnimationLive: boolean
  updateTime?: Date
  /** Filled by reads that ask for it. */
  league?: StoredLeague
}

export interface StoredLeague {
  id: number
  shortName: string
  fullName?: string
  isLevel1: boolean
  leagueColor?: string
}

export interface StoredCountry {
  id: number
  name: string
  order?: number
}

export interface StoredNote {
  /** Absent until it is stored. */
  id?: number
  scheduleId: number
  text: string
  updateTime?: Date
  /** Who wrote it; nobody's was written while nobody was logged in. */
  userId?: number
}

/** Of notes from the time when they didn't tell who wrote them. */
export const unknownAuthor = -1

/** What a user has deleted and his cloud may not have heard of. */
export interface StoredDeletion {
  /** Absent until it is stored. */
  id?: number
  userId: number
  scheduleId: number
  /** The match itself is still followed. */
  isNote: boolean
}

export interface StoredFootballMatch extends StoredMatch {
  actualStartTime?: Date
  homeHalfScore?: number
  awayHalfScore?: number
  homeRedCard?: number
  awayRedCard?: number
  homeYellowCard?: number
  awayYellowCard?: number
  letgoal?: number
  tvList?: string
  isHasLineup: boolean
  homeCornerKick?: number
  awayCornerKick?: number
  explain2?: string
  countryId?: number
  isHasHdLive: boolean
  varExplain?: string
  addedTime?: string
  isNeutrality: boolean
  isJcSinglePass: boolean
  isRqSinglePass: boolean
  /** Filled by reads that ask for it. */
  country?: StoredCountry
}

export interface StoredBasketballMatch extends StoredMatch {
  remainTimeString?: string
  letGoal?: number
  stHomeScore?: number
  stAwayScore?: number
  ndHomeScore?: number
  ndAwayScore?: number
  rdHomeScore?: number
  rdAwayScore?: number
  thHomeScore?: number
  thAwayScore?: number
  otHomeScore?: number
  otAwayScore?: number
  isHasLive: boolean
  leagueType?: number
}

/** What a match is read together with. */
export interface MatchReadOptions {
  isIncludeCountry?: boolean
  isIncludeLeague?: boolean
}

/** The followed matches of one sport with their leagues and notes. A match keeps one note of each user. */
export interface MatchDAO<M extends StoredMatch> {
  /** `month` is written "yyyy-MM". */
  getMatchList(month: string): Promise<M[]>
  getAllMatches(): Promise<M[]>
  getMatchesByIds(ids: readonly number[], options?: MatchReadOptions): Promise<M[]>
  getLeaguesByIds(ids: readonly number[]): Promise<StoredLeague[]>
  getNotesByScheduleIds(scheduleIds: readonly number[], userId: number | undefined): Promise<StoredNote[]>
  /** Of this user, or of nobody. */
  getAllNotes(userId: number | undefined): Promise<StoredNote[]>
  getDeletions(userId: number): Promise<StoredDeletion[]>
  insertMatchList(matches: Iterable<M>): Promise<void>
  insertLeagueList(leagues: Iterable<StoredLeague>): Promise<void>
  deleteMatchList(ids: readonly number[]): Promise<void>
  insertOrReplaceNote(note: StoredNote): Promise<void>
  insertOrReplaceNoteList(notes: Iterable<StoredNote>): Promise<void>
  deleteNoteList(ids: readonly number[]): Promise<void>
  insertDeletionList(deletions: Iterable<StoredDeletion>): Promise<void>
  deleteDeletionList(ids: readonly number[]): Promise<void>
}

export interface IFootballDAO extends MatchDAO<StoredFootballMatch> {
  insertCountryList(countries: Iterable<StoredCountry>): Promise<void>
}
export const IFootballDAO = serviceKey<IFootballDAO>('football_db.FootballDAO')

export interface IBasketballDAO extends MatchDAO<StoredBasketballMatch> {}
export const IBasketballDAO = serviceKey<IBasketballDAO>('basketball_db.BasketballDAO')
