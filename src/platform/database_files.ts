import sqlite3InitModule, { type Database, type Sqlite3Static } from '@sqlite.org/sqlite-wasm'
import { DamagedFileError } from '#/platform/damaged_file_error.ts'
import type { DatabasePort, SqlRow, SqlStatement } from '#/platform/database.ts'

/** Runs SQLite in the current thread. Each call finishes its work before it returns, so calls never mix. */
export class DatabaseFiles implements DatabasePort {
  protected readonly files = new Map<string, Database>()
  protected readonly sqlite3: Sqlite3Static
  private readonly openFile: (name: string) => Database
  private readonly areKept: boolean

  constructor(sqlite3: Sqlite3Static, openFile: (name: string) => Database, areKept: boolean) {
    this.sqlite3 = sqlite3
    this.openFile = openFile
    this.areKept = areKept
  }

  async open(name: string, upgrades: readonly string[]): Promise<void> {
    this.use(name, (file) => {
      const version = versionOf(file)
      if (version >= upgrades.length) return
      file.transaction('EXCLUSIVE', () => {
        for (const upgrade of upgrades.slice(version)) file.exec(upgrade)
        file.exec(`PRAGMA user_version = ${upgrades.length}`)
      })
    })
  }

  async run(name: string, statements: readonly SqlStatement[]): Promise<SqlRow[][]> {
    return this.use(name, (file) => {
      // An earlier call has found the damage, and the file has not been opened again yet.
      if (versionOf(file) === 0) throw new DamagedFileError(name)
      const runAll = () =>
        statements.map(({ sql, args }) =>
          file.exec({ sql, bind: args, rowMode: 'object', returnValue: 'resultRows' }),
        ) as SqlRow[][]
      return statements.length > 1 ? file.transaction('IMMEDIATE', runAll) : runAll()
    })
  }

  async isKept(): Promise<boolean> {
    return this.areKept
  }

  /** The next call opens the file again. */
  protected close(name: string): void {
    this.files.get(name)?.close()
    this.files.delete(name)
  }

  private use<T>(name: string, work: (file: Database) => T): T {
    let file = this.files.get(name)
    if (!file) {
      file = this.openFile(name)
      this.files.set(name, file)
    }
    try {
      return work(file)
    } catch (error) {
      if (!this.isDamage(error)) throw error
      this.empty(file)
      throw new DamagedFileError(name, { cause: error })
    }
  }

  /** Only these errors mean that the file can't be used any more. All others, such as a full phone, may pass. */
  private isDamage(error: unknown): boolean {
    const { SQLite3Error, capi } = this.sqlite3
    if (!(error instanceof SQLite3Error)) return false
    // A damaged length of a text can make the text too big.
    const damages: readonly number[] = [capi.SQLITE_CORRUPT, capi.SQLITE_NOTADB, capi.SQLITE_TOOBIG]
    return damages.includes(error.resultCode & 0xff)
  }

  /** SQLite's own way to empty a file that it can't read. */
  private empty(file: Database): void {
    const { capi } = this.sqlite3
    const setReset = (isOn: number) =>
      capi.sqlite3_db_config(file, capi.SQLITE_DBCONFIG_RESET_DATABASE, isOn, 0)
    setReset(1)
    try {
      file.exec('VACUUM')
    } finally {
      setReset(0)
    }
  }
}

const versionOf = (file: Database) => Number(file.selectValue('PRAGMA user_version'))

export function loadSqlite(): Promise<Sqlite3Static> {
  // These kinds of storage need special HTTP headers. Without this, the library would try them and log warnings.
  Object.assign(globalThis, {
    sqlite3ApiConfig: { disable: { vfs: { opfs: true, 'opfs-vfs': true, 'opfs-wl': true, kvvfs: true } } },
  })
  return sqlite3InitModule()
}

/** Keeps the data in memory until the thread ends. */
export async function databaseInMemory(): Promise<DatabasePort> {
  const sqlite3 = await loadSqlite()
  return new DatabaseFiles(sqlite3, () => new sqlite3.oo1.DB(':memory:'), false)
}
