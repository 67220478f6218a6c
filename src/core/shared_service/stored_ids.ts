import type { IStorage } from '#/framework/vq/storage.ts'
import { toIntOrNull } from '#/framework/vq/value_ext.ts'

/** A list of ids in the key-value store, as decimal texts. */
export class StoredIds {
  private readonly storage: IStorage
  private readonly key: string

  constructor(storage: IStorage, key: string) {
    this.storage = storage
    this.key = key
  }

  /** Without damaged entries. */
  read(): number[] {
    return this.storage.getStringList(this.key).flatMap((id) => toIntOrNull(id) ?? [])
  }

  /** The answer says whether the phone has kept them. */
  write(ids: readonly number[]): Promise<boolean> {
    return ids.length > 0
      ? this.storage.putStringList(this.key, ids.map(String))
      : this.storage.remove(this.key)
  }
}
