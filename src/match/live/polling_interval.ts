import type { IStorage } from '#/framework/vq/storage.ts'

const shortestSeconds = 3
const longestSeconds = 6

/** How long a live list waits before it asks for changes again. The phone may have stored a number of seconds. */
export function pollingIntervalMs(storage: IStorage, key: string): number {
  const stored = storage.getInt(key, shortestSeconds)
  return Math.min(Math.max(stored, shortestSeconds), longestSeconds) * 1000
}
