import type { Sqlite3Static } from '@sqlite.org/sqlite-wasm'
import { valuesInIndexedDb } from '#/platform/browser/values_in_indexed_db.ts'
import type { DatabasePort } from '#/platform/database.ts'
import { DatabaseCopies } from '#/platform/database_copies.ts'
import { DatabaseFiles, databaseInMemory, loadSqlite } from '#/platform/database_files.ts'

/** The number of files for the three databases, their journals and the temporary files of SQLite. */
const fileCapacity = 12
/** The library of SQLite keeps its files here, in a folder with the name ".opaque". */
const folderName = '.opfs-sahpool'
/** An empty copy with this name says that the phone's databases are in files. */
const filesMark = 'in files'

const store = valuesInIndexedDb<Uint8Array>('kairon.databases', 'copies')

/**
 * Opens the databases in files, or as copies in IndexedDB if the browser refuses files. The first start decides which.
 * Later, files may fail for a while, or a new version of the system may allow them. If the app then changed to the other
 * kind, everything that the user follows would seem to be gone.
 */
export async function openDatabases(): Promise<DatabasePort> {
  const [sqlite3, copies] = await Promise.all([loadSqlite(), readCopies()])
  const isInFiles = copies?.has(filesMark) || (!copies?.size && (await hasFiles()))
  if (isInFiles || copies?.size === 0) {
    try {
      const files = await openFiles(sqlite3)
      if (!copies?.has(filesMark)) store.write(filesMark, new Uint8Array()).catch(() => {})
      return files
    } catch (error) {
      if (isInFiles) throw error
    }
  }
  return copies ? new DatabaseCopies(sqlite3, copies, store) : databaseInMemory()
}

/** Returns nothing if the browser refuses IndexedDB. One failure may only mean that the connection was lost. */
const readCopies = () => store.readAll().catch(() => store.readAll().catch(() => undefined))

/**
 * At each start, the library makes an empty file, only to see whether the browser is new enough. All browsers of the app
 * are. But a full phone refuses new files, and then the existing ones couldn't be read either.
 */
function skipTrialFile(): void {
  const { prototype } = FileSystemDirectoryHandle
  const { getFileHandle, removeEntry } = prototype
  const isTrial = (name: string) => name.startsWith('.opfs-sahpool-sync-check-')
  const trialFile = { createSyncAccessHandle: async () => ({ close() {} }) } as object as FileSystemFileHandle
  prototype.getFileHandle = async function (name, options) {
    return isTrial(name) ? trialFile : getFileHandle.call(this, name, options)
  }
  prototype.removeEntry = async function (name, options) {
    if (!isTrial(name)) await removeEntry.call(this, name, options)
  }
}

async function openFiles(sqlite3: Sqlite3Static): Promise<DatabasePort> {
  skipTrialFile()
  const pool = await sqlite3.installOpfsSAHPoolVfs({
    directory: folderName,
    initialCapacity: fileCapacity,
    // By default, the library deletes all databases if this fails.
    preserveOnInitFailure: true,
  })
  await pool.reserveMinimumCapacity(fileCapacity)
  return new DatabaseFiles(sqlite3, (name) => new pool.OpfsSAHPoolDb(`/${name}`), true)
}

/** Whether an earlier start has written files. An empty one only shows that the browser refused to write. */
async function hasFiles(): Promise<boolean> {
  try {
    const root = await navigator.storage.getDirectory()
    const folder = await (await root.getDirectoryHandle(folderName)).getDirectoryHandle('.opaque')
    for await (const file of folder.values() as AsyncIterable<FileSystemFileHandle>) {
      if ((await file.getFile()).size > 0) return true
    }
  } catch {}
  return false
}
