/*
 * Registers the service that keeps the arrangement of one tab. `sections.page` is the key that
 * tells the tabs' services apart, so a lookup must pass the same name, as `MatchSections` does
 * with its `page`.
 */
import { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import type { ObjectContainer } from '#/framework/vq/object_container.ts'
import { IStorage } from '#/framework/vq/storage.ts'
import {
  IPersonalizationService,
  PersonalizationService,
} from '#/match_detail/sections/personalization_service.ts'
import type { TabSections } from '#/match_detail/sections/personalization_type.ts'

export function addPersonalizationService(container: ObjectContainer, sections: TabSections): void {
  container.registerSingleton(
    IPersonalizationService,
    (it) =>
      new PersonalizationService(sections, it.getRequired(IStorage), it.getRequired(ICurrentUserService)),
    sections.page,
  )
}
