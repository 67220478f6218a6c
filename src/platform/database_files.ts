import sqlite3InitModule, { type Database, type Sqlite3Static } from '@sqlite.org/sqlite-wasm'
import type { DatabasePort, SqlRow, SqlStatement } from '#/platform/database.ts'

/** Runs SQLite in the current thread. Each call finishes its work before it returns, so calls never mix. */
export class DatabaseFiles implements DatabasePort {
  private readonly files = new Map<string, Database>()
  private readonly openFile: (name: string) => Database
  private readonly areKept: boolean

  constructor(openFile: (name: string) => Database, areKept: boolean) {
    this.openFile = openFile
    this.areKept = areKept
  }

  async open(name: string, upgrades: readonly string[]): Promise<void> {
    const file = this.fileOf(name)
    const version = Number(file.selectValue('PRAGMA user_version'))
    if (version >= upgrades.length) return
    file.transaction('EXCLUSIVE', () => {
      for (const upgrade of upgrades.slice(version)) file.exec(upgrade)
      file.exec(`PRAGMA user_version = ${upgrades.length}`)
    })
  }

  async run(name: string, statements: readonly SqlStatement[]): Promise<SqlRow[][]> {
    const file = this.fileOf(name)
    const runAll = () =>
      statements.map(({ sql, args }) =>
        file.exec({ sql, bind: args, rowMode: 'object', returnValue: 'resultRows' }),
      ) as SqlRow[][]
    return statements.length > 1 ? file.transaction('IMMEDIATE', runAll) : runAll()
  }

  async isKept(): Promise<boolean> {
    return this.areKept
  }

  private fileOf(name: string): Database {
    let file = this.files.get(name)
    if (!file) {
      file = this.openFile(name)
      this.files.set(name, file)
    }
    return file
  }
}

export function loadSqlite(): Promise<Sqlite3Static> {
  // These kinds of storage need special HTTP headers. Without this, the library would try them and log warnings.
  Object.assign(globalThis, {
    sqlite3ApiConfig: { disable: { vfs: { opfs: true, 'opfs-vfs': true, 'opfs-wl': true, kvvfs: true } } },
  })
  return sqlite3InitModule()
}

/** Keeps the data in memory until the thread ends. */
export async function databaseInMemory(): Promise<DatabasePort> {
  const { oo1 } = await loadSqlite()
  return new DatabaseFiles(() => new oo1.DB(':memory:'), false)
}
