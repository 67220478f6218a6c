/*
 * Keeps a limited list of distinct ids in memory and in storage. add changes both and then
 * announces the new id, while a change made elsewhere reloads the list without announcing
 * anything.
 */
import { StoredIds } from '#/core/storage/stored_ids.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { EventSubject, type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'

/** Remembers ids, the latest first. The phone stores them. */
export class RecordIdsService {
  readonly idsController: SeededSubject<number[]>
  readonly addedIdController = new EventSubject<number>()
  private readonly stored: StoredIds
  private readonly maxCount: number

  constructor(storage: IStorage, storageKey: string, maxCount = 100) {
    this.stored = new StoredIds(storage, storageKey)
    this.maxCount = maxCount
    this.idsController = new ValueSubject(this.stored.read())
    storage.onChangeElsewhere(storageKey, () => this.idsController.next(this.stored.read()))
  }

  /** An id that is already in the list keeps its place. */
  add(id: number): void {
    if (this.idsController.value.includes(id)) return
    // The oldest ids fall off the end: with a maxCount of 3, adding 4 to [3, 2, 1] gives [4, 3,
    // 2].
    const ids = [id, ...this.idsController.value].slice(0, this.maxCount)
    this.idsController.next(ids)
    this.stored.write(ids)
    // Comes last, so a listener finds the id already in the list and written to storage.
    this.addedIdController.next(id)
  }
}
