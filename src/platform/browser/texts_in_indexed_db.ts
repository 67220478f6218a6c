import type { KeyValueStorePort } from '#/platform/key_value_store.ts'

const storeName = 'texts'

/** Without a text the key is removed. */
type Changes = Map<string, string | undefined>

const answerTo = <T>(request: IDBRequest<T>) =>
  new Promise<T>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result)
    request.onerror = () => reject(request.error)
  })

/** Unlike `localStorage`, which answers long before the disk has anything. */
export function textsInIndexedDb(): KeyValueStorePort {
  let connection: Promise<IDBDatabase> | undefined
  let lastCommit = Promise.resolve()
  let next: { readonly changes: Changes; readonly isKept: Promise<void> } | undefined

  async function open(): Promise<IDBDatabase> {
    const request = indexedDB.open('kairon', 1)
    request.onupgradeneeded = () => request.result.createObjectStore(storeName)
    const database = await answerTo(request)
    // Some browsers cut the connection while the page is in the background.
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
    const texts = transaction.objectStore(storeName)
    for (const [key, text] of changes) text === undefined ? texts.delete(key) : texts.put(text, key)
    // At once, or a page that closes now would take it back.
    transaction.commit()
    await new Promise<void>((resolve, reject) => {
      transaction.oncomplete = () => resolve()
      transaction.onabort = () => reject(transaction.error)
    })
  }

  /** Each commit waits for the disk. What comes meanwhile goes together, or a drag would keep it busy for seconds. */
  function change(key: string, text?: string): Promise<void> {
    if (!next) {
      const changes: Changes = new Map()
      const isKept = lastCommit.then(() => {
        next = undefined
        return commit(changes)
      })
      lastCommit = isKept.catch(() => {})
      next = { changes, isKept }
    }
    next.changes.set(key, text)
    return next.isKept
  }

  return {
    async readAll() {
      const database = await connect()
      const texts = database.transaction(storeName).objectStore(storeName)
      const [keys, values] = await Promise.all([answerTo(texts.getAllKeys()), answerTo(texts.getAll())])
      return new Map(keys.map((key, index) => [String(key), values[index]]))
    },
    write: change,
    remove: (key) => change(key),
  }
}
