import { serviceKey } from '#/framework/vq/object_container.ts'

/**
 * The phone's key-value store. What is written is read back at once; the answer of a write says whether the phone
 * has kept it. A stored value that can't be read, or that `convert` refuses, counts as absent.
 */
export interface IStorage {
  /** False when the phone hasn't told what it has kept: what is missing here may be there. */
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
  /** The decoded JSON text under the key. */
  getJsonObject(key: string): unknown
  get<T>(key: string, convert: (json: unknown) => T): T | undefined
  /** Stores the value's JSON text. */
  put(key: string, value: unknown): Promise<boolean>
  remove(key: string): Promise<boolean>
  /** Hears when another tab has written or removed the value, which can be read by then. */
  onChangeElsewhere(key: string, hear: () => void): () => void
}
export const IStorage = serviceKey<IStorage>('vq.IStorage')
