import { textsInIndexedDb } from '#/platform/browser/texts_in_indexed_db.ts'
import { textsFromLocalStorage } from '#/platform/local_storage_texts.ts'
import { textsInPreferences } from '#/platform/phone/texts_in_preferences.ts'
import { definePort } from '#/platform/port.ts'

/** The phone's small store of texts. An answer to a change means that it outlives the process. */
export interface KeyValueStorePort {
  /** Everything that is stored, read once at the start. */
  readAll(): Promise<Map<string, string>>
  write(key: string, value: string): Promise<void>
  remove(key: string): Promise<void>
}

/** On a phone they lie in its protected store. */
const secretKeys = ['Http.authenticationToken']

export const keyValueStore = definePort<KeyValueStorePort>({
  name: 'keyValueStore',
  phone: () => textsFromLocalStorage(textsInPreferences(secretKeys)),
  browser: () => textsFromLocalStorage(textsInIndexedDb()),
})
