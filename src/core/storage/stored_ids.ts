import type { IStorage } from '#/framework/vq/storage.ts'
import { toIntOrNull } from '#/framework/vq/value_ext.ts'

/** A list of ids in the phone's storage. They are stored as texts. */
export class StoredIds {
  private readonly storage: IStorage
  private readonly key: string

  constructor(storage: IStorage, key: string) {
    this.storage = storage
    this.key = key
  }

  /** Entries that aren't numbers are left out. */
  read(): number[] {
    return this.storage.getStringList(this.key).flatMap((id) => toIntOrNull(id) ?? [])
  }

  /** Returns whether the phone has stored them. */
  write(ids: readonly number[]): Promise<boolean> {
    return ids.length > 0
      ? this.storage.putStringList(this.key, ids.map(String))
      : this.storage.remove(this.key)
  }
}
