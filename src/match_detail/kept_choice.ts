import { enumLookup } from '#/framework/vq/enum_lookup.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'

/** Holds for this match alone, until its page closes. */
export class Choice<T> {
  readonly chosen: SeededSubject<T>
  private readonly keep: ((value: T) => void) | undefined

  constructor(initial: T, keep?: (value: T) => void) {
    this.chosen = new ValueSubject<T>(initial)
    this.keep = keep
  }

  readonly choose = (value: T): void => {
    if (value === this.chosen.value) return
    this.chosen.next(value)
    this.keep?.(value)
  }
}

/** A box that was ticked, or a member of a numbered enumeration: the same on every match, and after a restart. */
export class KeptChoice<T> extends Choice<T> {
  /** An enumeration is given with its `members`: what isn't one of them counts as nothing stored. */
  constructor(storage: IStorage, key: string, initial: T, members: object = {}) {
    let stored: unknown
    try {
      stored = typeof initial === 'boolean' ? storage.getBool(key) : enumLookup(members)(storage.getInt(key))
    } catch {
      // A value of another kind, which the next choice replaces.
    }
    super((stored as T | undefined) ?? initial, (value) => {
      if (typeof value === 'boolean') void storage.putBool(key, value)
      else void storage.putInt(key, value as number)
    })
  }
}
