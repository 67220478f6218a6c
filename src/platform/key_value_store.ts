import { definePort } from '#/platform/port.ts'

/** The phone's small store of texts. */
export interface KeyValueStorePort {
  /** Everything that is stored, read once at the start. */
  readAll(): Promise<Map<string, string>>
  write(key: string, value: string): Promise<void>
  remove(key: string): Promise<void>
}

const prefix = 'kairon.'

const inLocalStorage = (): KeyValueStorePort => ({
  async readAll() {
    const entries = Object.entries(localStorage).filter(([key]) => key.startsWith(prefix))
    return new Map(entries.map(([key, value]) => [key.slice(prefix.length), value]))
  },
  async write(key, value) {
    localStorage.setItem(prefix + key, value)
  },
  async remove(key) {
    localStorage.removeItem(prefix + key)
  },
})

export const keyValueStore = definePort<KeyValueStorePort>({
  name: 'keyValueStore',
  phone: inLocalStorage,
  browser: inLocalStorage,
})
