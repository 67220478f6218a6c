import { valuesInIndexedDb } from '#/platform/browser/values_in_indexed_db.ts'
import { textsFromLocalStorage } from '#/platform/local_storage_texts.ts'
import { textsInPreferences } from '#/platform/phone/texts_in_preferences.ts'
import { definePort } from '#/platform/port.ts'

/** Stores small texts on the phone. When a change is answered, it is on the disk and outlives the process. */
export interface KeyValueStorePort {
  /** Reads all texts at the start of the app. */
  readAll(): Promise<Map<string, string>>
  write(key: string, value: string): Promise<void>
  remove(key: string): Promise<void>
}

/** The texts under these keys are kept in the phone's protected store. */
const secretKeys = ['Http.authenticationToken']

export const keyValueStore = definePort<KeyValueStorePort>({
  name: 'keyValueStore',
  phone: () => textsFromLocalStorage(textsInPreferences(secretKeys)),
  browser: () => textsFromLocalStorage(valuesInIndexedDb('kairon', 'texts')),
})
