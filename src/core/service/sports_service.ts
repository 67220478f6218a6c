/*
 * Holds the chosen sport in a subject that pages can follow. The store is read once, in the
 * constructor; after that the subject has the current value, and each change goes first to the
 * subject and then to the store.
 */
import type { ISportsService } from '#/core/contract/sports_service.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'

const storageKey = 'Ball.scoreMainPageSelectSportType'

export class SportsService implements ISportsService {
  readonly currentSportsType: SeededSubject<SportsType>
  private readonly storage: IStorage

  constructor(storage: IStorage) {
    this.storage = storage
    // A damaged value counts as football, so that the score lists can open.
    const isBasketball = storage.getInt(storageKey) === SportsType.basketball
    this.currentSportsType = new ValueSubject<SportsType>(
      isBasketball ? SportsType.basketball : SportsType.football,
    )
  }

  /**
   * Doesn't wait for the store, so listeners get the new sport even if it can't be kept.
   */
  setCurrentSportsType(sport: SportsType): void {
    this.currentSportsType.next(sport)
    this.storage.putInt(storageKey, sport)
  }
}
