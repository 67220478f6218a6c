import { serviceKey } from '#/framework/vq/object_container.ts'

/**
 * Stores values on the phone. A new value can be read at once. The promise of a write tells later whether the phone has
 * saved it. If a stored value can't be read, or `convert` throws, the value counts as missing.
 */
export interface IStorage {
  /** False if the stored values could not be loaded. Values that are missing here may then still exist on the phone. */
  readonly isRead: boolean
  /** Whether there is a value under the key, even one that can't be read. */
  has(key: string): boolean
  getBool(key: string): boolean | undefined
  getBool(key: string, defValue: boolean): boolean
  putBool(key: string, value: boolean): Promise<boolean>
  getInt(key: string): number | undefined
  getInt(key: string, defValue: number): number
  putInt(key: string, value: number): Promise<boolean>
  getDouble(key: string): number | undefined
  putDouble(key: string, value: number): Promise<boolean>
  getString(key: string): string | undefined
  putString(key: string, value: string): Promise<boolean>
  getStringList(key: string, defValue?: string[]): string[]
  putStringList(key: string, value: string[]): Promise<boolean>
  /** Returns the value of the JSON text that is stored under the key. */
  getJsonObject(key: string): unknown
  get<T>(key: string, convert: (json: unknown) => T): T | undefined
  /** Stores a value as a JSON text. */
  put(key: string, value: unknown): Promise<boolean>
  remove(key: string): Promise<boolean>
  /** Calls `hear` when another browser tab has changed the value. The new value can then be read. */
  onChangeElsewhere(key: string, hear: () => void): () => void
}
export const IStorage = serviceKey<IStorage>('vq.IStorage')
