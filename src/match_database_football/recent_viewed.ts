import type { RecordIdsService } from '#/core/service/record_ids_service.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'

/** Keeps the ids of the leagues that the user opened last. */
export type IFootballDataBaseRecentViewedService = RecordIdsService
export const IFootballDataBaseRecentViewedService = serviceKey<IFootballDataBaseRecentViewedService>(
  'match_database_football.IFootballDataBaseRecentViewedService',
)
