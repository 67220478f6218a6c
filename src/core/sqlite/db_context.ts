import type { DbEvent } from '#/core/sqlite/db_event.ts'
import { tellOfDamage } from '#/core/storage/tell_of_damage.ts'
import { EventSubject } from '#/framework/vq/subject.ts'
import { DamagedFileError } from '#/platform/damaged_file_error.ts'
import { database, type SqlRow, type SqlStatement } from '#/platform/database.ts'
import { inTime } from '#/platform/in_time.ts'

/** Longer than the time that one write waits for another. */
const longestWaitMs = 18_000

/**
 * One database file. The first operation opens it and brings it to its newest version. An operation without an answer
 * fails after a while, because everything behind it would otherwise wait until the app is started again.
 */
export class DbContext {
  /** Every change of the database, after it has been made. */
  readonly events = new EventSubject<DbEvent>()
  /** Emits when the file was found damaged. An empty one has taken its place. */
  readonly emptied = new EventSubject()
  private readonly fileName: string
  private readonly upgrades: readonly string[]
  private opening?: Promise<void>

  /**
   * Each text in `upgrades` is SQL that leads to the next version. The first one creates the tables in an empty file. To
   * change the tables, add another text at the end: phones have already run the others.
   */
  constructor(fileName: string, upgrades: readonly string[]) {
    this.fileName = fileName
    this.upgrades = upgrades
  }

  sendEvent(event: DbEvent): void {
    this.events.next(event)
  }

  async run(statements: readonly SqlStatement[]): Promise<SqlRow[][]> {
    const runAfter = async (opening: Promise<void>) => {
      await opening
      return inTime('phone', longestWaitMs, database.run(this.fileName, statements))
    }
    const opening = this.open()
    try {
      return await runAfter(opening)
    } catch (error) {
      if (!(error instanceof DamagedFileError)) throw error
      // Several operations may find the same damage. The first one reports it.
      if (this.opening === opening) {
        this.opening = undefined
        this.emptied.next()
        tellOfDamage()
      }
      return runAfter(this.open())
    }
  }

  private open(): Promise<void> {
    this.opening ??= inTime('phone', longestWaitMs, database.open(this.fileName, this.upgrades)).catch(
      (error) => {
        // Lets the next operation try again.
        if (!(error instanceof DamagedFileError)) this.opening = undefined
        throw error
      },
    )
    return this.opening
  }
}
