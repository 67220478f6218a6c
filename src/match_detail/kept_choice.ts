import { enumLookup } from '#/framework/vq/enum_lookup.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'

/** A box that was ticked, or a member of a numbered enumeration: the same on every match, and after a restart. */
export class KeptChoice<T> {
  readonly chosen: SeededSubject<T>
  private readonly storage: IStorage
  private readonly key: string

  /** An enumeration is given with its `members`: what isn't one of them counts as nothing stored. */
  constructor(storage: IStorage, key: string, initial: T, members: object = {}) {
    this.storage = storage
    this.key = key
    const stored =
      typeof initial === 'boolean' ? storage.getBool(key) : enumLookup(members)(storage.getInt(key))
    this.chosen = new ValueSubject<T>((stored as T | undefined) ?? initial)
  }

  readonly choose = (value: T): void => {
    if (value === this.chosen.value) return
    this.chosen.next(value)
    if (typeof value === 'boolean') void this.storage.putBool(this.key, value)
    else void this.storage.putInt(this.key, value as number)
  }
}
