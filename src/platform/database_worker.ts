import { DamagedFileError } from '#/platform/damaged_file_error.ts'
import type { DatabaseAnswer, DatabaseCall, DatabasePort } from '#/platform/database.ts'
import { databaseInMemory } from '#/platform/database_files.ts'
import { openDatabases } from '#/platform/open_databases.ts'

/*
 * Only one browser tab at a time can open the database files, and two would overwrite each other's copies in IndexedDB.
 * So the worker of each tab asks for the same lock. The worker that holds it opens the databases and answers the calls
 * of all tabs. When its tab closes, another worker gets the lock and announces that. The other workers then send it all
 * calls that are still without an answer.
 */

type Message =
  | { readonly isAskingForHolder: true }
  | { readonly holder: string }
  | { readonly to: string; readonly from: string; readonly id: number; readonly call: DatabaseCall }
  | { readonly to: string; readonly id: number; readonly answer: DatabaseAnswer }

const ownName = Math.random().toString(36)
const calls = new Map<number, DatabaseCall>()
const channel = new BroadcastChannel('kairon.database')
let holder: string | undefined
let open = openDatabases
let databases: Promise<DatabasePort> | undefined
let isInCall = false

async function answer({ operation, args }: DatabaseCall): Promise<DatabaseAnswer> {
  try {
    databases ??= open().catch((error) => {
      databases = undefined
      throw error
    })
    const opened = await databases
    // When a tab closes, the browser can break off a call in the middle and still begin the next one. That call would
    // become part of the unfinished transaction and be lost. So it gets no answer, and the next holder runs it.
    if (isInCall) return new Promise(() => {})
    const run = opened[operation] as (...args: unknown[]) => Promise<unknown>
    isInCall = true
    const result = run.apply(opened, [...args])
    isInCall = false
    return { result: await result }
  } catch (error) {
    return {
      error: error instanceof Error ? error.message : String(error),
      isFileDamaged: error instanceof DamagedFileError,
    }
  }
}

const tell = (message: Message) => channel.postMessage(message)

async function ask(id: number, call: DatabaseCall): Promise<void> {
  if (holder === ownName) settle(id, await answer(call))
  else if (holder) tell({ to: holder, from: ownName, id, call })
}

function settle(id: number, answer: DatabaseAnswer): void {
  if (calls.delete(id)) postMessage({ id, answer })
}

function follow(newHolder: string): void {
  if (newHolder === holder || holder === ownName) return
  holder = newHolder
  for (const [id, call] of calls) ask(id, call)
}

self.onmessage = ({ data }: MessageEvent<{ id: number; call: DatabaseCall }>) => {
  calls.set(data.id, data.call)
  ask(data.id, data.call)
}

channel.onmessage = async ({ data }: MessageEvent<Message>) => {
  if ('isAskingForHolder' in data) {
    if (holder === ownName) tell({ holder })
  } else if ('holder' in data) follow(data.holder)
  else if (data.to !== ownName) return
  else if ('call' in data) tell({ to: data.from, id: data.id, answer: await answer(data.call) })
  else settle(data.id, data.answer)
}

/**
 * Without locks, two tabs could overwrite each other's data. So this worker keeps its data in memory. Only an iPhone's
 * shell, whose pages have a protocol of their own, never has a second tab.
 */
function workAlone(): void {
  channel.close()
  if (origin.startsWith('http')) open = databaseInMemory
  follow(ownName)
}

if ('locks' in navigator) {
  const work = () => {
    follow(ownName)
    tell({ holder: ownName })
    return new Promise(() => {})
  }
  navigator.locks.request('kairon.database', work).catch(workAlone)
  tell({ isAskingForHolder: true })
} else workAlone()
