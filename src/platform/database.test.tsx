import { afterEach, expect, test } from 'vitest'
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
async function damage(name: string, offset: number): Promise<void> {
  // The files lie in a pool under random names. Before its data, each has a header of 4096 bytes, which begins with its
  // name.
  const pool = await (await navigator.storage.getDirectory()).getDirectoryHandle('.opfs-sahpool')
  const folder = await pool.getDirectoryHandle('.opaque')
  for await (const handle of folder.values() as AsyncIterable<FileSystemFileHandle>) {
    const file = await handle.getFile()
    if (!(await file.slice(0, 512).text()).startsWith(`/${name}\0`)) continue
    const writer = await handle.createWritable({ keepExistingData: true })
    await writer.write({ type: 'write', position: 4096 + offset, data: new Uint8Array(300).fill(0xa5) })
    return writer.close()
  }
  throw new Error(`There is no file ${name}`)
}

test.each([
  ['head', 0],
  ['schema', 8000],
  ['middle', 8192],
])('a file with a damaged %s is replaced by an empty one', async (part, offset) => {
  const tab = openTab()
  const name = `${part}.db`
  await tab.db.open(name, upgrades)
  await tab.db.run(name, [write(1, 'lost')])
  tab.close()
  await damage(name, offset)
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

test('two tabs share the files, and the one left goes on when the other closes', async () => {
  const slowDisk = `const prototype = FileSystemSyncAccessHandle.prototype
    const flush = prototype.flush
    prototype.flush = function () {
      for (const end = performance.now() + 60; performance.now() < end; );
      flush.call(this)
    }`
  const first = openTab(() => startAfter(slowDisk))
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

test('a window that may keep no files has its data until it closes', async () => {
  const { db } = openTab(() => startAfter('Object.defineProperty(navigator, "storage", {})'))
  await db.open('reload.db', upgrades)
  await db.run('reload.db', [write(7, 'mine')])
  expect(await textsOf(db, 'reload.db')).toEqual(['mine'])
  expect(await db.isKept()).toBe(false)
})
