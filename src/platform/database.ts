import { DamagedFileError } from '#/platform/damaged_file_error.ts'
import { definePort } from '#/platform/port.ts'

export type SqlValue = string | number | null
export type SqlRow = Readonly<Record<string, SqlValue>>

export interface SqlStatement {
  readonly sql: string
  /** The values for the question marks in the statement. */
  readonly args?: readonly SqlValue[]
}

/** SQLite files on the phone. A file's name has no path. Every call can fail with a `DamagedFileError`. */
export interface DatabasePort {
  /**
   * Opens a file and brings it to the newest schema. `upgrades[n]` leads from version n to the next, and an empty file
   * has version 0. All missing upgrades run in one transaction, so a failure leaves the file as it was. If a newer
   * version of the app has written the file, it isn't changed.
   */
  open(name: string, upgrades: readonly string[]): Promise<void>
  /**
   * Runs statements on an opened file in one transaction, and returns the rows of each. They may run twice, if the
   * browser tab that has the files open closes meanwhile. So every write must bear that.
   */
  run(name: string, statements: readonly SqlStatement[]): Promise<SqlRow[][]>
  /** False if the browser keeps no data for this window. A reload then loses everything. */
  isKept(): Promise<boolean>
}

/** A call of the port, in the form in which it is sent to another thread. */
export interface DatabaseCall {
  readonly operation: keyof DatabasePort
  readonly args: readonly unknown[]
}
export type DatabaseAnswer =
  { readonly result: unknown } | { readonly error: string; readonly isFileDamaged?: boolean }

const startWorker = () => new Worker(new URL('./database_worker.ts', import.meta.url), { type: 'module' })

/** Runs SQLite in a thread of its own. The thread and the code of SQLite load at the first call. */
export function databaseInWorker(start = startWorker): DatabasePort {
  const calls = new Map<number, (answer: DatabaseAnswer) => void>()
  let worker: Worker | undefined
  let lastId = 0

  function open(): Worker {
    const opened = start()
    opened.onmessage = ({ data }: MessageEvent<{ id: number; answer: DatabaseAnswer }>) => {
      calls.get(data.id)?.(data.answer)
      calls.delete(data.id)
    }
    // The worker's script could not be loaded, for example without a network. The next call tries again.
    opened.onerror = (event) => {
      opened.terminate()
      worker = undefined
      const answer = { error: event.message || 'The database could not be loaded' }
      for (const settle of calls.values()) settle(answer)
      calls.clear()
    }
    return opened
  }

  async function call<Result>(operation: DatabaseCall['operation'], ...args: unknown[]): Promise<Result> {
    worker ??= open()
    const id = ++lastId
    worker.postMessage({ id, call: { operation, args } })
    const answer = await new Promise<DatabaseAnswer>((resolve) => calls.set(id, resolve))
    if ('error' in answer) throw new (answer.isFileDamaged ? DamagedFileError : Error)(answer.error)
    return answer.result as Result
  }

  return {
    open: (name, upgrades) => call('open', name, upgrades),
    run: (name, statements) => call('run', name, statements),
    isKept: () => call('isKept'),
  }
}

export const database = definePort<DatabasePort>({
  name: 'database',
  phone: () => databaseInWorker(),
  browser: () => databaseInWorker(),
})
