import type { Database, Sqlite3Static } from '@sqlite.org/sqlite-wasm'
import type { IndexedValues } from '#/platform/browser/values_in_indexed_db.ts'
import type { SqlStatement } from '#/platform/database.ts'
import { DatabaseFiles } from '#/platform/database_files.ts'

/**
 * Keeps the databases in memory, and a copy of each in IndexedDB, for web views that refuse files. When a call is
 * answered, the copy has its changes.
 */
export class DatabaseCopies extends DatabaseFiles {
  private readonly copies: Map<string, Uint8Array>
  private readonly store: IndexedValues<Uint8Array>
  /** The names of the databases that differ from their copies. */
  private readonly changed = new Set<string>()
  private lastCall: Promise<unknown> = Promise.resolve()

  /** @param copies what the store has. */
  constructor(sqlite3: Sqlite3Static, copies: Map<string, Uint8Array>, store: IndexedValues<Uint8Array>) {
    super(sqlite3, (name) => this.openCopy(name), true)
    this.copies = copies
    this.store = store
  }

  override open(name: string, upgrades: readonly string[]) {
    return this.keep(name, () => super.open(name, upgrades))
  }

  override run(name: string, statements: readonly SqlStatement[]) {
    return this.keep(name, () => super.run(name, statements))
  }

  /** Runs one call after another. So a change that can't be kept takes back no other. */
  private keep<T>(name: string, call: () => Promise<T>): Promise<T> {
    const answer = this.lastCall.then(async () => {
      const result = await call()
      if (this.changed.delete(name)) await this.copy(name)
      return result
    })
    this.lastCall = answer.catch(() => {})
    return answer
  }

  private async copy(name: string): Promise<void> {
    const copy = this.sqlite3.capi.sqlite3_js_db_export(this.files.get(name)!)
    try {
      await this.store.write(name, copy)
      this.copies.set(name, copy)
    } catch (error) {
      // The next call begins with the last copy again.
      this.close(name)
      throw new Error(`SQLITE_FULL: ${name} could not be copied. ${error}`, { cause: error })
    }
  }

  private openCopy(name: string): Database {
    const { capi, oo1, wasm } = this.sqlite3
    const file = new oo1.DB(':memory:')
    const copy = this.copies.get(name)
    if (copy) {
      const flags = capi.SQLITE_DESERIALIZE_FREEONCLOSE | capi.SQLITE_DESERIALIZE_RESIZEABLE
      const data = wasm.allocFromTypedArray(copy)
      file.checkRc(capi.sqlite3_deserialize(file, 'main', data, copy.length, copy.length, flags))
    }
    const noteChange = () => {
      this.changed.add(name)
      return 0
    }
    capi.sqlite3_commit_hook(file, noteChange, 0)
    return file
  }
}
