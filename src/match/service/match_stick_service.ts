/*
 * Keeps an ordered list of pinned match ids under one storage key and moves the pinned matches to
 * the front of a list. The subject's current value is the working state: `stick` and `unstick`
 * build a new array from it, and `change` publishes that array before storing it. A change made
 * elsewhere under the same key is read back into the subject. `stickWith` doesn't use the service
 * and gets the ids as an argument.
 */
import type { ScheduleModel } from '#/core/contract/id_model.ts'
import { StoredIds } from '#/core/storage/stored_ids.ts'
import { tellUnlessKept } from '#/core/storage/tell_unless_kept.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'

const mostStored = 100

/** The matches that the user has pinned to the top of one sport's lists. */
export class MatchStickService {
  /** The match that was pinned last comes first. */
  readonly stickedScheduleIdsController: SeededSubject<readonly number[]>
  private readonly stored: StoredIds

  constructor(storage: IStorage, storageKey: string) {
    this.stored = new StoredIds(storage, storageKey)
    this.stickedScheduleIdsController = new ValueSubject<readonly number[]>(this.stored.read())
    storage.onChangeElsewhere(storageKey, () => this.stickedScheduleIdsController.next(this.stored.read()))
  }

  stick(id: number): void {
    const ids = this.stickedScheduleIdsController.value
    if (!ids.includes(id)) this.change([id, ...ids])
  }

  unstick(id: number): void {
    const ids = this.stickedScheduleIdsController.value
    if (ids.includes(id)) this.change(ids.filter((other) => other !== id))
  }

  private change(ids: readonly number[]): void {
    this.stickedScheduleIdsController.next(ids)
    // Only the stored list is cut to 100 ids, while the subject keeps them all. After pinning 1 to
    // 101, the ids 101 down to 2 are stored, so 1 is gone after a restart.
    void tellUnlessKept(this.stored.write(ids.slice(0, mostStored)))
  }
}

export const FootballMatchStickService = serviceKey<MatchStickService>('match.FootballMatchStickService')
export const BasketballMatchStickService = serviceKey<MatchStickService>('match.BasketballMatchStickService')

/** Moves the pinned matches to the top and sorts them with `sort`. The other matches keep their order. */
export function stickWith<S extends ScheduleModel>(
  schedules: readonly S[],
  pinnedIds: readonly number[],
  sort: (pinned: S[]) => readonly S[],
): readonly S[] {
  // An id whose match isn't in this list yields an empty array, which `flatMap` drops. `sort` gets
  // the others in pin order.
  const pinned = pinnedIds.flatMap((id) => schedules.find(({ match }) => match.id === id) ?? [])
  if (pinned.length === 0) return schedules
  const isPinned = new Set(pinned)
  return [...sort(pinned), ...schedules.filter((schedule) => !isPinned.has(schedule))]
}
