export interface IndexedValues<Value> {
  readAll(): Promise<Map<string, Value>>
  write(key: string, value: Value): Promise<void>
  remove(key: string): Promise<void>
}

const answerTo = <T>(request: IDBRequest<T>) =>
  new Promise<T>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result)
    request.onerror = () => reject(request.error)
  })

/** Keeps values in IndexedDB. Unlike `localStorage`, it tells when a change is on the disk. */
export function valuesInIndexedDb<Value>(databaseName: string, storeName: string): IndexedValues<Value> {
  /** The new value of each key. If it is `undefined`, the key is removed. */
  type Changes = Map<string, Value | undefined>

  let connection: Promise<IDBDatabase> | undefined
  let lastCommit = Promise.resolve()
  let next: { readonly changes: Changes; readonly isKept: Promise<void> } | undefined

  async function open(): Promise<IDBDatabase> {
    const request = indexedDB.open(databaseName, 1)
    request.onupgradeneeded = () => request.result.createObjectStore(storeName)
    const database = await answerTo(request)
    // Some browsers close the connection while the page is in the background.
    database.onclose = () => {
      connection = undefined
    }
    return database
  }

  function connect(): Promise<IDBDatabase> {
    connection ??= open().catch((error) => {
      connection = undefined
      throw error
    })
    return connection
  }

  async function commit(changes: Changes): Promise<void> {
    const database = await connect()
    const transaction = database.transaction(storeName, 'readwrite', { durability: 'strict' })
    const values = transaction.objectStore(storeName)
    for (const [key, value] of changes) value === undefined ? values.delete(key) : values.put(value, key)
    // Commits at once. Otherwise the change would be lost if the page closed now.
    transaction.commit()
    await new Promise<void>((resolve, reject) => {
      transaction.oncomplete = () => resolve()
      transaction.onabort = () => reject(transaction.error)
    })
  }

  /**
   * Adds a change to the next commit. Each commit takes the disk some time, and all changes that come meanwhile are
   * committed together. Otherwise many quick changes, such as those of a drag, would take seconds.
   */
  function change(key: string, value?: Value): Promise<void> {
    if (!next) {
      const changes: Changes = new Map()
      const isKept = lastCommit.then(() => {
        next = undefined
        return commit(changes)
      })
      lastCommit = isKept.catch(() => {})
      next = { changes, isKept }
    }
    next.changes.set(key, value)
    return next.isKept
  }

  return {
    async readAll() {
      const database = await connect()
      const stored = database.transaction(storeName).objectStore(storeName)
      const [keys, values] = await Promise.all([answerTo(stored.getAllKeys()), answerTo(stored.getAll())])
      return new Map(keys.map((key, index) => [String(key), values[index]]))
    },
    write: change,
    remove: (key) => change(key),
  }
}
