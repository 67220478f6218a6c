import type { Observable } from 'rxjs'
import { serviceKey } from '#/framework/vq/object_container.ts'

/** A match as it is stored on the phone. Each sport adds its own columns. */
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
  /** Only present if the read has asked for it. */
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
  /** Absent until the record is stored. */
  id?: number
  scheduleId: number
  text: string
  updateTime?: Date
  /** The author. Absent if nobody was logged in when the note was written. */
  userId?: number
}

/** The author of notes from earlier versions, which did not store who wrote them. */
export const unknownAuthor = -1

/** Something that a user has deleted. The cloud may not know this yet. */
export interface StoredDeletion {
  /** Absent until the record is stored. */
  id?: number
  userId: number
  scheduleId: number
  /** Only the note was deleted. The match is still followed. */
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
  /** Only present if the read has asked for it. */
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

/** What else to read together with the matches. */
export interface MatchReadOptions {
  isIncludeCountry?: boolean
  isIncludeLeague?: boolean
}

/**
 * The followed matches of one sport, with their leagues and notes. Each user of the phone can have one note on a match.
 */
export interface MatchDAO<M extends StoredMatch> {
  /** Emits when the database was found damaged and has lost everything. */
  readonly emptied: Observable<void>
  /** `month` is written "yyyy-MM". */
  getMatchList(month: string): Promise<M[]>
  getAllMatches(): Promise<M[]>
  getMatchesByIds(ids: readonly number[], options?: MatchReadOptions): Promise<M[]>
  getLeaguesByIds(ids: readonly number[]): Promise<StoredLeague[]>
  getNotesByScheduleIds(scheduleIds: readonly number[], userId: number | undefined): Promise<StoredNote[]>
  /** Without a user, returns the notes that were written while nobody was logged in. */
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
