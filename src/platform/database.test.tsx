import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { valuesInIndexedDb } from '#/platform/browser/values_in_indexed_db.ts'
import { DamagedFileError } from '#/platform/damaged_file_error.ts'
import { type DatabasePort, databaseInWorker, type SqlStatement } from '#/platform/database.ts'

const upgrades = ['CREATE TABLE note (id INTEGER PRIMARY KEY, text TEXT NOT NULL)']
const readAll: SqlStatement = { sql: 'SELECT text FROM note ORDER BY id' }
const write = (id: number, text: string): SqlStatement => ({
  sql: 'REPLACE INTO note VALUES (?, ?)',
  args: [id, text],
})

const open: { close(): void }[] = []
afterEach(() => {
  for (const tab of open.splice(0)) tab.close()
})

const copies = valuesInIndexedDb<Uint8Array>('kairon.databases', 'copies')

/** Each test begins on a new phone. */
beforeEach(async () => {
  for (const name of (await copies.readAll()).keys()) await copies.remove(name)
  const root = await navigator.storage.getDirectory()
  const isEmpty = async () => {
    for await (const name of root.keys()) await root.removeEntry(name, { recursive: true })
  }
  // The worker of the last test may still hold its files.
  await vi.waitFor(isEmpty, { timeout: 5000 })
})

const startWorker = () => new Worker(new URL('./database_worker.ts', import.meta.url), { type: 'module' })

/** Imitates a browser tab with its own worker. */
function openTab(startIts = startWorker): { db: DatabasePort; close(): void } {
  let worker: Worker | undefined
  const start = () => {
    worker = startIts()
    return worker
  }
  const tab = { db: databaseInWorker(start), close: () => worker?.terminate() }
  open.push(tab)
  return tab
}

/** Starts a worker after a script has changed the functions of its browser. */
function startAfter(script: string): Worker {
  const change = `data:text/javascript,${encodeURIComponent(script)}`
  const worker = new URL('./database_worker.ts', import.meta.url).href
  const both = `import "${change}"; import "${worker}"`
  return new Worker(URL.createObjectURL(new Blob([both], { type: 'text/javascript' })), { type: 'module' })
}

const textsOf = async (db: DatabasePort, name: string) =>
  (await db.run(name, [readAll]))[0]!.map(({ text }) => text)

test('what is written is there after a reload; errors reach the caller', async () => {
  const tab = openTab()
  await tab.db.open('reload.db', upgrades)
  await tab.db.run('reload.db', [write(1, 'kept')])
  const broken = [write(2, 'rolled back'), { sql: 'INSERT INTO note VALUES (3, NULL)' }]
  await expect(tab.db.run('reload.db', broken)).rejects.toThrow('NOT NULL')
  tab.close()
  const { db } = openTab()
  await db.open('reload.db', upgrades)
  expect(await textsOf(db, 'reload.db')).toEqual(['kept'])
  expect(await db.isKept()).toBe(true)
})

test('files that cannot be opened lose nothing and are tried again', async () => {
  const tab = openTab()
  await tab.db.open('locked.db', upgrades)
  await tab.db.run('locked.db', [write(1, 'kept')])
  tab.close()
  const failOnce = `const prototype = FileSystemFileHandle.prototype
    const open = prototype.createSyncAccessHandle
    let files = 0
    prototype.createSyncAccessHandle = function () {
      return ++files === 5 ? Promise.reject(new Error('No access')) : open.call(this)
    }`
  const { db } = openTab(() => startAfter(failOnce))
  await expect(db.open('locked.db', upgrades)).rejects.toThrow('No access')
  await db.open('locked.db', upgrades)
  expect(await textsOf(db, 'locked.db')).toEqual(['kept'])
})

/** Overwrites some bytes of a closed file. */
async function damageFile(name: string, offset: number, bytes: Uint8Array<ArrayBuffer>): Promise<void> {
  // The files lie in a pool under random names. Before its data, each has a header of 4096 bytes, which begins with its
  // name.
  const pool = await (await navigator.storage.getDirectory()).getDirectoryHandle('.opfs-sahpool')
  const folder = await pool.getDirectoryHandle('.opaque')
  for await (const handle of folder.values() as AsyncIterable<FileSystemFileHandle>) {
    const file = await handle.getFile()
    if (!(await file.slice(0, 512).text()).startsWith(`/${name}\0`)) continue
    const edit = () => handle.createWritable({ keepExistingData: true })
    // The worker of the closed tab may still hold the file.
    const writer = await vi.waitFor(edit, { timeout: 5000 })
    await writer.write({ type: 'write', position: 4096 + offset, data: bytes })
    return writer.close()
  }
  throw new Error(`There is no file ${name}`)
}

async function damageCopy(name: string, offset: number, bytes: Uint8Array): Promise<void> {
  const copy = (await copies.readAll()).get(name)!
  copy.set(bytes, offset)
  await copies.write(name, copy)
}

/** What a browser can refuse, each with a script that makes it do so. */
const refusals = {
  nothing: '',
  'access to files': `FileSystemFileHandle.prototype.createSyncAccessHandle = async () => {
      throw new Error('No access')
    }`,
  'new files': `const { getFileHandle } = FileSystemDirectoryHandle.prototype
    FileSystemDirectoryHandle.prototype.getFileHandle = function (name) {
      return getFileHandle.call(this, name)
    }`,
  'the folder for files': `StorageManager.prototype.getDirectory = async () => {
      throw new Error('No folder')
    }`,
  IndexedDB: `IDBFactory.prototype.open = () => {
      throw new Error('No IndexedDB')
    }`,
  'IndexedDB once': `const { open } = IDBFactory.prototype
    IDBFactory.prototype.open = function (...args) {
      IDBFactory.prototype.open = open
      throw new Error('Connection lost')
    }`,
  'writes to IndexedDB': `IDBObjectStore.prototype.put = () => {
      throw new DOMException('Full', 'QuotaExceededError')
    }`,
  locks: `LockManager.prototype.request = async () => {
      throw new Error('No locks')
    }`,
}
const openRefusing = (refusal: keyof typeof refusals) => openTab(() => startAfter(refusals[refusal]))

test.each([
  ['nothing', 'access to files', 'fails'],
  ['nothing', 'the folder for files', 'fails'],
  ['nothing', 'IndexedDB', 'finds it'],
  ['nothing', 'new files', 'finds it'],
  ['writes to IndexedDB', 'access to files', 'fails'],
  ['access to files', 'nothing', 'finds it'],
  ['the folder for files', 'nothing', 'finds it'],
  ['access to files', 'IndexedDB once', 'finds it'],
  ['access to files', 'IndexedDB', 'keeps nothing'],
] as const)(
  'a phone that refuses %s keeps what is written; while it refuses %s, the app %s',
  async (first, later, outcome) => {
    const before = openRefusing(first)
    await before.db.open('a.db', upgrades)
    await before.db.run('a.db', [write(1, 'kept')])
    expect(await before.db.isKept()).toBe(true)
    before.close()
    const meanwhile = openRefusing(later)
    async function look() {
      await meanwhile.db.open('a.db', upgrades)
      if (!(await meanwhile.db.isKept())) return 'keeps nothing'
      expect(await textsOf(meanwhile.db, 'a.db')).toEqual(['kept'])
      return 'finds it'
    }
    expect(await look().catch((error) => (/^No /.test(error.message) ? 'fails' : error))).toBe(outcome)
    meanwhile.close()
    const { db } = openTab()
    await db.open('a.db', upgrades)
    expect(await textsOf(db, 'a.db')).toEqual(['kept'])
  },
)

const noise = new Uint8Array(300).fill(0xa5)
/** The head of a row whose text claims to have two billion characters. */
const hugeText = new Uint8Array([135, 185, 214, 168, 7, 2, 7, 0, 142, 243, 172, 208, 13])

test.each([
  ['file', 'head', 0, noise],
  ['file', 'schema', 8000, noise],
  ['file', 'middle', 8192, noise],
  ['file', 'row', 12336, hugeText],
  ['copy', 'head', 0, noise],
  ['copy', 'middle', 8192, noise],
] as const)('a %s with a damaged %s is replaced by an empty one', async (kind, part, offset, bytes) => {
  const tab = openRefusing(kind === 'file' ? 'nothing' : 'access to files')
  const name = `${part}.db`
  await tab.db.open(name, upgrades)
  await tab.db.run(name, [write(1, 'lost'.repeat(1000)), write(2, 'lost'.repeat(9))])
  tab.close()
  await (kind === 'file' ? damageFile : damageCopy)(name, offset, bytes)
  const { db } = openTab()
  const use = async () => {
    await db.open(name, upgrades)
    return textsOf(db, name)
  }
  await expect(use()).rejects.toThrow(DamagedFileError)
  expect(await use()).toEqual([])
  await db.run(name, [write(1, 'new')])
  expect(await textsOf(db, name)).toEqual(['new'])
})

test('a change that finds no room for its copy fails, and takes back no other', async () => {
  const fullOnce = `let puts = 0
    const { put } = IDBObjectStore.prototype
    IDBObjectStore.prototype.put = function (...args) {
      if (++puts === 3) throw new DOMException('Full', 'QuotaExceededError')
      return put.apply(this, args)
    }`
  const { db, close } = openTab(() => startAfter(`${refusals['access to files']}; ${fullOnce}`))
  await db.open('a.db', upgrades)
  const writes = [1, 2, 3].map((id) => db.run('a.db', [write(id, `${id}`)]))
  await expect(writes[1]).rejects.toThrow('SQLITE_FULL')
  await writes[2]
  expect(await textsOf(db, 'a.db')).toEqual(['1', '3'])
  close()
  expect(await textsOf(openTab().db, 'a.db')).toEqual(['1', '3'])
})

const slowly = (type: string, method: string) => `{
    const { ${method} } = ${type}.prototype
    ${type}.prototype.${method} = function (...args) {
      for (const end = performance.now() + 60; performance.now() < end; );
      return ${method}.apply(this, args)
    }
  }`

test.each([
  ['files', slowly('FileSystemSyncAccessHandle', 'flush')],
  ['copies', `${refusals['access to files']}; ${slowly('IDBObjectStore', 'put')}`],
])('two tabs share the %s, and the one left goes on when the other closes', async (_, script) => {
  const first = openTab(() => startAfter(script))
  await first.db.open('shared.db', upgrades)
  const second = openTab()
  await second.db.open('shared.db', upgrades)
  await Promise.all([
    first.db.run('shared.db', [write(1, 'first')]),
    second.db.run('shared.db', [write(2, 'second')]),
  ])
  expect(await textsOf(first.db, 'shared.db')).toEqual(['first', 'second'])

  // The browser gives a closed worker two more seconds. Then it breaks it off in the middle of one of these writes.
  const writes = Array.from({ length: 15 }, (_, i) => second.db.run('shared.db', [write(i + 3, `${i}`)]))
  await writes[0]
  first.close()
  await Promise.all(writes)
  expect(await textsOf(second.db, 'shared.db')).toHaveLength(17)
})

test.each(['IndexedDB', 'locks'] as const)(
  'a window that refuses %s and has no files has its data until it closes',
  async (refusal) => {
    const { db } = openRefusing(refusal)
    await db.open('a.db', upgrades)
    await db.run('a.db', [write(1, 'mine')])
    expect(await textsOf(db, 'a.db')).toEqual(['mine'])
    expect(await db.isKept()).toBe(false)
  },
)
