import { database, type SqlRow, type SqlStatement } from '#/platform/database.ts'
import { inTime } from '#/platform/in_time.ts'

/** Longer than one write waits for another. */
const longestWaitMs = 18_000

/**
 * One database file. It is opened, and brought to its newest version, by the first operation. One that gets no answer
 * fails after a while, or all that wait for it would wait until the app starts anew.
 */
export class DbContext {
  private readonly fileName: string
  private readonly upgrades: readonly string[]
  private opening?: Promise<void>

  /** Each SQL text of `upgrades` leads to the next version, the first one from an empty file. */
  constructor(fileName: string, upgrades: readonly string[]) {
    this.fileName = fileName
    this.upgrades = upgrades
  }

  async run(statements: readonly SqlStatement[]): Promise<SqlRow[][]> {
    this.opening ??= inTime('phone', longestWaitMs, database.open(this.fileName, this.upgrades)).catch(
      (error) => {
        // So that the next operation tries again.
        this.opening = undefined
        throw error
      },
    )
    await this.opening
    return inTime('phone', longestWaitMs, database.run(this.fileName, statements))
  }
}
