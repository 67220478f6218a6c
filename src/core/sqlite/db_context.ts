import { database, type SqlRow, type SqlStatement } from '#/platform/database.ts'

/** One database file. It is opened, and brought to its newest version, by the first operation. */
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
    this.opening ??= database.open(this.fileName, this.upgrades).catch((error) => {
      // So that the next operation tries again.
      this.opening = undefined
      throw error
    })
    await this.opening
    return database.run(this.fileName, statements)
  }
}
