/*
 * Defines the observable sport that score views share, its setter, and the key under which the
 * container provides the service.
 */
import type { SportsType } from '#/core/type/sports_type.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import type { SeededSubject } from '#/framework/vq/subject.ts'

/** The sport that the score lists show. */
export interface ISportsService {
  readonly currentSportsType: SeededSubject<SportsType>
  setCurrentSportsType(sport: SportsType): void
}
export const ISportsService = serviceKey<ISportsService>('core.ISportsService')
