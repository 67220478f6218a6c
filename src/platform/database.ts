import { definePort } from '#/platform/port.ts'

export type SqlValue = string | number | null
export type SqlRow = Readonly<Record<string, SqlValue>>

export interface SqlStatement {
  readonly sql: string
  /** Bound to the statement's question marks in order. */
  readonly args?: readonly SqlValue[]
}

/** The phone's SQLite files, each known by its bare name. */
export interface DatabasePort {
  /**
   * Brings a file to its newest schema: `upgrades[n]` leads from version n to the next, and version 0 is an empty
   * file. All missing ones run in one transaction, so a failure leaves the file as it was. A file that a newer app
   * has written stays untouched.
   */
  open(name: string, upgrades: readonly string[]): Promise<void>
  /**
   * Runs the statements on an opened file in one transaction and gives the rows of each. When the tab that keeps the
   * files closes in that moment they run a second time, so a write must bear repeating.
   */
  run(name: string, statements: readonly SqlStatement[]): Promise<SqlRow[][]>
  /** False if this window can keep no files, as some private windows. A reload then loses everything. */
  isKept(): Promise<boolean>
}

/** One call of the port on its way between threads. */
export interface DatabaseCall {
  readonly operation: keyof DatabasePort
  readonly args: readonly unknown[]
}
export type DatabaseAnswer = { readonly result: unknown } | { readonly error: string }

const startWorker = () => new Worker(new URL('./database_worker.ts', import.meta.url), { type: 'module' })

/** SQLite runs beside the page; neither it nor its thread is loaded before the first call. */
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
    // The script did not load, as happens without a network: the next call tries again.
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
    if ('error' in answer) throw new Error(answer.error)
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
