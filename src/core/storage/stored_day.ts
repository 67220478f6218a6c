import type { IStorage } from '#/framework/vq/storage.ts'
import { DateTimeExt } from '#/framework/vq/value_ext.ts'

const microsecondsPerMs = 1000

/**
 * Remembers the day on which the user has closed something until the next day. The phone stores the beginning of that
 * day in microseconds since 1970.
 */
export class StoredDay {
  private readonly storage: IStorage
  private readonly key: string

  constructor(storage: IStorage, key: string) {
    this.storage = storage
    this.key = key
  }

  get isToday(): boolean {
    const day = new Date(this.storage.getInt(this.key, 0) / microsecondsPerMs)
    return DateTimeExt.isToday(day, new Date())
  }

  setToday(): void {
    this.storage.putInt(this.key, new Date().setHours(0, 0, 0, 0) * microsecondsPerMs)
  }
}
