import { enumLookup } from '#/framework/vq/enum_lookup.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'

/** A value that the user chooses for one match. It is lost when the match's page closes, unless `keep` stores it. */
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

/**
 * A choice that is stored, so that it holds for every match and after a restart. The value is a boolean or a member of
 * a numbered enumeration.
 */
export class KeptChoice<T> extends Choice<T> {
  /**
   * For an enumeration, `members` is the enumeration itself. A stored value that isn't one of its members is ignored.
   */
  constructor(storage: IStorage, key: string, initial: T, members: object = {}) {
    let stored: unknown
    try {
      stored = typeof initial === 'boolean' ? storage.getBool(key) : enumLookup(members)(storage.getInt(key))
    } catch {
      // The stored value has another type. The next choice replaces it.
    }
    super((stored as T | undefined) ?? initial, (value) => {
      if (typeof value === 'boolean') void storage.putBool(key, value)
      else void storage.putInt(key, value as number)
    })
  }
}
