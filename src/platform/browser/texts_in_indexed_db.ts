import type { KeyValueStorePort } from '#/platform/key_value_store.ts'

const storeName = 'texts'

const answerTo = <T>(request: IDBRequest<T>) =>
  new Promise<T>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result)
    request.onerror = () => reject(request.error)
  })

/** Unlike `localStorage`, which answers long before the disk has anything. */
export function textsInIndexedDb(): KeyValueStorePort {
  let connection: Promise<IDBDatabase> | undefined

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

  async function change(make: (texts: IDBObjectStore) => void): Promise<void> {
    const database = await connect()
    const transaction = database.transaction(storeName, 'readwrite', { durability: 'strict' })
    make(transaction.objectStore(storeName))
    await new Promise<void>((resolve, reject) => {
      transaction.oncomplete = () => resolve()
      transaction.onabort = () => reject(transaction.error)
    })
  }

  return {
    async readAll() {
      const database = await connect()
      const texts = database.transaction(storeName).objectStore(storeName)
      const [keys, values] = await Promise.all([answerTo(texts.getAllKeys()), answerTo(texts.getAll())])
      return new Map(keys.map((key, index) => [String(key), values[index]]))
    },
    write: (key, value) => change((texts) => texts.put(value, key)),
    remove: (key) => change((texts) => texts.delete(key)),
  }
}
