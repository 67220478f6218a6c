import type { Observable } from 'rxjs'
import { DAO } from '#/core/sqlite/dao.ts'
import type { DbContext } from '#/core/sqlite/db_context.ts'
import { QueryComposer } from '#/core/sqlite/query_composer.ts'
import { Repository, type Table } from '#/core/sqlite/repository.ts'
import type { ILogger } from '#/framework/vq/logger.ts'
import type {
  MatchDAO,
  MatchReadOptions,
  StoredDeletion,
  StoredLeague,
  StoredMatch,
  StoredNote,
} from '#/match/store/match_store.ts'
import { deletionTable, leagueTable, noteTable } from '#/match/store/tables.ts'

/** The start of the month and the start of the next one, in the phone's time zone. `month` is written "yyyy-MM". */
function monthRange(month: string): [start: number, end: number] {
  const [, year, number] = /^(\d{4})-(0[1-9]|1[0-2])$/.exec(month) ?? []
  if (!year) throw new SyntaxError(`Not a month: ${month}`)
  const startOf = (monthIndex: number) => new Date(Number(year), monthIndex).getTime()
  return [startOf(Number(number) - 1), startOf(Number(number))]
}

/** The stored matches, leagues and notes of one sport. */
export abstract class SportDAO<M extends StoredMatch> extends DAO implements MatchDAO<M> {
  readonly emptied: Observable<void>
  private readonly matches: Repository<M>
  private readonly leagues: Repository<StoredLeague>
  private readonly notes: Repository<StoredNote>
  private readonly deletions: Repository<StoredDeletion>

  constructor(context: DbContext, logger: ILogger, matchTable: Table<M>) {
    super(logger)
    this.emptied = context.emptied
    this.matches = new Repository(context, logger, matchTable)
    this.leagues = new Repository(context, logger, leagueTable)
    this.notes = new Repository(context, logger, noteTable)
    this.deletions = new Repository(context, logger, deletionTable)
  }

  async getMatchList(month: string): Promise<M[]> {
    const matches = await this.matches.query({
      where: 'matchTime >= ? AND matchTime < ?',
      whereArgs: monthRange(month),
    })
    await this.fill(matches, { isIncludeCountry: true, isIncludeLeague: true })
    return matches
  }

  getAllMatches(): Promise<M[]> {
    return this.matches.query()
  }

  async getMatchesByIds(ids: readonly number[], options: MatchReadOptions = {}): Promise<M[]> {
    const matches = await this.matches.queryIn('id', ids)
    await this.fill(matches, options)
    return matches
  }

  getLeaguesByIds(ids: readonly number[]): Promise<StoredLeague[]> {
    return this.leagues.queryIn('id', ids)
  }

  getNotesByScheduleIds(scheduleIds: readonly number[], userId: number | undefined): Promise<StoredNote[]> {
    const isWanted = QueryComposer.whereIn('scheduleId', scheduleIds.length)
    return this.notes.query({
      where: `userId IS ? AND ${isWanted}`,
      whereArgs: [userId ?? null, ...scheduleIds],
    })
  }

  getAllNotes(userId: number | undefined): Promise<StoredNote[]> {
    return this.notes.query({ where: 'userId IS ?', whereArgs: [userId ?? null] })
  }

  getDeletions(userId: number): Promise<StoredDeletion[]> {
    return this.deletions.queryIn('userId', [userId])
  }

  insertMatchList(matches: Iterable<M>): Promise<void> {
    return this.write(() => this.matches.batchInsert(matches))
  }

  insertLeagueList(leagues: Iterable<StoredLeague>): Promise<void> {
    return this.write(() => this.leagues.batchInsert(leagues))
  }

  deleteMatchList(ids: readonly number[]): Promise<void> {
    return this.write(() => this.matches.deleteByIds(ids))
  }

  insertOrReplaceNote(note: StoredNote): Promise<void> {
    return this.write(() => this.notes.insert(note))
  }

  insertOrReplaceNoteList(notes: Iterable<StoredNote>): Promise<void> {
    return this.write(() => this.notes.batchInsert(notes))
  }

  deleteNoteList(ids: readonly number[]): Promise<void> {
    return this.write(() => this.notes.deleteByIds(ids))
  }

  insertDeletionList(deletions: Iterable<StoredDeletion>): Promise<void> {
    return this.write(() => this.deletions.batchInsert(deletions))
  }

  deleteDeletionList(ids: readonly number[]): Promise<void> {
    return this.write(() => this.deletions.deleteByIds(ids))
  }

  /** Adds the stored records that the matches refer to, such as their leagues. */
  protected async fill(matches: readonly M[], { isIncludeLeague }: MatchReadOptions): Promise<void> {
    if (!isIncludeLeague) return
    const leagues = await this.leagues.mapByIds(matches.map((match) => match.leagueId))
    for (const match of matches) match.league = leagues.get(match.leagueId)
  }
}
